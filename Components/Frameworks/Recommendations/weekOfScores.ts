import type { TrackedValue } from "../Goals/trackingSeries";
import { FITAGE_MIN_VALUE } from "../Metrics/Quantities/dailyMetrics";
import { dayjs } from "../Periods/dayjs";

export const THRESHOLD_BE_ACTIVE = 100;
export const THRESHOLD_IMPROVE = 500;
export const THRESHOLD_OVERDRIVE = 1500;

/** The daily scores of the seven days that end today. */
export type WeekOfScores = { scores: TrackedValue[]; stars: number };

export const scoreOf = (scores: TrackedValue[], daysAgo: number) => {
  const day = dayjs().subtract(daysAgo, "day");
  return scores.find(({ time }) => time.isSame(day, "day"));
};

export const countFrom = (threshold: number, scores: TrackedValue[]) =>
  scores.filter(({ value }) => value >= threshold).length;

/** The user does too much today, or did so much yesterday that the body needs rest. */
export function isOverdrive(scores: TrackedValue[]) {
  const [today, yesterday] = [scoreOf(scores, 0), scoreOf(scores, 1)];
  if (today && today.value > THRESHOLD_OVERDRIVE) return true;
  if (!yesterday || yesterday.value <= THRESHOLD_OVERDRIVE) return false;
  return yesterday.time.add(24, "hour").isBefore(dayjs());
}

/** The Fitness Age is as low as it can get. */
export const isFitUser = (fitAge: number, realAge: number) =>
  fitAge > 0 && realAge > 0 && fitAge <= Math.min(realAge, FITAGE_MIN_VALUE);
