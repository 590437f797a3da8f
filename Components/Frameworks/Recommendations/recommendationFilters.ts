/*
 * Turns the guidance points of the zones into recommendations and selects those to show. The
 * filter "all" converts each point and ignores the scores. "top" and "latest" choose a goal from
 * today's score and hand it to pick, which may exchange the goal through adjusted and returns at
 * most one recommendation.
 */
import type { TrackedValue } from "../Goals/trackingSeries";
import type { GuidancePoint } from "../Records/Rankings";
import type { Recommendation, RecommendationType } from "./Recommendation";
import {
  countFrom,
  isOverdrive,
  scoreOf,
  THRESHOLD_BE_ACTIVE,
  THRESHOLD_IMPROVE,
  THRESHOLD_OVERDRIVE,
} from "./weekOfScores";

/** By zone: how many seconds in it lift today's score to each threshold. */
export type GuidanceZones = Record<string, { points: GuidancePoint[] }>;
export type RecommendationFilter = "all" | "top" | "latest";
type Target = { threshold: number; zone: string };

const ZONES = ["zone1", "zone2", "zone3", "zone4", "zone5"];
/**
 * A point with another threshold has no entry here, so its recommendation carries no type.
 */
const TYPES: Record<number, RecommendationType> = {
  [THRESHOLD_BE_ACTIVE]: "be_active",
  [THRESHOLD_IMPROVE]: "improve",
};
const BE_ACTIVE: Target = { threshold: THRESHOLD_BE_ACTIVE, zone: "zone3" };
const IMPROVE: Target = { threshold: THRESHOLD_IMPROVE, zone: "zone4" };
/** The home feed suggests `IMPROVE` only above this score. */
const LATEST_IMPROVE_FROM = 250;

const inZone = (zone: string, { threshold, seconds }: GuidancePoint): Recommendation => ({
  zoneIndex: ZONES.indexOf(zone),
  secondsLeft: seconds,
  type: TYPES[threshold],
});

/** The easier goal after a very hard day, and the harder one when a star is about to drop out of the week. */
function adjusted(target: Target, scores: TrackedValue[]): Target {
  const [today, yesterday, first] = [0, 1, 6].map((daysAgo) => scoreOf(scores, daysAgo)?.value);
  // nextGoal has already stopped at isOverdrive, so from there this applies only until 24 hours
  // have passed since yesterday's time.
  if (yesterday !== undefined && yesterday > THRESHOLD_OVERDRIVE) return BE_ACTIVE;
  if (today === undefined || first === undefined) return target;
  const isStarAtStake = first >= THRESHOLD_IMPROVE && today < THRESHOLD_IMPROVE;
  // With 600, 0, 0, 600, 0, 600, 80 today's 80 would ask for BE_ACTIVE, but three days reach 500
  // and the oldest leaves tomorrow, so IMPROVE is returned.
  return isStarAtStake && countFrom(THRESHOLD_IMPROVE, scores) >= 3 ? IMPROVE : target;
}

function pick(zones: GuidanceZones, scores: TrackedValue[], wanted: Target): Recommendation[] {
  const { threshold, zone } = adjusted(wanted, scores);
  const names = Object.keys(zones);
  // Without the wanted zone the middle one is used: of zone1, zone2, zone3 and zone5, index 2 is
  // zone3. With no zones the name is undefined, no point is found and the result is empty.
  const name = names.includes(zone) ? zone : names[Math.floor(names.length / 2)];
  const point = zones[name]?.points.find((one) => one.threshold === threshold);
  return point ? [inZone(name, point)] : [];
}

/**
 * The lower bound is inclusive, which is why "latest" passes 251: a score of 250 gets nothing
 * there, while "top" suggests IMPROVE from 100. Both stop at 500, and both return nothing when
 * today has no score.
 */
const nextGoal = (improveFrom: number) => (zones: GuidanceZones, scores: TrackedValue[]) => {
  const today = scoreOf(scores, 0)?.value;
  if (today === undefined || isOverdrive(scores)) return [];
  if (today < THRESHOLD_BE_ACTIVE) return pick(zones, scores, BE_ACTIVE);
  return today >= improveFrom && today < THRESHOLD_IMPROVE ? pick(zones, scores, IMPROVE) : [];
};

export const RECOMMENDATION_FILTERS: Record<
  RecommendationFilter,
  (zones: GuidanceZones, scores: TrackedValue[]) => Recommendation[]
> = {
  all: (zones) =>
    Object.entries(zones).flatMap(([zone, { points }]) => points.map((point) => inZone(zone, point))),
  top: nextGoal(THRESHOLD_BE_ACTIVE),
  latest: nextGoal(LATEST_IMPROVE_FROM + 1),
};
