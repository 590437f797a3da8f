/*
 * Chooses the header and advice for the fitness week from daily activity scores. Tracking data is
 * first laid out as one score per day, ending with today; `situationOf` then derives what the
 * rules look at. The rules are tried in order, and a weighted average decides when none applies.
 */
import type { AppImpl } from "../Application/AppImpl";
import type { TrackingSeries, WeekOfStars } from "../Goals/trackingSeries";
import type { StringTable } from "../Localization/locales";
import { taggedLog } from "../Native/Log";
import { dayjs } from "../Periods/dayjs";
import { daysBetween } from "../Periods/periods";
import { isFitUser, THRESHOLD_BE_ACTIVE, THRESHOLD_IMPROVE, THRESHOLD_OVERDRIVE } from "./weekOfScores";

/** `days` and `before` have one score for each day, the oldest first; `days` ends with today. */
type Situation = { days: number[]; before: number[]; today: number; yesterday: number; stars: number };
type AdviceRule = { text: string; hasFitUserText?: boolean; applies(situation: Situation): boolean };

const DAYS_OF_WEEK = 7;
/**
 * One weight for each day, the oldest first. They must add up to `SUM_OF_WEIGHTS`: 5 + 10 + 10 +
 * 20 + 20 + 50 + 100 = 215.
 */
const WEIGHTS = [5, 10, 10, 20, 20, 50, 100];
const SUM_OF_WEIGHTS = 215;
const { debug } = taggedLog("RecommendationsUtility");

const isIdle = (score: number) => score <= 0;
const isStarted = (score: number) => score > 0 && score < THRESHOLD_BE_ACTIVE;
const isActive = (score: number) => score >= THRESHOLD_BE_ACTIVE && score < THRESHOLD_IMPROVE;
const isImproving = (score: number) => score >= THRESHOLD_IMPROVE && score < THRESHOLD_OVERDRIVE;
const isOverdone = (score: number) => score >= THRESHOLD_OVERDRIVE;
/**
 * Has no upper limit, so an overdone day earns a star as well.
 */
const hasStar = (score: number) => score >= THRESHOLD_IMPROVE;

const isRestAfterStar = ({ today, yesterday }: Situation) => hasStar(yesterday) && !hasStar(today);

/** The first rule that applies gives the text. */
const ADVICE: AdviceRule[] = [
  { text: "01", hasFitUserText: true, applies: ({ days }) => days.every(isIdle) },
  { text: "02", applies: ({ today, before }) => isActive(today) && !before.some(isActive) },
  {
    text: "03",
    hasFitUserText: true,
    // Today has a star itself, so this covers weeks with one or two.
    applies: ({ today, before, stars }) => isImproving(today) && !before.some(isImproving) && stars < 3,
  },
  { text: "04", applies: ({ today }) => isOverdone(today) },
  {
    text: "05",
    // The six others, today included, must all be started but below the active level.
    applies: ({ yesterday, days }) => isActive(yesterday) && days.filter(isStarted).length === 6,
  },
  { text: "06", applies: ({ days }) => days.every(isActive) },
  { text: "07", applies: ({ yesterday }) => isOverdone(yesterday) },
  {
    text: "08",
    hasFitUserText: true,
    // The star of the oldest day drops out of the week tomorrow, leaving two unless a new one is
    // earned.
    applies: ({ days, today, stars }) => stars === 3 && hasStar(days[0]) && !hasStar(today),
  },
  { text: "09", hasFitUserText: true, applies: (one) => isRestAfterStar(one) && one.stars === 1 },
  { text: "10", hasFitUserText: true, applies: (one) => isRestAfterStar(one) && one.stars === 2 },
  ...["11", "12", "13", "14", "15", "16", "17"].map((text, index) => ({
    text,
    hasFitUserText: index < 5,
    // Text "11" is for one star and "17" for seven. With these, any week with a star finds a rule,
    // and the averages are left for weeks without one.
    applies: ({ stars }: Situation) => stars === index + 1,
  })),
];

