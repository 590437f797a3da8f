import type { AppImpl } from "@framework/Application/AppImpl";
import type { Picture } from "@framework/Pictures/icon";
import type { RoutePoint, TimeSeries } from "@framework/Records/ActivityDetails";
import { rowBadges } from "../Pictures/pictures";

type TableType = "splits" | "laps" | "intervals" | "runs";
/** A column that a sport adds to its tables. */
export type SplitMetric =
  | "duration"
  | "speed"
  | "pace"
  | "ascent"
  | "climb"
  | "heartrate"
  | "stride"
  | "ski-descent"
  | "trail_distance"
  | "position-array";
export type SplitColorType =
  "none" | "progress" | "heartrate" | "heat" | "finish" | "personal_best" | "snowsport_lift";
export type SplitColor = { color_type: SplitColorType; percentage: number };
export type SplitHeader = { type: string; label: string; color_type: SplitColorType };

type SplitContent =
  | { type: "value"; raw: number; formatted: string }
  | { type: "value_with_description"; raw: string; formatted: string; description: string }
  | { type: "position-array"; positions: TimeSeries<RoutePoint> };

export type SplitCell = {
  data: SplitContent;
  /** Length of the bar, from 0 to 100. */
  percentage: number;
  icon?: Picture;
  color_type?: SplitColorType;
  color?: SplitColor;
};

/** Times are in seconds and do not count manual pauses; moving times do not count automatic ones either. */
export type SplitRow = {
  startTime: number;
  endTime: number;
  movingStartTime: number;
  movingEndTime: number;
  startDistance: number | null;
  endDistance: number | null;
  startPosition: RoutePoint | null;
  endPosition: RoutePoint | null;
  /** One cell for each header. The first one is the row's label. */
  data: SplitCell[];
};

export type TableMetric = {
  type: TableType;
  hideHeader?: boolean;
  headers: SplitHeader[];
  rows: SplitRow[];
  averages: SplitCell[];
  /** 2.5 if the last split is half as long as the others. */
  numberOfRows: number;
};

/** Marks a special row, such as the best one, in its label cell. */
export type SplitMark = Required<Pick<SplitCell, "icon" | "color_type">>;

export const splitMarks = {
  finish: { icon: rowBadges.finish, color_type: "finish" },
  best: { icon: rowBadges.personalBest, color_type: "personal_best" },
} satisfies Record<string, SplitMark>;

export const valueCell = (raw: number, formatted: string, percentage = 0): SplitCell => ({
  data: { type: "value", raw, formatted },
  percentage,
});

export const averagesWithLabel = (app: AppImpl) => [valueCell(0, app.strings().graph_avg_short)];
