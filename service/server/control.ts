import type { NewActivity } from "../account";
import { change } from "../changes";
import type { Service } from "../Service";
import { json, notFound } from "./answers";
import type { Call } from "./Call";
import type { Fault, Faults } from "./faults";

/** What tests and developers may do to the services, by POST to /control. */
export type Command = {
  /** In place of the former ones. */
  faults?: Fault[];
  /** False: the services are out of reach, the pages are still served. */
  services?: boolean;
  /** Refuses every token given out so far. */
  refuseTokens?: boolean;
  /** As if recorded by a watch; for the first account when no e-mail address is given. */
  activity?: NewActivity & { email?: string };
};
/** What has arrived so far, and the id of the activity just added. */
export type Report = Pick<Service, "feedback" | "passwordResets" | "incidents" | "analytics"> & {
  activity?: number;
};

const LOOPBACK = /^(127\.|::1$|::ffff:127\.)/;
const LOCAL_HOST = /^(127\.[\d.]+|localhost|\[::1\])(:\d+)?$/;

export class Control {
  reachable = true;

  constructor(
    private readonly service: Service,
    private readonly faults: Faults,
  ) {}

  run = ({ faults, services, refuseTokens, activity }: Command): Report => {
    const { service } = this;
    const { accounts, feedback, passwordResets, incidents, analytics } = service;
    if (faults) this.faults.replace(faults);
    if (services !== undefined) this.reachable = services;
    if (refuseTokens) change({ service }, "allSignedOut", null);
    const account = accounts.find(({ profile }) => profile.email === activity?.email) ?? accounts[0];
    const id = activity && change({ service, account }, "recorded", activity);
    return { activity: id, feedback, passwordResets, incidents, analytics };
  };

  /** Only for this machine, and for no web page that it has open: those cannot send JSON here unasked. */
  answer = async (call: Call, from = "") => {
    const { "content-type": type = "" } = call.headers;
    const { host } = new URL(call.origin);
    const own = LOOPBACK.test(from) && LOCAL_HOST.test(host) && type.startsWith("application/json");
    if (!own || call.method !== "POST") return notFound;
    return json(this.run((await call.fields({})) as Command));
  };
}
