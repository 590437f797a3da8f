import type { MapType } from "@ui/ActivityFeature";
import type { GraphPair } from "./Contents/pageGraphs";
import type { PageName } from "./PageViewProps";

export const FIRST_COLUMN = 1;

/** What the user has opened, chosen or pointed at on an activity's page. */
export type PageChoices = {
  page: PageName;
  /** Among the tables of splits. */
  table: number;
  column: number;
  /** The column whose colours the map takes. */
  splitColor: number;
  split: number | null;
  lensTime: number | null;
  /** Null for the sport's own. */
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
