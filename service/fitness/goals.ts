import type { Goal } from "../account";
import { done, json, refused } from "../server/answers";
import { fieldsOf } from "../server/Call";
import { signedIn } from "../server/routes";

const isKind = (a: Goal["full_type"], b: Goal["full_type"]) =>
  a.activity === b.activity && a.metric === b.metric && a.period === b.period && a.source === b.source;

type Edit = Pick<Goal, "active" | "type" | "full_type"> & { targets?: Goal["targets"] };

function readEdit(value: unknown): Edit {
  const edit = fieldsOf(value, { active: "boolean", type: "string", full_type: "object" });
  fieldsOf(edit.full_type, { activity: "string", metric: "string", period: "string", source: "string" });
  return edit as Edit;
}

/** A goal that is switched off stays, with its targets, for the next time. */
function applyEdit(goals: Goal[], { active, type, full_type, targets }: Edit) {
  const time = new Date().toISOString().replace(/\.\d+Z/, "+00:00");
  const known = goals.find((goal) => isKind(goal.full_type, full_type));
  if (!active) {
    if (known) known.active = false;
  } else if (known) {
    Object.assign(known, { active, time, targets: targets ?? known.targets });
  } else {
    const muid = String(1 + Math.max(0, ...goals.map((goal) => Number(goal.muid))));
    const links = { self: `/service/webapi/v2/goal/${muid}` };
    goals.push({ active, type, full_type, targets: targets ?? [], time, muid, links });
  }
}

export const goalRoutes = signedIn({
  "GET /service/webapi/v2/goal": ({ account: { goals }, url }) => {
    const withWebGoals = url.searchParams.get("includeWebGoals") === "true";
    return json({ goals: goals.filter(({ full_type }) => withWebGoals || full_type.source !== "web") });
  },

  "PUT /service/webapi/v2/goal": async (call) => {
    const { goals } = await call.fields({});
    if (!Array.isArray(goals)) return refused("invalidField");
    for (const edit of goals.map(readEdit)) applyEdit(call.account.goals, edit);
    return done;
  },
});
