/*
 * Turns an activity's recorded series into graphs ready to draw. The series are first adjusted for
 * timer stops, then each one with samples goes to a draw function that adds its label, average,
 * range and formatter. The last step gives all drawings the shared processor and the picker, and
 * swaps their pictures for icons. The order of the pushes is the order of the graphs: heights,
 * pace, speed, heart rate, cadence.
 */
import { activityTypeOf, showsPace, showsSpeed } from "@framework/Activities/activityTypes";
import type { AppImpl } from "@framework/Application/AppImpl";
import { Units } from "@framework/Localization/Units";
import type { ActivityDetails, RoutePoint, TimeSeries } from "@framework/Records/ActivityDetails";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import type { ActivityWorkout } from "@framework/Records/ActivityWorkout";
import { type MetricIcons, metricPictures } from "../Pictures/pictures";
import { WHOLE } from "../Quantities/digits";
import { UNKNOWN_2DIGITS, UNKNOWN_3DIGITS, UNKNOWN_FLOAT } from "../Quantities/unknownValues";
import { formatHeight, userUnits } from "../Quantities/userUnits";
import { copyAdjustAndFilterTimeSeries, copyAndAdjustTimeSeries } from "../Series/pauseAdjustment";
import { elevationSamples, greatestElevation, measuredSamples, timedSamples } from "../Series/samples";
import { TimerStopAdjuster } from "../Series/TimerStopAdjuster";
import { preferredAverage } from "../Summary/preferredAverage";
import { downsampleRange } from "./downsampleData";
import type { GraphMetric } from "./GraphMetric";
import { getMaxValues } from "./getMaxValues";
import { zoneScaleOrDefault } from "./heartRateZones";
import { newProcessor } from "./newProcessor";
import { elevationRange, frequencyRange, paceRange, speedRange } from "./ranges";

/**
 * What the draw functions supply. `pictures` and `placeholder` serve only to build the icons and
 * the picker, and do not reach the finished GraphMetric.
 */
type Drawing = Omit<
  GraphMetric,
  "colorType" | "processor" | "downsampleRange" | "getPickerValues" | "icon" | "iconLight"
> &
  Partial<Pick<GraphMetric, "colorType">> & { pictures: MetricIcons; placeholder: string };

function drawHeights(
  position: TimeSeries<RoutePoint>,
  adjuster: TimerStopAdjuster,
  { activity_type_id_hx, aggregates }: ActivityRecord,
  app: AppImpl,
) {
  // The elevation, ascent and descent graphs share this one array, so changing it for one would
  // change all three.
  const data = copyAndAdjustTimeSeries(elevationSamples(position), adjuster);
  const strings = app.strings();
  const draw = (
    graphType: GraphMetric["graphType"],
    type: "elevation" | "ascent" | "descent",
    label: string,
    metres: number | null | undefined,
  ): Drawing => ({
    graphType,
    type,
    label,
    unit: Units.toStringShort(strings, userUnits(app.getUserPreferences()).height),
    value: metres == null ? UNKNOWN_3DIGITS : formatHeight(app, metres),
    placeholder: UNKNOWN_3DIGITS,
    data,
    average: null,
    rangeCalculator: elevationRange(app),
    formatter: (y) => formatHeight(app, y),
    pictures: metricPictures[type],
  });
  const elevation = draw("solid", "elevation", strings.metric_elevation, greatestElevation(position));
  const { slopes } = activityTypeOf(activity_type_id_hx);
  // Sports without slopes get the elevation graph alone; for the others, `slopes` holds the label
  // keys for ascent and descent, in that order.
  if (!slopes) return [elevation];
  return [
    elevation,
    draw("ascents", "ascent", strings[slopes[0]], aggregates?.climb_total),
    draw("descents", "descent", strings[slopes[1]], aggregates?.descent_total),
  ];
}

/**
 * The series and `average` are speeds, while the texts are paces. An average pace of 0.4 s/m gives
 * an average of 2.5 m/s and reads 06:40 per kilometre.
 */
function drawPace(data: TimeSeries, activity: ActivityRecord, app: AppImpl, floor?: number): Drawing {
  const { metric, rawValue, value, unit } = preferredAverage(["moving-pace", "pace"], activity, app);
  return {
    graphType: "line",
    type: "pace",
    label: app.strings().metric_pace,
    unit,
    value,
    placeholder: UNKNOWN_2DIGITS,
    data,
    average: rawValue ? 1 / rawValue : null,
    rangeCalculator: paceRange(app, floor),
    // A speed of 0 is passed on as 0, because 1 / 0 would hand Infinity to the formatter.
    formatter: (speed) => metric.formatValue(speed && 1 / speed).value,
    pictures: metricPictures.pace,
  };
}

