/*
 * Defines which metrics and sports each kind of goal offers, what a new goal starts with and which
 * advice goes with it. Choices come in groups, and a group can depend on a trait in the user's
 * profile. The goal draft filters these groups by the user's traits whenever it lists the choices.
 */
import { ActivityTypeConsts, activityTypes, type StringTable, type TrackingType } from "@framework";
import type { GoalIdentity } from "./goalTargets";

/** With a `trait`, only users whose profile has it can choose these. */
type Group<Type extends string> = { types: Type[]; trait?: string };

export type GoalKind = {
  metrics: Group<TrackingType>[];
  /** Ids of activity types, for goals about a sport. */
  activities?: Group<string>[];
  /** What a new goal starts with. */
  first: GoalIdentity;
  advice?: keyof StringTable;
};

/**
 * Each sport gets a group of its own, so that its trait decides for it alone. Activity types
 * without goal settings are dropped.
 */
const sports = activityTypes.flatMap(({ activityId, goal }): Group<string>[] =>
  goal ? [{ types: [String(activityId)], trait: goal.trait }] : [],
);

export const goalKinds = {
  body: {
    metrics: [
      { types: ["fat_percentage", "muscle_percentage"], trait: "CanMeasureBIA" },
      { types: ["weight"] },
    ],
    first: { activity: "all", metric: "weight", period: "yearly", source: "body" },
    advice: "edit_goal__body_goal_instruction",
  },
  tracking: {
    metrics: [
      { types: ["steps_sum", "distance_sum", "active_time_sum", "energy_sum"] },
      { types: ["pas_sum"], trait: "HasFitScore" },
    ],
    first: { activity: "all", metric: "steps_sum", period: "daily", source: "watch" },
    advice: "edit_goal__activty_goal_instruction",
  },
  kinetra: {
    metrics: [{ types: ["distance_sum", "active_time_sum", "activities_sum"] }],
    activities: [{ types: ["all"] }, ...sports],
    first: {
      activity: String(ActivityTypeConsts.running.activityId),
      metric: "activities_sum",
      period: "weekly",
      source: "web",
    },
  },
} satisfies Record<string, GoalKind>;

/**
 * Keeps the order of the groups. Without traits, the body metrics come down to weight; with
 * CanMeasureBIA they are fat, muscle and weight.
 */
export const offeredTypes = <Type extends string>(groups: Group<Type>[], traits: string[]) =>
  groups.flatMap(({ types, trait }) => (!trait || traits.includes(trait) ? types : []));
