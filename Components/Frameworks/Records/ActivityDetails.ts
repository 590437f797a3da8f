import type { GeoPoint } from "./BoundingBox";

/** A value at a time, in seconds from the activity's start. */
export type Sample<T = number> = [seconds: number, value: T];
export type TimeSeries<T = number> = Sample<T>[];

export type RoutePoint = GeoPoint & { elevation?: number };
export type WorkoutMarker = { type: "SEGMENT_START" | "SEGMENT_END"; segment_id: number };
export type SnowsportRun = { offset: number; end_offset: number; descent?: number };
/** Start and duration of a pause, in seconds. */
export type Pause = [start: number, duration: number];

export type NumericSeries =
  "heartrate" | "speed" | "cadence" | "distance" | "trail_distance" | "steps" | "climb" | "descent";

export type ActivityTimeSeries = Partial<Record<NumericSeries, TimeSeries>> & {
  position?: TimeSeries<RoutePoint>;
  markers?: TimeSeries<WorkoutMarker>;
  timer_stop?: Pause[];
  auto_pause?: Pause[];
  lap_markers?: TimeSeries<unknown>;
  snowsport_runs?: SnowsportRun[];
};

export type Swing = {
  shot_type?: string;
  /** Null or absent if it was not measured. */
  shot_distance_metres?: number | null;
  swing_centreline_position?: "left" | "mid" | "right" | "unknown";
  pos?: GeoPoint;
  centre_line?: GeoPoint;
};

export type GolfHole = {
  id: number;
  par: number;
  strokes: number;
  putts: number;
  gir?: boolean;
  adjusted_par?: number;
  stableford_points?: number;
  pin?: GeoPoint;
  swings?: Swing[];
};

export type ActivityDetails = {
  id?: number;
  links: { self: string };
  extended?: {
    activity?: { lap_times?: number[] };
    settings?: { laps?: unknown; training?: { goal?: { metric?: string } } };
  };
  start_locale_timezone?: string;
  start_datetime_user?: string;
  round_id?: number;
  location?: unknown;
  time_series?: ActivityTimeSeries;
  hole?: GolfHole[];
  /** For a tracked day: the night before it. `start` and `end` are the user's clock times; `asleep` is in seconds. */
  sleep_detail?: { start: string; end: string; asleep: number };
  /** For a tracked day: how its totals grew. Each sample adds to the total at the beginning of an hour. */
  tracking_detail?: Partial<Record<"steps" | "distance" | "active_time" | "metabolic_energy", TimeSeries>>;
  heartrate_detail?: { heartrate?: TimeSeries };
};
