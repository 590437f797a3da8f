/*
 * Prepares a line for one tracked value, with its figure, unit, title and day. The value comes
 * from the details if they hold one and otherwise from the series; its metric then supplies the
 * icon and the format. Sleep is worded apart from the rest, with the night as title and the hours
 * as subtitle. Relative dates go through the session of the base class, which refreshes the line
 * when they change.
 */
import {
  type AppImpl,
  type BaseMetric,
  type Dayjs,
  dayjs,
  getMetricTypeForTrackingType,
  type Picture,
  type StringTable,
  substituteValues,
  type TrackedValue,
  type TrackingSeries,
} from "@framework";
import { LinePresenter } from "./LinePresenter";
import type { LineTheme } from "./TrackedLine";

type Parts = {
  app: AppImpl;
  tracking: TrackingSeries;
  /** A single value of the day, such as one night. */
  detailedData?: TrackedValue | { time: Dayjs };
  highlighted?: boolean;
  theme?: LineTheme;
};

export type TrackingProgressValueLineProps = {
  value?: string;
  unit?: string;
  title?: string;
  subtitle?: string;
  icon?: Picture;
  highlighted: boolean;
  theme: LineTheme;
};

/**
 * Types not listed here take the name of their metric as title.
 */
const TITLES: Partial<Record<string, keyof StringTable>> = {
  energy_sum: "progress_metric__daily_energy",
  steps_sum: "progress_metric__daily_steps",
  distance_sum: "progress_metric__daily_distance",
  active_time_sum: "progress_metric__daily_active_time",
  vo2_max: "progress_metric_vo2_max",
  resting_heartrate: "progress_metric_resting_heart_rate",
};

const ON_A_DAY = { showLastWeek: false, showTimeNextToDate: false };
const ON_A_NIGHT = { ...ON_A_DAY, night: true, granularity: "day" } as const;

export class TrackingProgressValueLinePresenter extends LinePresenter<TrackingProgressValueLineProps> {
  static override readonly missingApp = "TrackingProgressValueLinePresenter: app parameter is required";
  private readonly parts: Parts;

  constructor(parts: Parts) {
    super(parts);
    if (!parts.tracking)
      throw new Error("TrackingProgressValueLinePresenter: measurement parameter is required");
    this.parts = parts;
  }

  presentedData(): TrackingProgressValueLineProps {
    const { tracking, detailedData, highlighted = false, theme = "dark" } = this.parts;
    // Details can consist of a time alone; then the first value of the series is shown.
    const shown = detailedData && "value" in detailedData ? detailedData : tracking.values[0];
    const metric = this.app.getMetrics().getMetricForType(getMetricTypeForTrackingType(tracking.type));
    // With an unknown metric or an empty series only the look remains, and the view gets no texts
    // or icon.
    if (!metric || !shown) return { highlighted, theme };
    return {
      highlighted,
      theme,
      icon: metric.getIcon({ theme: highlighted ? "dark" : "light" }),
      ...this.figure(metric, shown.value),
      ...this.textsOf(metric, shown),
    };
  }

  /**
   * Active time is formatted as a duration, which replaces only the value; the unit stays the one
   * from the metric.
   */
  private figure(metric: BaseMetric, value: number) {
    const formatted = metric.formatValue(value);
    if (this.parts.tracking.type !== "active_time_sum") return formatted;
    return { ...formatted, value: this.app.getLocalizer().formatDuration(value).value };
  }

  /**
   * Sleep shows its hours only when details were passed, even if these hold no value themselves;
   * otherwise the subtitle is a single space. Other types have the day as subtitle, or today if
   * the value has no time.
   */
  private textsOf(metric: BaseMetric, shown: TrackedValue) {
    const { app, session, parts } = this;
    const { type } = parts.tracking;
    if (type === "sleep")
      return {
        title: session.getRelativeTimeSubscribeIfSooner(shown.time, ON_A_NIGHT),
        subtitle: parts.detailedData ? this.spanOf(shown) : " ",
      };
    const key = TITLES[type];
    return {
      title: key ? app.strings()[key] : metric.getName(),
      subtitle: session.getRelativeTimeSubscribeIfSooner(shown.time ?? dayjs(), ON_A_DAY),
    };
  }

  /** The time from falling asleep to waking up. */
  private spanOf({ time, value }: TrackedValue) {
    const localizer = this.app.getLocalizer();
    // The value is the length of the sleep in seconds: 27000 from 23:00 on ends at 06:30.
    const [start, end] = [time, time.add(value, "second")].map((one) => localizer.formatTime(one));
    return substituteValues(this.app.strings().metric_time_pair, start, end);
  }
}
