/*
 * Finds the goal of a day and the picture that belongs to it, for both the card and the detail
 * page.
 */
import type { AppImpl, Dayjs, GoalProgress, PeriodDescription } from "@framework";

const DAY: PeriodDescription = { period: "day", offsetPeriod: "day", offsetCount: 0 };

export const queryDayGoals = (app: AppImpl, now: Dayjs | undefined) =>
  app.getGoals().queryGoals({ sourceTypes: ["tracking"], period: [DAY], now });

/** Leaves out a goal of fitness points, which has a tab of its own. */
export const activeGoalOf = ([goal]: GoalProgress[]) => (goal && goal.type !== "pas_sum" ? goal : null);

/**
 * Goals of other types, and no goal at all, fall back to the picture for "steps_sum".
 */
const PICTURED = ["steps_sum", "energy_sum", "distance_sum", "active_time_sum"] as const;

export type GoalGraphicKey = (typeof PICTURED)[number];

export const goalGraphicKeyOf = (goal: GoalProgress | null): GoalGraphicKey =>
  PICTURED.find((type) => type === goal?.type) ?? "steps_sum";
