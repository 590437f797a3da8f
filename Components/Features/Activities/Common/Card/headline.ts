/*
 * Picks the two figures that sum up an activity. Golf shows par and score; otherwise the
 * candidates are tried in a fixed order, and the first that isNothing does not reject becomes the
 * primary figure, with the duration as the secondary one.
 */
import {
  type ActivityRecord,
  type AppImpl,
  type FormattedValue,
  type SummaryMetricEntry,
  type SummaryType,
  Units,
  type UserPreferences,
} from "@framework";

type Headline = { primary?: FormattedValue; secondary?: FormattedValue };

/**
 * Keeps trailing zeros: 800 metres become 0.80 km.
 */
const TWO_DIGITS = { minimumFractionDigits: 2, maximumFractionDigits: 2 };

/** True below 1 as well: for such a short distance, duration or speed are the better figures. */
const isNothing = (value: FormattedValue | undefined) => !value || Number.parseInt(value.value, 10) === 0;

function routeLength(app: AppImpl, { bounding_box, aggregates }: ActivityRecord, unit: "km" | "mi") {
  const metres = aggregates?.distance_total;
  // Without a box, or with a distance of zero, there is no length and the average speed becomes
  // the first candidate.
  if (!bounding_box || !metres) return;
  const length = Units.convertLength(metres, "m", unit);
  return {
    value: app.getLocalizer().formatNumber(length, TWO_DIGITS),
    unit: Units.toStringShort(app.strings(), unit),
  };
}

function golfHeadline(app: AppImpl, find: (type: SummaryType) => SummaryMetricEntry | undefined): Headline {
  // The labels take the place of the unit. These figures do not pass through isNothing, so a zero
  // is kept.
  const { metric_par, metric_score } = app.strings();
  const [par, score] = [find("golf_par"), find("golf_score")];
  return {
    primary: par && { value: par.value, unit: metric_par },
    secondary: score && { value: score.value, unit: metric_score },
  };
}

/** The two main figures of an activity. */
export function getHeadline(
  app: AppImpl,
  activity: ActivityRecord,
  entries: SummaryMetricEntry[],
  { unitOfLength }: UserPreferences,
  isGolf: boolean,
): Headline {
  const find = (wanted: SummaryType) => entries.find(({ type }) => type === wanted);
  if (isGolf) return golfHeadline(app, find);
  const length = routeLength(app, activity, unitOfLength);
  const found: (FormattedValue | undefined)[] = [
    length ?? find("speed_avg"),
    find("heartrate_avg"),
    find("metabolic_energy_total"),
  ];
  // A length of 0.80 is passed over because its whole part is 0, and a heart rate of 150 wins. If
  // no candidate is left, the short length is used after all; without one, primary stays
  // undefined.
  return {
    primary: found.find((value) => !isNothing(value)) ?? length,
    secondary: app.getMetrics().getPreferredValueOfMetric("duration", activity),
  };
}
