/*
 * Turns the catalogue's cross references into the goal rows for one sport. A fixed table supplies
 * the icon and the keys of the texts, and the texts are looked up at each call, so they follow the
 * string table passed in. Goals that the table does not know are left out.
 */
import { icon, type Picture, type StringTable, type WorkoutCatalogue } from "@framework";
import barbell from "@phosphor-icons/core/regular/barbell.svg?raw";
import fire from "@phosphor-icons/core/regular/fire.svg?raw";
import heartbeat from "@phosphor-icons/core/regular/heartbeat.svg?raw";
import infinity from "@phosphor-icons/core/regular/infinity.svg?raw";
import lightning from "@phosphor-icons/core/regular/lightning.svg?raw";
import { Theme } from "@ui/Theme/Theme";

export type WorkoutGoalEntry = { id: string; title: string; description: string; icon: Picture };

const PREFIX = "INTERVAL_PATTERN_GOAL_";

/**
 * `as const` keeps the title and description keys as literal types, without which they could not
 * index the string table.
 */
const goal = (name: string, text: "fat_burn" | "endurance" | "fitness" | "speed" | "power", svg: string) =>
  ({
    id: PREFIX + name,
    title: `workout_page__${text}_title`,
    description: `workout_page__${text}_description`,
    icon: icon(svg, Theme.colors.common.text),
  }) as const;

const GOALS = [
  goal("FAT_BURN", "fat_burn", fire),
  goal("STAMINA", "endurance", infinity),
  goal("IMPROVE_FIT_AGE", "fitness", heartbeat),
  goal("SPEED", "speed", lightning),
  goal("POWER", "power", barbell),
];

/**
 * Cuts the common prefix off: "INTERVAL_PATTERN_GOAL_SPEED" becomes "SPEED".
 */
export const goalNameInAnalytics = ({ id }: WorkoutGoalEntry) => id.slice(PREFIX.length);

/** The goals for which a sport has workouts, in the catalogue's order. */
export function workoutGoals(
  strings: StringTable,
  { interval_cross_references }: WorkoutCatalogue,
  workoutActivityType: string | undefined,
): WorkoutGoalEntry[] {
  // The whole string has to be equal. No single bits are tested, despite the field's name.
  const offered = interval_cross_references
    .filter(({ bitfield_of_activity_types }) => bitfield_of_activity_types === workoutActivityType)
    .map(({ goal }) => goal);
  // A `Set` keeps first occurrences in order, so POWER, CUSTOM, SPEED, POWER gives Power, Speed:
  // the repeat goes here, and CUSTOM goes because it is not in `GOALS`.
  return [...new Set(offered)].flatMap((id) => {
    const known = GOALS.find((one) => one.id === id);
    return known ? { ...known, title: strings[known.title], description: strings[known.description] } : [];
  });
}
