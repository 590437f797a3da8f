/*
 * Chooses the figures of an activity for the share panel and formats them with icon, unit and
 * label. `getShareMetrics` indexes the available metrics by type and passes them to a golf or a
 * general list, each ordered by importance. Both lists are built from `figure`, which leaves out
 * what has no value or label, so later figures move up.
 */
import {
  type ActivityDetails,
  type ActivityRecord,
  ActivityTypeConsts,
  type AppImpl,
  type FormattedValue,
  type Picture,
  type SummaryMetricEntry,
  Units,
} from "@framework";
import { findActivityFeature } from "@ui/ActivityFeature";
import { sharePictures } from "./sharePictures";

export type ShareMetric = {
  iconPath: Picture;
  metricValue: string;
  metricUnit: string;
  /** Space before the figure when the panel is at the top or bottom. */
  marginLeft: number;
  metricLabel: string;
};

const isGolf = ({ activity_type_id_hx }: ActivityRecord) =>
  activity_type_id_hx === ActivityTypeConsts.golf.activityId;

/**
 * Golf never counts as having a trace, even with a bounding box, so it keeps room for three
 * figures.
 */
export const hasTrace = (activity: ActivityRecord) => Boolean(activity.bounding_box) && !isGolf(activity);

/** The route takes the place of one figure. */
export const numOfMetricsToShow = (activity: ActivityRecord) => (hasTrace(activity) ? 2 : 3);

/**
 * Partial, because an activity need not have each metric. Lookups can be undefined and are read
 * with `?.`.
 */
type Found = Partial<Record<string, SummaryMetricEntry>>;

/**
 * Returns a list of one or none, so that callers can spread it and missing figures leave no gap.
 * `shown` may be false to allow the form `condition && value`.
 */
const figure = (
  iconPath: Picture,
  marginLeft: number,
  label: string | undefined,
  shown: FormattedValue | undefined | false,
): ShareMetric[] =>
  shown && label !== undefined
    ? [{ iconPath, metricValue: shown.value, metricUnit: shown.unit, marginLeft, metricLabel: label }]
    : [];

function golfFigures(
  { aggregates = {}, course_par }: ActivityRecord,
  found: Found,
  duration?: FormattedValue,
) {
  const { round_putts, round_strokes, green_in_regulation } = aggregates;
  const { golf_score, golf_par, golf_longest_shot_distance, golf_gir, active_time_total } = found;
  // Compares with null, so 0 counts as recorded: 0 putts with 40 strokes still shows the score.
  const isPlayed = round_putts != null && round_strokes != null;
  // A missing `course_par` becomes NaN, which is not above 0, so par is left out just as for a par
  // of 0.
  return [
    ...figure(sharePictures.ic_score_white, 16, golf_score?.label, isPlayed && golf_score),
    ...figure(sharePictures.ic_par_white, 10, golf_par?.label, Number(course_par) > 0 && golf_par),
    ...figure(
      sharePictures.ic_Tee_white,
      6,
      golf_longest_shot_distance?.label,
      Boolean(golf_longest_shot_distance?.rawValue) && golf_longest_shot_distance,
    ),
    ...figure(sharePictures.ic_GIR_white, 6, golf_gir?.label, green_in_regulation != null && golf_gir),
    ...figure(sharePictures.ic_share_metric_duration, 0, active_time_total?.label, duration),
  ];
}

function sportFigures(app: AppImpl, activity: ActivityRecord, found: Found, duration?: FormattedValue) {
  const { distance_total, heartrate_avg, metabolic_energy_total } = activity.aggregates ?? {};
  const { unitOfLength, unitOfEnergy } = app.getUserPreferences();
  const strings = app.strings();
  const sport =
    findActivityFeature(app, activity.activity_type_id_hx)?.getAssets().whiteIcon ??
    sharePictures.ic_share_metric_distance;
  // Built before the list, because whether it is empty decides the icon of the duration. A total
  // of 0 is left out, and a length preference other than "km" is labelled as miles.
  const distance = figure(
    sport,
    16,
    found.distance_total?.label,
    Boolean(distance_total) &&
      found.distance_total && {
        value: found.distance_total.value,
        unit: unitOfLength === "km" ? strings.unit_km : strings.unit_miles,
      },
  );
  // The icon of the sport goes to the first figure. With a distance, the duration gets its own
  // icon; without one, the duration moves to the front and takes the sport's.
  return [
    ...distance,
    ...figure(
      distance.length > 0 ? sharePictures.ic_share_metric_duration : sport,
      10,
      found.active_time_total?.label,
      duration,
    ),
    ...figure(
      sharePictures.ic_share_metric_heartrate,
      6,
      found.heartrate_avg?.label,
      Boolean(heartrate_avg) && found.heartrate_avg && { ...found.heartrate_avg, unit: strings.unit_bpm },
    ),
    ...figure(
      sharePictures.ic_share_metric_calories,
      0,
      found.metabolic_energy_total?.label,
      Boolean(metabolic_energy_total) && {
        value: app
          .getLocalizer()
          .formatNumber(Units.convertEnergy(metabolic_energy_total!, "J", unitOfEnergy), {
            maximumFractionDigits: 0,
          }),
        unit: unitOfEnergy,
      },
    ),
  ];
}

/** The most important first. The panel shows only as many as have room. */
export function getShareMetrics(
  app: AppImpl,
  activity: ActivityRecord,
  details: ActivityDetails | null,
): ShareMetric[] {
  const metrics = app.getMetrics();
  // `fromEntries` keeps the last entry of a repeated key. Reversing first makes the earliest entry
  // of a type win: of A1, B, A2 the result keeps A1 and B.
  const found: Found = Object.fromEntries(
    metrics
      .availableSummaryMetrics(activity, details, false)
      .toReversed()
      .map((entry) => [entry.type, entry]),
  );
  // The value is read separately, but its label comes from `active_time_total` in `found`. Without
  // that entry no duration is shown.
  const duration = metrics.getPreferredValueOfMetric("duration", activity);
  return isGolf(activity)
    ? golfFigures(activity, found, duration)
    : sportFigures(app, activity, found, duration);
}
