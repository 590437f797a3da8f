/*
 * Applies changes to the goals, trails and workout difficulty of an account, altering its records
 * in place. A goal has no id in an edit, so it is recognised by its full type.
 */
import type { Goal } from "../account";
import { owned } from "./step";

export type GoalEdit = Pick<Goal, "active" | "type" | "full_type"> & { targets?: Goal["targets"] };

/**
 * Limits new goals only; known ones can still be edited when the list is full.
 */
const MOST_GOALS = 200;

const isKind = (a: Goal["full_type"], b: Goal["full_type"]) =>
  a.activity === b.activity && a.metric === b.metric && a.period === b.period && a.source === b.source;

/** A goal that is switched off is kept, with its targets. */
function editGoal(goals: Goal[], { active, type, full_type, targets }: GoalEdit, now: Date) {
  // Turns 17:00:00.000Z into 17:00:00+00:00.
  const time = now.toISOString().replace(/\.\d+Z/, "+00:00");
  const known = goals.find((goal) => isKind(goal.full_type, full_type));
  if (!active) {
    if (known) known.active = false;
  } else if (known) {
    // An edit without targets keeps the former ones.
    Object.assign(known, { active, time, targets: targets ?? known.targets });
  } else if (goals.length < MOST_GOALS) {
    // One more than the highest number in use: 3 and 7 give 8, and an empty list gives 1.
    const muid = String(1 + Math.max(0, ...goals.map((goal) => Number(goal.muid))));
    const links = { self: `/service/webapi/v2/goal/${muid}` };
    goals.push({ active, type, full_type, targets: targets ?? [], time, muid, links });
  }
}

export const planChanges = {
  goals: owned(({ goals }, edits: GoalEdit[], { now }) => {
    for (const edit of edits) editGoal(goals, edit, now);
  }),

  trail: owned(({ trails }, { key, selected }: { key: string; selected: boolean }) => {
    const { selected_trails: chosen, unselected_trails: others } = trails;
    const [from, to] = selected ? [others, chosen] : [chosen, others];
    // A trail that is unknown or already on the wanted side stays where it is.
    if (!from[key]) return;
    to[key] = from[key];
    delete from[key];
  }),

  difficulty: owned(({ workouts }, { id, chosen }: { id: string; chosen: number }) => {
    workouts[id].interval_pattern.user_difficulty = chosen;
  }),
};
