/*
 * Lists the trails of the signed-in account and moves one between the unselected and the selected
 * group. The PUT finds the trail's key in the group that it leaves and passes that key to
 * `change`.
 */
import { change } from "../changes";
import { json, notFound, refused } from "../server/answers";
import { signedIn } from "../server/routes";

export const trailRoutes = signedIn({
  "GET /service/webapi/v2/trails": ({ account }) => json(account.trails),

  "PUT /service/webapi/v2/trails": async (call) => {
    const { trails } = call.account;
    const { activityId, selected } = await call.fields({ activityId: "number", selected: "boolean" });
    const { selected_trails: chosen, unselected_trails: others, max_selected_trails: most } = trails;
    const [from, to] = selected ? [others, chosen] : [chosen, others];
    const key = Object.keys(from).find((key) => from[key].id === activityId);
    if (key) {
      // Only selecting has a limit: with `most` at 3 and three trails chosen, a fourth is refused.
      if (selected && Object.keys(chosen).length >= most) return refused("invalidField");
      change(call, "trail", { key, selected });
    } else if (!Object.values(to).some(({ id }) => id === activityId)) return notFound;
    return json(trails);
  },
});
