import type { ActivityWorkout } from "@framework/Records/ActivityWorkout";

export type WorkoutMaxima = { heartrate?: number; speed?: number; cadence?: number };

/** Leaves room above the target for its band. */
const TOLERANCE = 1.1;

/** The highest values that a workout asks for. `zones` has the start of zone 1, then the end of each zone. */
export function getMaxValues({ interval_pattern }: ActivityWorkout, zones: number[] = []): WorkoutMaxima {
  const maxima: WorkoutMaxima = {};
  const raise = (name: keyof WorkoutMaxima, value: number | undefined) => {
    if (value !== undefined) maxima[name] = Math.max(maxima[name] ?? 0, value);
  };
  const segments = interval_pattern?.actions?.flatMap((action) => action.segments) ?? [];
  for (const { exit_criteria, intensity_goal } of segments)
    for (const target of [exit_criteria, intensity_goal]) {
      if (!target) continue;
      if (target.hr_zone_index !== undefined) raise("heartrate", zones[target.hr_zone_index]);
      else if (target.pace_ms_km) raise("speed", (TOLERANCE * 1_000_000) / target.pace_ms_km);
      else if (target.speed_mm_sec !== undefined) raise("speed", (TOLERANCE * target.speed_mm_sec) / 1000);
      else if (target.cadence !== undefined) raise("cadence", TOLERANCE * target.cadence);
    }
  return maxima;
}