function drawSpeed(data: TimeSeries, activity: ActivityRecord, app: AppImpl, floor?: number): Drawing {
  const { metric, rawValue, value, unit } = preferredAverage(["moving-speed", "speed"], activity, app);
  return {
    graphType: "line",
    type: "speed",
    label: app.strings().metric_speed,
    unit,
    value,
    placeholder: UNKNOWN_FLOAT,
    data,
    average: rawValue,
    rangeCalculator: speedRange(app, floor),
    formatter: (speed) => metric.formatValue(speed).value,
    pictures: metricPictures.speed,
  };
}

function drawFrequency(
  type: "heartrate" | "cadence",
  data: TimeSeries,
  { aggregates }: ActivityRecord,
  app: AppImpl,
  floor?: number,
): Drawing {
  const strings = app.strings();
  const format = (value: number) => app.getLocalizer().formatNumber(value, WHOLE);
  // Only a missing average becomes null and shows the placeholder; an average of 0 is formatted as
  // a number.
  const average = aggregates?.[`${type}_avg`] ?? null;
  return {
    graphType: "line",
    type,
    label: strings[`metric_${type}`],
    unit: type === "heartrate" ? strings.unit_bpm : strings.unit_rpm,
    value: average === null ? UNKNOWN_3DIGITS : format(average),
    placeholder: UNKNOWN_3DIGITS,
    data,
    average,
    rangeCalculator: frequencyRange(app, floor),
    formatter: format,
    pictures: metricPictures[type],
    ...(type === "heartrate" && {
      colorType: "heat",
      colorScale: zoneScaleOrDefault(app.getMetrics().getHeartRateZoneScale()),
    }),
  };
}

const hasSamples = (series: TimeSeries | undefined): series is TimeSeries => !!series?.length;

/** One graph for each series that can be drawn. */
export function availableGraphMetrics(
  activity: ActivityRecord,
  { time_series }: ActivityDetails,
  app: AppImpl,
  workout?: ActivityWorkout | null,
): GraphMetric[] {
  // Details without time series give no graphs, not an error.
  if (!time_series) return [];
  const sport = activityTypeOf(activity.activity_type_id_hx);
  // The workout's highest targets go to the range calculators, so that a target above the recorded
  // values still fits into the graph. Without a workout each floor is undefined.
  const floors = workout ? getMaxValues(workout, activity.zones) : {};
  // All series go through the same adjuster, so that their times stay comparable.
  const adjuster = new TimerStopAdjuster(time_series.timer_stop);
  const heartrate = copyAndAdjustTimeSeries(measuredSamples(time_series.heartrate), adjuster);
  const cadence = copyAndAdjustTimeSeries(measuredSamples(time_series.cadence), adjuster);
  const speed = copyAdjustAndFilterTimeSeries(timedSamples(time_series.speed), adjuster);

  const drawings: Drawing[] = [];
  // This tests the positions, not their heights: a track without heights still gets an elevation
  // graph, with empty data and "---" as its value.
  if (time_series.position?.length)
    drawings.push(...drawHeights(time_series.position, adjuster, activity, app));
  // Pace and speed are not exclusive. A sport that shows both gets two graphs from the same series
  // and the same floor.
  if (hasSamples(speed) && showsPace(sport)) drawings.push(drawPace(speed, activity, app, floors.speed));
  if (hasSamples(speed) && showsSpeed(sport)) drawings.push(drawSpeed(speed, activity, app, floors.speed));
  if (hasSamples(heartrate))
    drawings.push(drawFrequency("heartrate", heartrate, activity, app, floors.heartrate));
  if (hasSamples(cadence)) drawings.push(drawFrequency("cadence", cadence, activity, app, floors.cadence));

  // One processor serves all graphs of this call, and a later call gets its own.
  const processor = newProcessor();
  // The default colour type stands before the spread, so that the "heat" of the heart rate
  // replaces it.
  return drawings.map(({ pictures, placeholder, ...drawing }) => ({
    colorType: "normal",
    ...drawing,
    processor,
    downsampleRange,
    // `lens.y` is on the scale of the data, so the pace graph's formatter turns it from a speed
    // into a pace. Without a lens the placeholder shows, not the average.
    getPickerValues: (lens) => ({
      value: lens ? drawing.formatter(lens.y) : placeholder,
      unit: drawing.unit,
      label: drawing.label,
    }),
    icon: pictures.dark,
    iconLight: pictures.white,
  }));
}
