/*
 * Defines the metrics of a round of golf. None has a single stored total to name, so each computes
 * its value from the record, mostly by way of strokesOf. The subclasses write their own text and
 * unit, and show dashes for a missing value.
 */
import { formatPercentage } from "@framework/Localization/numbers";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import { metricPictures } from "../Pictures/pictures";
import { BaseMetric, type FormattedValue, type MetricValue, metricOf } from "./BaseMetric";
import { ONE_DIGIT } from "./digits";
import { UNKNOWN_2DIGITS } from "./unknownValues";

/**
 * As aggregateValue is null here, a spec that spreads this must bring its own computeValue.
 */
const PLAIN_NUMBER = { baseUnit: "", unitType: "number", aggregateValue: null } as const;

class ScoreAgainstPar extends BaseMetric {
  override formatValue(value: MetricValue): FormattedValue {
    // A negative number brings its own sign, and level par reads "0". Null would become the text
    // "null", which the isFinite check below replaces with dashes.
    const text = `${Number(value) > 0 ? "+" : ""}${value}`;
    return {
      value: Number.isFinite(value) ? text : UNKNOWN_2DIGITS,
      unit: this.getApp().strings().metric_par,
    };
  }
}

class Score extends BaseMetric {
  override formatValue(value: MetricValue): FormattedValue {
    return {
      value: Number.isFinite(value) ? String(value) : UNKNOWN_2DIGITS,
      unit: this.getApp().strings().metric_score,
    };
  }
}

/**
 * Holds a fraction from 0 to 1 and writes it as a percentage: 0.3333 reads 33.33%.
 */
class GreensInRegulation extends BaseMetric {
  override formatValue(fraction: MetricValue): FormattedValue {
    const { unit_gir: unit } = this.getApp().strings();
    const value =
      fraction == null ? UNKNOWN_2DIGITS : formatPercentage(100 * fraction, { maximumFractionDigits: 2 });
    return { value, unit };
  }

  /**
   * Ignores the data, so the axis runs from 0% to 100% even for values between 0.2 and 0.4.
   */
  override niceRange() {
    return { rangeMin: 0, rangeMax: 1 };
  }
}

/**
 * Putts are counted apart from the other strokes, so 40 and 30 make 70. If either is missing the
 * result is null, but 0 putts is a valid count.
 */
function strokesOf({ aggregates }: ActivityRecord) {
  const { round_strokes, round_putts } = aggregates ?? {};
  return round_strokes == null || round_putts == null ? null : round_strokes + round_putts;
}

/**
 * The par arrives as text: 70 strokes on a par of "72" give -2. Without strokes or a readable par
 * the result is 0, the same as a level round.
 */
function strokesAbovePar(record: ActivityRecord) {
  const strokes = strokesOf(record);
  const par = Number.parseInt(record.course_par ?? "", 10);
  return strokes === null || Number.isNaN(par) ? 0 : strokes - par;
}

export const newParMetric = metricOf(ScoreAgainstPar, {
  ...PLAIN_NUMBER,
  type: "golf_par",
  computeValue: strokesAbovePar,
  nameId: "metric_par",
  icon: metricPictures.par,
});

export const newScoreMetric = metricOf(Score, {
  ...PLAIN_NUMBER,
  type: "golf_score",
  computeValue: (record) => strokesOf(record) ?? 0,
  nameId: "metric_score",
  icon: metricPictures.score,
});

export const newGreensInRegulationMetric = metricOf(GreensInRegulation, {
  ...PLAIN_NUMBER,
  type: "golf_gir",
  computeValue: ({ aggregates }) => aggregates?.green_in_regulation ?? 0,
  nameId: "metric_gir",
  icon: metricPictures.greensInRegulation,
});

/** Has no value for an activity record: it needs the holes from the details. */
export const newPuttsPerHoleMetric = metricOf(BaseMetric, {
  ...PLAIN_NUMBER,
  type: "golf_putts_per_hole",
  computeValue: () => 0,
  icon: metricPictures.putts,
  displayUnit: () => "putts_per_hole",
  digits: ONE_DIGIT,
});

export const newPuttsPerRoundMetric = metricOf(BaseMetric, {
  ...PLAIN_NUMBER,
  type: "golf_putts_per_round",
  computeValue: ({ aggregates }) => aggregates?.round_putts ?? 0,
  icon: metricPictures.putts,
  displayUnit: () => "putts_per_round",
  digits: ONE_DIGIT,
});
