import type { NewActivity } from "../account";
import { change } from "../changes";
import type { Service } from "../Service";
import { json, notFound } from "./answers";
import type { Call } from "./Call";
import type { Fault, Faults } from "./faults";

/** What tests and developers can change while the server runs. Send it to /control. */
export type Command = {
  /** Replaces all faults. */
  faults?: Fault[];
  /** If false, all services fail. Pages are still served. */
  services?: boolean;
  /** Makes all tokens invalid. */
  refuseTokens?: boolean;
  /** Adds an activity as if a watch had recorded it. Default: to the first account. */
  activity?: NewActivity & { email?: string };
};
/** What the services have received, and the id of the new activity. */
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

  /** Accepts only requests from this machine, and none from web pages, which cannot send JSON without asking first. */
  answer = async (call: Call, from = "") => {
    const { "content-type": type = "" } = call.headers;
    const { host } = new URL(call.origin);
    const own = LOOPBACK.test(from) && LOCAL_HOST.test(host) && type.startsWith("application/json");
    if (!own || call.method !== "POST") return notFound;
    return json(this.run((await call.fields({})) as Command));
  };
}
