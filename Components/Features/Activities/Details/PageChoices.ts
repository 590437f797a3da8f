import type { MapType } from "@ui/ActivityFeature";
import type { MapPin } from "@ui/Controls/Maps/MapPin";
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
  /** The shots on the chosen hole. */
  markedPath: MapPin[];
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
  markedPath: [],
};
