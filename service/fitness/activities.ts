/*
 * Answers requests about the activities of the signed-in user. Reading routes take their data from
 * the account, while the others check the request first and then hand it to change, which stores
 * and performs it. The check comes first so that an unknown activity is answered as not found and
 * leaves no entry in the journal.
 */
import { type Activity, advance, detailsOf, type HoleEdit, isTracking, workoutOf } from "../account";
import { SPORTS } from "../account/physics/sports";
import { change } from "../changes";
import { tracePicture } from "../pictures/tracePicture";
import { done, json, notFound, png, Refusal, refused } from "../server/answers";
import { type Call, fieldsOf } from "../server/Call";
import { type SignedCall, signedIn } from "../server/routes";

/**
 * An id that is no number becomes NaN, which equals no id and so ends as not found.
 */
function activityOf({ account, params }: SignedCall) {
  const activity = account.activities.find(({ id }) => id === Number(params.id));
  if (!activity) throw new Refusal(notFound);
  return activity;
}

const details = ({ account, params }: SignedCall) => {
  const found = detailsOf(account, Number(params.id));
  return found ? json(found) : notFound;
};

/**
 * Without details there is no time series, and the drawing decides whether there is a picture to
 * send.
 */
const picture = ({ account, params, url }: SignedCall) => {
  const drawn = tracePicture(detailsOf(account, Number(params.id))?.time_series, url.searchParams);
  return drawn ? png(drawn) : notFound;
};

const isSport = (value: unknown): value is number =>
  Object.values(SPORTS).some(({ typeId }) => typeId === value);

/**
 * An empty list passes, because every holds when there are no items.
 */
const isEdits = (value: unknown): value is HoleEdit[] =>
  Array.isArray(value) &&
  value.every((edit) => fieldsOf(edit, { id: "number", strokes: "number", putts: "number" }));

/** People open shared links outside the app, so these need the server's address. */
export function withSharedLink(activity: Activity, { origin }: Call): Activity {
  // The link is completed in a copy, so the account keeps it without an address and it stays right
  // if the server is reached under another one.
  const { share } = activity.links;
  return share ? { ...activity, links: { ...activity.links, share: origin + share } } : activity;
}

export const activityRoutes = signedIn({
  "GET /service/webapi/v2/activity": (call) => {
    const { account, url } = call;
    // Comes before the fields are read, so that the answer shows the account as it is after
    // advancing.
    advance(account);
    const { activities, weights, rankings, guidance } = account;
    // Any value other than the exact text "true" leaves the tracked days out.
    const withTracking = url.searchParams.get("tracking") === "true";
    const workouts = activities
      .filter((activity) => withTracking || !isTracking(activity))
      .map((activity) => withSharedLink(activity, call));
    return json({ workouts, measurements: { weight: weights }, rankings, guidance });
  },

  "GET /service/webapi/v2/activity/:id": details,
  "GET /service/webapi/v2/trail/:id": details,
  "GET /service/webapi/v2/activity/:id/image": picture,
  "GET /service/webapi/v2/trail/:id/image": picture,

  "GET /service/webapi/v2/training/activity/:id": ({ account, params }) =>
    json(workoutOf(account, Number(params.id)) ?? {}),

  "POST /service/webapi/v2/activity/:id/labels": async (call) => {
    const { name } = await call.fields({ name: "string" });
    // The activity is looked up after the body has arrived, with no wait before the change, so it
    // cannot disappear in between.
    change(call, "named", { id: activityOf(call).id, name });
    return done;
  },

  "POST /service/webapi/v2/activity/:id/edit": async (call) => {
    // No field is demanded here, because either of the two is enough.
    const { activity_type, hole } = await call.fields({});
    const { id } = activityOf(call);
    // If both are sent, the sport is changed and the holes are ignored.
    if (isSport(activity_type)) change(call, "sport", { id, typeId: activity_type });
    else if (isEdits(hole)) change(call, "shots", { id, holes: hole });
    else return refused("invalidField");
    return done;
  },

  "DELETE /service/webapi/v2/activity/:id": (call) => {
    change(call, "deleted", activityOf(call).id);
    return done;
  },
});
