import { type NewActivity, wasSyncedToday } from "../account";
import { traitsOf } from "../account/deviceTraits";
import { change } from "../changes";
import { done, json, refused } from "../server/answers";
import { fieldsOf } from "../server/Call";
import { type Routes, type SignedCall, signedIn } from "../server/routes";

const LONGEST = 2 * 86_400;
const MOST_STEPS = 200_000;
const MOST_FILES = 50;

/** Stores the steps that the phone has counted on that day so far. */
function takePhoneSteps(call: SignedCall, body: Record<string, unknown>) {
  const { date, steps } = fieldsOf(body, { date: "string", steps: "number" });
  const time = Date.parse(date);
  if (!(time > 0 && steps >= 0 && steps <= MOST_STEPS)) return refused("invalidField");
  change(call, "phoneSteps", { time, steps: Math.round(steps) });
  return json({});
}

const watchUploads = signedIn({
  /** A watch sends an activity. The phone's health store sends the steps of a day. */
  "POST /service/webapi/v2/upload": async (call) => {
    const body = await call.fields({});
    if (!("device_id" in body)) return takePhoneSteps(call, body);

    const recorded: NewActivity = fieldsOf(body, {
      device_id: "string",
      activity_type_id_hx: "number",
      start_datetime: "string",
      duration_seconds: "number",
    });
    const { start_datetime, duration_seconds } = recorded;
    const start = Date.parse(start_datetime);
    if (!(start > 0 && duration_seconds > 0 && duration_seconds <= LONGEST)) return refused("invalidField");
    return json({ id: change(call, "recorded", recorded) });
  },

  /** Sent at each sync of a watch. Only the first one of a day tells something, or a watch that can do more. */
  "POST /service/webapi/v2/device": async (call) => {
    const device = await call.fields({
      device_id: "string",
      type_id: "string",
      hardware_revision: "string",
    });
    const held = call.account.profile.traits.map(({ trait }) => trait);
    const isKnown = wasSyncedToday(call.account, device.device_id);
    if (traitsOf(device).some((trait) => !isKnown || !held.includes(trait))) change(call, "device", device);
    return done;
  },
});

export const uploadRoutes: Routes = {
  ...watchUploads,

  "POST /service/webapi/v2/feedback/:name": async (call) => {
    const bytes = await call.bytes();
    const { service, params } = call;
    const received = { name: params.name, size: bytes.length, text: bytes.toString() };
    service.feedback = [...service.feedback, received].slice(-MOST_FILES);
    return done;
  },
};
