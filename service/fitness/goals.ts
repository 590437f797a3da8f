/*
 * Lists the goals of the signed-in user and takes edits to them. Each edit is checked for its
 * fields before the whole list goes to change as one entry.
 */
import { change, type GoalEdit } from "../changes";
import { done, json, refused } from "../server/answers";
import { fieldsOf } from "../server/Call";
import { signedIn } from "../server/routes";

/**
 * The inner check covers the four fields by which an edit is matched to a known goal.
 */
function readEdit(value: unknown): GoalEdit {
  const edit = fieldsOf(value, { active: "boolean", type: "string", full_type: "object" });
  fieldsOf(edit.full_type, { activity: "string", metric: "string", period: "string", source: "string" });
  return edit as GoalEdit;
}

export const goalRoutes = signedIn({
  "GET /service/webapi/v2/goal": ({ account: { goals }, url }) => {
    // Goals from the web are left out unless the client asks for them.
    const withWebGoals = url.searchParams.get("includeWebGoals") === "true";
    return json({ goals: goals.filter(({ full_type }) => withWebGoals || full_type.source !== "web") });
  },

  "PUT /service/webapi/v2/goal": async (call) => {
    const { goals } = await call.fields({});
    if (!Array.isArray(goals)) return refused("invalidField");
    change(call, "goals", goals.map(readEdit));
    return done;
  },
});
