/*
 * Builds golf insights at two levels of detail. Greens and putts per round come from the
 * activities' own aggregates, while tee shots, the ultimate round and putts per hole need hole
 * data that is fetched separately. `PlayedRounds` holds both and is shared with the fetcher; each
 * change in it first notifies listeners and then starts fetching what is missing. Until the holes
 * are there, `generateInsights` returns the first group alone.
 */
import { ActivityTypeConsts } from "@framework/Activities/activityTypes";
import type { AppImpl } from "@framework/Application/AppImpl";
import { mean, sum } from "@framework/Basics/sum";
import { type GolfRound, type GolfRounds, isPlayed } from "@framework/Golf/GolfRound";
import { PlayedRounds } from "@framework/Golf/PlayedRounds";
import { RoundsFetcher } from "@framework/Golf/RoundsFetcher";
import { type Dayjs, dayjs } from "@framework/Periods/dayjs";
import { getEndTimeOfPeriod, getStartTimeOfPeriod, type PeriodDescription } from "@framework/Periods/periods";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import type { Insight, InsightComparison, InsightInfo } from "../Insight";
import type { GeneratorOptions, InsightGenerator } from "../InsightGenerator";

const ALL_TIME: PeriodDescription = { period: "all-time", offsetCount: 0, offsetPeriod: "week" };
/** Holes with more putts are counted with those of four. */
const MOST_PUTTS = 4;

/**
 * Keeps 0 and drops only null and undefined, so a round without a single green in regulation still
 * lowers the average.
 */
const hasValue = (value: number | null | undefined): value is number => value != null;

type GolfInsight = Pick<Insight, "type" | "metricType" | "displayType"> & Partial<Insight>;
type GolfInfo = Pick<InsightInfo, "type" | "newValue"> & {
  extraData?: InsightInfo["extraData"];
  details?: GolfRounds;
};

/**
 * The given fields are spread last and win over the defaults, as "%" does for the unit. The
 * activities must not be empty and have the newest first, since that one sets the creation time.
 */
const newInsight = ([newest]: ActivityRecord[], insight: GolfInsight): Insight => ({
  activityType: "golf",
  unit: "",
  creationTime: dayjs(newest.start_datetime_user),
  ...insight,
});

/**
 * `details` is taken out of the rest so that it ends up in the split beside the activities, and
 * the key is left out entirely when there are none.
 */
const newInfo = (activities: ActivityRecord[], { details, ...info }: GolfInfo): InsightInfo => ({
  ...info,
  usageHint: "primary",
  displayType: "single-value",
  oldValue: null,
  currentSplit: {
    type: "activities",
    splitType: "all_in_time_period",
    valueType: "average",
    options: {},
    activities,
    ...(details && { details }),
  },
  previousSplit: null,
  changeType: "no-comparison",
  epoch: "present",
  creationTime: dayjs(activities[0].start_datetime_user),
});

function greensInsight(activities: ActivityRecord[], now: Dayjs): Insight | null {
  // Rounds without a share are ignored, not counted as 0: shares of 0.4, 0.6 and none average 0.5.
  const shares = activities.map(({ aggregates }) => aggregates?.green_in_regulation).filter(hasValue);
  if (!shares.length) return null;
  const value = mean(shares);
  const period = {
    period: ALL_TIME.period,
    startTime: getStartTimeOfPeriod(now, ALL_TIME),
    endTime: getEndTimeOfPeriod(now, ALL_TIME),
    values: [],
  };
  // There is no earlier period to compare with, so the same period and value fill both sides and
  // the direction is fixed.
  const comparison: InsightComparison = {
    currentPeriod: period,
    previousPeriod: period,
    epoch: "present",
    newValue: value,
    oldValue: value,
    changeType: { direction: "same" },
    achievement: { target: 1, value, achieved: false },
  };
  return newInsight(activities, {
    type: "golf_gir",
    metricType: "golf_gir",
    displayType: "percentage",
    unit: "%",
    isSplitPeriodInsight: false,
    valueComparisons: { default: comparison, headline: comparison },
  });
}

function puttsPerRoundInsight(activities: ActivityRecord[]): Insight | null {
  const putts = activities.map(({ aggregates }) => aggregates?.round_putts).filter(hasValue);
  // A sum of 0 covers both cases that say nothing: no round with putts recorded, and rounds that
  // all have 0.
  if (!sum(putts)) return null;
  return newInsight(activities, {
    type: "golf-avg-putts-per-round",
    metricType: "golf_putts_per_round",
    displayType: "single-value",
    infos: [newInfo(activities, { type: "golf_putts_per_round", newValue: mean(putts) })],
    disableDetails: true,
  });
}

