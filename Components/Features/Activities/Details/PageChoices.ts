import type { MapType } from "@ui/ActivityFeature";
import type { GraphPair } from "./Contents/pageGraphs";
import type { PageName } from "./PageViewProps";

export const FIRST_COLUMN = 1;

/** What the user has opened, chosen or pointed at. */
export type PageChoices = {
  page: PageName;
  /** Index of the table of splits. */
  table: number;
  column: number;
  /** Index of the column whose colours the map shows. */
  splitColor: number;
  split: number | null;
  lensTime: number | null;
  /** Null for the sport's default. */
  mapType: MapType | null;
  fullScreenGraph: GraphPair | null;
  /** The hole whose shots the map shows. */
  hole: number | null;
};

export const NO_CHOICES: PageChoices = {
  page: "summary",
  table: 0,
  column: FIRST_COLUMN,
  splitColor: FIRST_COLUMN,
  split: null,
  lensTime: null,
  mapType: null,
  fullScreenGraph: null,
  hole: null,
};
