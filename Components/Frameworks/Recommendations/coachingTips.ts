/*
 * Picks the one coaching tip that suits the user's last seven days and holds the text keys and
 * picture of each tip. findCoachingTip tests the week in a fixed order and returns the first key
 * that matches, or undefined. That key then leads to its entry in COACHING_TIPS. The two ages only
 * decide whether a fit user's variant is taken.
 */
import type { StringTable } from "../Localization/locales";
import graphic_recomm_01takeiteasy from "./Pictures/graphic_recomm_01takeiteasy.svg";
import graphic_recomm_02workout from "./Pictures/graphic_recomm_02workout.svg";
import graphic_recomm_03active from "./Pictures/graphic_recomm_03active.svg";
import graphic_recomm_04improve from "./Pictures/graphic_recomm_04improve.svg";
import {
  countFrom,
  isFitUser,
  isOverdrive,
  scoreOf,
  THRESHOLD_BE_ACTIVE,
  THRESHOLD_IMPROVE,
  type WeekOfScores,
} from "./weekOfScores";

const STARS_TO_IMPROVE = 3;
const ACTIVE_DAYS = 5;

const texts = (title: keyof StringTable, text: keyof StringTable, uri: string) => ({
  title,
  text,
  image: { uri, width: 240, height: 160 },
});

export const COACHING_TIPS = {
  overdrive: texts(
    "coaching_tip__title_overdrive",
    "coaching_tip__text_overdrive",
    graphic_recomm_01takeiteasy,
  ),
  time_to_work_out: texts(
    "coaching_tip__title_time_to_work_out",
    "coaching_tip__text_time_to_work_out",
    graphic_recomm_02workout,
  ),
  time_to_work_out_fit_user: texts(
    "coaching_tip__title_time_to_work_out",
    "coaching_tip__text_fitUser_time_to_work_out",
    graphic_recomm_02workout,
  ),
  improving_fitness: texts(
    "coaching_tip__title_improving_fitness",
    "coaching_tip__text_improving_fitness",
    graphic_recomm_04improve,
  ),
  improving_fitness_fit_user: texts(
    "coaching_tip__title_fitUser_improving_fitness",
    "coaching_tip__text_fitUser_improving_fitness",
    graphic_recomm_04improve,
  ),
  active_week: texts(
    "coaching_tip__title_active_week",
    "coaching_tip__text_active_week",
    graphic_recomm_03active,
  ),
};

/**
 * Derived from the table's keys, so a new entry there becomes a valid tip type at once.
 */
export type CoachingTipType = keyof typeof COACHING_TIPS;
/** `type` is absent while there is no tip. */
export type CoachingTip = { type?: CoachingTipType };

function willLoseThirdStar({ scores }: WeekOfScores) {
  // A day without a score counts as 0: no score today still puts the star at stake, while none six
  // days ago means there is no star to lose.
  const [today, first] = [0, 6].map((daysAgo) => scoreOf(scores, daysAgo)?.value ?? 0);
  const isStarAtStake = today < THRESHOLD_IMPROVE && first >= THRESHOLD_IMPROVE;
  // With 600, 0, 0, 600, 0, 600, 0 the count is exactly three and the oldest day is one of them,
  // so tomorrow only two would remain.
  return isStarAtStake && countFrom(THRESHOLD_IMPROVE, scores) === STARS_TO_IMPROVE;
}

export function findCoachingTip(
  week: WeekOfScores,
  fitAge: number,
  realAge: number,
): CoachingTipType | undefined {
  const isFit = isFitUser(fitAge, realAge);
  if (isOverdrive(week.scores)) return "overdrive";
  // Must come before the test of the stars: a week about to lose its third star still has three
  // today and would otherwise get the improving tip.
  if (willLoseThirdStar(week)) return isFit ? "time_to_work_out_fit_user" : "time_to_work_out";
  if (week.stars >= STARS_TO_IMPROVE) return isFit ? "improving_fitness_fit_user" : "improving_fitness";
  return countFrom(THRESHOLD_BE_ACTIVE, week.scores) >= ACTIVE_DAYS ? "active_week" : undefined;
}
