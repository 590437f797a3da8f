/*
 * Builds the footers that explain or praise an activity below its summary values. Each builder
 * turns one source, such as the workout, a personal best or the cohorts, into texts and an icon,
 * and those that may lack data return null. getPageFooters calls them in a fixed order and drops
 * the nulls, so the page gets a list without gaps. The points footer relies on the score having
 * been split off from the other values beforehand.
 */
import { createActivityCohortData } from "@features/Activities/Cohorts/createActivityCohortData";
import { getWorkoutDescription } from "@features/Activities/Workouts/workoutTexts";
import {
  type ActivityCohortRecord,
  type ActivityRecord,
  type ActivityWorkout,
  type AppImpl,
  FITAGE_MIN_VALUE,
  LinkProvider,
  type PersonalBestRecord,
  THRESHOLD_IMPROVE,
} from "@framework";
import type { KinetraFooterProps } from "@ui/Controls/Cards/KinetraFooter";
import { detailsPictures } from "../Pictures/detailsPictures";
import type { SummaryValues } from "./summaryValues";

export type SummaryFooter = Pick<
  KinetraFooterProps,
  "title" | "description" | "icon" | "iconBackgroundColor" | "linkDescription" | "onLinkPress"
>;

/**
 * Either age may be missing. The texts for a user at the floor are then not used.
 */
export type Ages = { real?: number; fit?: number };

function getBestFooter(app: AppImpl, best: PersonalBestRecord | null): SummaryFooter | null {
  // `overall` holds the key of the entry that counts for the whole activity, so the record is
  // indexed with one of its own values.
  const entry = best?.[best.overall];
  if (!best || !entry) return null;
  const bests = app.getPersonalBests();
  const title = bests.getTitle(entry);
  const description = bests.getDescription(best);
  const icon = bests.getTrophyIcon(best);
  // A footer with a part missing is not shown at all.
  return title && description && icon ? { title, description, icon } : null;
}

/**
 * Distance and average moving speed are passed on even if they are undefined, because an activity
 * may have no aggregates. Without a text from the cohort data there is no footer.
 */
function getCohortFooter(
  app: AppImpl,
  { activity_type_id_hx, aggregates }: ActivityRecord,
  cohorts: ActivityCohortRecord[],
): SummaryFooter | null {
  const { distance_total, moving_speed_avg } = aggregates ?? {};
  const text = createActivityCohortData(app, activity_type_id_hx, cohorts, distance_total, moving_speed_avg);
  if (!text) return null;
  const { title, description, icon, iconBackgroundColor } = text;
  return { title, description, icon, iconBackgroundColor };
}

/** In seconds; undefined if it is unknown. */
export function getTimeStoodStill(activity: ActivityRecord, app: AppImpl) {
  const metrics = app.getMetrics();
  // Both values come from the same metrics as the summary. With 1500 seconds in total and 1400
  // moving, 100 are left.
  const [total, moving] = (["duration", "moving-duration"] as const).map((type) =>
    metrics.getMetricForType(type)?.getAggregateValue(activity),
  );
  return total && moving ? total - moving : 0;
}

function getStandstillFooter(app: AppImpl, activity: ActivityRecord): SummaryFooter | null {
  const time = getTimeStoodStill(activity, app);
  const metric = app.getMetrics().getMetricForType("moving-duration");
  // A time of 0 ends here too, so nobody is told about a standstill of no length.
  if (!time || !metric) return null;
  const {
    activity_detail_page__moving_time_footer_title: title,
    activity_detail_page__moving_time_footer_description: description,
  } = app.strings();
  // The metric for moving time formats the standstill, as both are durations. Its value and unit
  // then fill the placeholders of the title.
  const { value, unit } = metric.formatValue(time);
  return {
    title: app.getLocalizer().substituteValues(title, value, unit),
    description,
    icon: metric.getIcon({ theme: "light" }),
    iconBackgroundColor: "#BDD731",
  };
}

/** The Fitness Age cannot get any lower. */
const isAtTheFloor = ({ real, fit }: Ages) =>
  real !== undefined && fit !== undefined && fit <= Math.min(real, FITAGE_MIN_VALUE);

/**
 * Title and description are chosen separately: the title depends on whether there are points, the
 * description on heart rate, height of the score and age. With a heart rate and 0 points, the
 * title for no points stands above the description for low points.
 */
function getPointsFooter(app: AppImpl, { values, score }: SummaryValues, ages: Ages): SummaryFooter {
  const strings = app.strings();
  const points = score?.rawValue ?? 0;
  // A score object is enough, even one of 0 points, since splitOffScore makes up such a score only
  // if there is a heart rate. The list is searched for the case that no score was made.
  const hasHeartRate = Boolean(score) || values.some(({ type }) => type === "heartrate_avg");
  // A score equal to the threshold is already "high".
  const height = points >= THRESHOLD_IMPROVE ? "high" : "low";
  const description = isAtTheFloor(ages)
    ? strings[`activity_details_footer_fit_user_${height}_points_description`]
    : strings[`activity_details_footer_${height}_points_description`];
  return {
    title: points
      ? strings.activity_details_footer_points_title
      : strings.activity_details_footer_no_points_title,
    description: hasHeartRate ? description : strings.activity_details_footer_no_hr_no_points_description,
    icon: detailsPictures.ic_vantaro_gray,
    linkDescription: strings.activity_details_footer_points_description_link,
    onLinkPress: () => LinkProvider.openURL(LinkProvider.getVantaroHelpUrl(app.getLocalizer().getLocales())),
  };
}

const getWorkoutFooter = (app: AppImpl, workout: ActivityWorkout): SummaryFooter => ({
  title: app.strings().activity_details_workout_name,
  icon: detailsPictures.ic_circle_workout,
  description: getWorkoutDescription(workout) ?? "",
});

export function getPageFooters(
  app: AppImpl,
  activity: ActivityRecord,
  workout: ActivityWorkout | null,
  best: PersonalBestRecord | null,
  cohorts: ActivityCohortRecord[] | null,
  hasAutoPauses: boolean,
  points: SummaryValues | null,
  ages: Ages,
): SummaryFooter[] {
  // The order here is the order on the page. A missing workout, cohort list or points object
  // yields null through `&&`, so the filter below needs to look for null only.
  const footers = [
    workout && getWorkoutFooter(app, workout),
    getBestFooter(app, best),
    cohorts && getCohortFooter(app, activity, cohorts),
    hasAutoPauses ? getStandstillFooter(app, activity) : null,
    points && getPointsFooter(app, points, ages),
  ];
  return footers.filter((footer) => footer !== null);
}
