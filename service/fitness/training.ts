/*
 * Serves the training data and takes the user's difficulty for a workout. Both workout routes look
 * up the workout first, so an unknown id ends in `notFound` before the body is read.
 */
import { change } from "../changes";
import { json, notFound, Refusal, refused } from "../server/answers";
import { type SignedCall, signedIn } from "../server/routes";

const DIFFICULTIES = [-10, -5, 0, 5, 10];

function workoutOf({ account: { workouts }, params: { id } }: SignedCall) {
  // An own-property check, so that an id such as "constructor" does not find an inherited member.
  if (!Object.hasOwn(workouts, id)) throw new Refusal(notFound);
  return workouts[id];
}

export const trainingRoutes = signedIn({
  "GET /service/webapi/v2/training": ({ account }) => json({ workouts: account.training }),

  "GET /service/webapi/v2/training/workouts/:id": (call) => json(workoutOf(call)),

  "PUT /service/webapi/v2/training/workouts/:id": async (call) => {
    const workout = workoutOf(call);
    const { user_difficulty } = await call.fields({ user_difficulty: "number" });
    if (!DIFFICULTIES.includes(user_difficulty)) return refused("invalidField");
    change(call, "difficulty", { id: call.params.id, chosen: user_difficulty });
    return json(workout);
  },
});