/** For weeks without a star, by an average in which recent days weigh more. */
const ADVICE_BELOW: [limit: number, text: string][] = [
  [50, "18"],
  [75, "19"],
  [100, "20"],
  [150, "21"],
  [400, "22"],
  [750, "23"],
  [1500, "24"],
  [Number.POSITIVE_INFINITY, "25"],
];

function situationOf(scores: number[]): Situation {
  // Missing days at the start become 0: three scores a, b, c give 0, 0, 0, 0, a, b, c.
  const days = Array.from({ length: DAYS_OF_WEEK }, (_, i) => scores.at(i - DAYS_OF_WEEK) ?? 0);
  const [yesterday, today] = days.slice(-2);
  // `before` is every given score but the last, so it reaches back further than `days` if more
  // than seven are passed.
  return { days, before: scores.slice(0, -1), today, yesterday, stars: days.filter(hasStar).length };
}

function adviceForAverage({ days }: Situation) {
  // A lone score of 50 gives 50 * 100 / 215 = 23.3 if it is today's, but only 1.2 if it is six
  // days old.
  const average = days.reduce((sum, score, i) => sum + score * WEIGHTS[i], 0) / SUM_OF_WEIGHTS;
  debug(`weightedAverage = ${average}`);
  // Limits are exclusive: an average of exactly 50 gets "19".
  return ADVICE_BELOW.find(([limit]) => average < limit)?.[1];
}

function dailyScores(series: TrackingSeries | undefined, days: number) {
  // `fill` is necessary: a new array has only holes, and the `in` check below would reject every
  // index.
  const scores = new Array<number>(days).fill(0);
  for (const { time, value } of series?.values ?? []) {
    const index = days - 1 - daysBetween(time, dayjs());
    // With 7 days, a value from two days ago goes to index 4. One from eight days ago gets -2 and
    // is ignored, and of several values for one day the last stays.
    if (index in scores) scores[index] = value;
  }
  return scores;
}

/** The texts of the fitness week. */
export const RecommendationsUtility = {
  getHeaderTitle(strings: StringTable, scores: number[], fitAge: number, realAge: number) {
    const { days, stars } = situationOf(scores);
    if (stars === 0)
      return days.filter(isActive).length >= 5
        ? strings.fitness_week_header_title_02
        : strings.fitness_week_header_title_01;
    if (stars === 1) return strings.fitness_week_header_title_03;
    if (stars === 2) return strings.fitness_week_header_title_04;
    // Three stars or more.
    return isFitUser(fitAge, realAge)
      ? strings.fitness_week_header_title_fitUser_05
      : strings.fitness_week_header_title_05;
  },

  getAdvice(strings: StringTable, scores: number[], fitAge: number, realAge: number): string {
    const situation = situationOf(scores);
    const rule = ADVICE.find(({ applies }) => applies(situation));
    const number = rule?.text ?? adviceForAverage(situation);
    // Advice chosen by the average has no variant for fit users.
    const isForFitUser = rule?.hasFitUserText && isFitUser(fitAge, realAge);
    return strings[`fitness_advice_text_${isForFitUser ? "fitUser_" : ""}${number}` as keyof StringTable];
  },

  getActivityScoresFromTracking: ([series]: TrackingSeries[], days: number) => dailyScores(series, days),

  getScoreAndStarFromSummary([week]: WeekOfStars[]) {
    const series = week?.dailyValues.find(({ type }) => type === "activity_score");
    // The stars are those of the week's record and are not counted from the values.
    return { values: dailyScores(series, DAYS_OF_WEEK), stars: week?.stars ?? 0 };
  },

  getFormattedValues(app: AppImpl, values: number[]) {
    const metric = app.getMetrics().getMetricForType("activity_score");
    return metric ? values.map((value) => metric.formatValue(value).value) : [];
  },
};