function teeShotInsight(activities: ActivityRecord[], rounds: GolfRound[], details: GolfRounds) {
  // One recorded swing on one hole is enough, whatever its type. `newValue` below is a fixed 0;
  // the shots themselves travel in `details`.
  if (!rounds.some(({ hole }) => hole?.some(({ swings }) => swings?.length))) return null;
  return newInsight(activities, {
    type: "golf-tee-shot-pattern",
    metricType: "distance",
    displayType: "discrete",
    infos: [newInfo(activities, { type: "golf-tee-shot-pattern", newValue: 0, details })],
    disableDetails: true,
  });
}

function ultimateRoundInsight(activities: ActivityRecord[], kept: PlayedRounds): Insight {
  const courses = new Map<number, ActivityRecord[]>();
  // Rounds are grouped by course and keep their order within it. Those without a course id are
  // left out, because their holes cannot be matched with others.
  for (const activity of activities) {
    const { course_id } = activity;
    if (course_id) courses.set(course_id, [...(courses.get(course_id) ?? []), activity]);
  }
  // Sorting by course id keeps the list stable; otherwise a new round would move its course to the
  // front. Courses without an ultimate round drop out, and the insight is returned even if none
  // remains.
  const ultimateRounds = [...courses]
    .sort(([first], [second]) => first - second)
    .flatMap(([, played]) => kept.getUltimateRound(played) ?? []);
  return newInsight(activities, {
    type: "golf-ultimate-round",
    metricType: "golf_score",
    displayType: "single-value",
    valueComparisons: {},
    ultimateRounds,
    disableDetails: true,
  });
}

function puttsPerHoleInsight(activities: ActivityRecord[], rounds: GolfRound[]): Insight | null {
  // Rounds without holes add nothing, and holes that were not played or have no putts recorded are
  // left out of both the average and the counts.
  const putts = rounds
    .flatMap(({ hole }) => hole ?? [])
    .filter(isPlayed)
    .map((hole) => hole.putts)
    .filter(hasValue);
  if (!sum(putts)) return null;
  // The index is the number of putts, and slots that never occur stay unset. Putts of 2, 2, 1, 1
  // and 7 give 2 in slot 1, 2 in slot 2 and 1 in slot 4, while the average still uses the real 7:
  // 13 / 5 = 2.6.
  const puttsStats: number[] = [];
  for (const count of putts) {
    const slot = Math.min(count, MOST_PUTTS);
    puttsStats[slot] = (puttsStats[slot] ?? 0) + 1;
  }
  const extraData = { numberOfHoles: putts.length, puttsStats };
  return newInsight(activities, {
    type: "golf-avg-putts-per-hole",
    metricType: "golf_putts_per_hole",
    displayType: "single-value",
    infos: [newInfo(activities, { type: "golf_putts_per_hole", newValue: mean(putts), extraData })],
    disableDetails: true,
  });
}

/** Only for callers that filter by sport; see `asksForSports`. */
export class GolfInsights implements InsightGenerator {
  readonly asksForSports = true;

  private readonly rounds: PlayedRounds;
  private readonly fetcher: RoundsFetcher;

  constructor(app: AppImpl) {
    this.rounds = new PlayedRounds(app);
    this.fetcher = new RoundsFetcher(app, this.rounds);
  }

  start(notify: () => void) {
    // Runs on each change, so rounds played later are fetched too. It waits until both the
    // activities and the kept holes are loaded; before that, it could not be told which holes are
    // missing.
    this.rounds.start(() => {
      if (!this.rounds.activities || !this.rounds.kept) return;
      // Listeners come first, so insights from the aggregates need not wait for the network.
      notify();
      this.fetcher.fetchMissing();
    });
    this.fetcher.start();
  }

  generateInsights({ activityTypes }: GeneratorOptions, now: Dayjs): Insight[] {
    const { activities, kept } = this.rounds;
    // `activityTypes` lists types to leave out, so golf is wanted when a list is given and golf is
    // not on it. Without a list there are no golf insights.
    const isWanted = activityTypes && !activityTypes.includes(ActivityTypeConsts.golf.activityId);
    if (!isWanted || !activities?.length) return [];
    const totals = [greensInsight(activities, now), puttsPerRoundInsight(activities)];
    const rounds = this.rounds.roundsOf(activities);
    // Stays empty while `roundsOf` gives nothing, which leaves the two totals.
    const details = rounds && [
      teeShotInsight(activities, rounds, kept!),
      ultimateRoundInsight(activities, this.rounds),
      puttsPerHoleInsight(activities, rounds),
    ];
    return [...totals, ...(details ?? [])].filter((insight) => insight !== null);
  }
}

export const newGolfInsightsGenerator = ({ app }: { app: AppImpl }) => new GolfInsights(app);
