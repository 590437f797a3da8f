import type {
  BarChartMetric,
  BoundingBox,
  GraphMetric,
  MapSplit,
  Pause,
  Picture,
  RoutePoint,
  StringTable,
  TableMetric,
  TimeSeries,
} from "@framework";
import type { ActivityAssets, MapType } from "@ui/ActivityFeature";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import type { MapPin } from "@ui/Controls/Maps/MapPin";
import type { TableContent } from "@ui/Controls/Tables/KinetraTable";
import type { TypeState } from "@ui/Home/Activities/Filter/KinetraActivitiesFilterView";
import type { LineMetric } from "../Common/Line/ActivityLineView";
import type { ScorecardHole } from "../Golf/Round/ScorecardHole";
import type { UpdateShots } from "../Golf/Scorecard/Shots/useShotPicker";
import type { WorkoutProps } from "../Workouts/WorkoutPage";
import type { SummaryFooter } from "./Contents/pageFooters";
import type { GraphPair } from "./Contents/pageGraphs";
import type { OverlayGraphs, SplitBounds } from "./Contents/pageSplits";
import type { SummaryValue } from "./Contents/summaryValues";
import type { PageMenuEntry } from "./Menu/pageMenu";

export type PageName = "summary" | "stats" | "splits" | "workout" | "golfStats" | "score";
export type FullScreenMode = "map" | "graph" | null;

export type SummaryProps = {
  summaryTitle: string;
  summarySubtitle: string;
  summaryIcon: Picture;
  summaryMetrics: SummaryValue[];
  summaryFooterDetails: SummaryFooter[];
  /** The points that the activity earned. */
  heroActivityMetric: SummaryValue | null;
  isVantaroEnabled: boolean;
  hasWorkout?: boolean;
  /** Of a trail, which a watch can offer. */
  watchSwitch?: { title: string; subtitle: string; isOn: boolean; isBusy: boolean; onToggled(): void };
  /** Without it the name stays as it is. */
  onRenameActivity?(name: string): Promise<unknown>;
  editFailed?: string;
  /** Of a round on a course that was played before. */
  ultimateRoundTitle?: string;
  ultimateRoundSubtitle?: string;
  ultimateRoundMetrics?: LineMetric[];
  ultimateRoundThisRoundTitle?: string;
  ultimateRoundThisRoundMetrics?: LineMetric[];
  ultimateRoundAssets?: ActivityAssets;
  onShowUltimateRound?(): void;
  /** On the ultimate round's own page only. */
  ultimateRoundDescription?: string | null;
};

export type BackdropProps = {
  heroMode: "map" | "graph" | "empty";
  heroGraphMetrics?: GraphPair | null;
  fullScreenMode: FullScreenMode;
  fullscreenGraphMetrics?: GraphPair | null;
  fullscreenAvailableGraphMetrics?: GraphMetric[];
  fullscreenAutoPauseSegments?: Pause[];
  isLoadingTimeSeries?: boolean;
  mapBoundingBox?: BoundingBox;
  /** A second each. */
  mapPath?: TimeSeries<RoutePoint>;
  mapMarkedPath?: MapPin[];
  mapPins?: MapPin[];
  mapPositionMarkerX?: number | null;
  mapPositionMarkerIcon?: Picture;
  mapType: MapType;
  mapSource: string;
  splitRanges?: MapSplit[];
  numberedSplits?: boolean;
  splitColorIndex?: number;
  selectedSplit?: number | null;
  onSelectSplit?(split?: number): void;
  overlayGraphMetrics?: OverlayGraphs;
  overlayGraphHighlight?: SplitBounds | null;
  onOverlayGraphLensValueChanged?(time: number | null): void;
  onGraphPress(metrics: GraphPair): void;
};

export type DetailsProps = {
  /** It is not known yet what there is to show. */
  isLoading: boolean;
  syncErrorMessage: string | null;
};

export type StatsProps = {
  graphMetrics: GraphPair[];
  barChartMetrics: BarChartMetric[];
  autoPauseSegments?: Pause[];
  onGraphPress(metrics: GraphPair): void;
};

export type SplitsProps = {
  tableMetrics: TableMetric[];
  /** Its place among them. */
  selectedTable: number;
  onTableSelected(table: number): void;
  defaultSelectedColumn?: number;
  onColumnSelected?(column: number): void;
  onRowPressed?(row: number): void;
};

export type GolfProps = {
  golfScorecardDataSource: ScorecardHole[];
  isStableford: boolean;
  onUpdateShotsDone?: UpdateShots;
  onChangeActiveHole(holeNumber: number): void;
  onOpenRound?(roundId: number): void;
  shotPattern?: PresenterAndView;
  summaryTableMetrics?: TableContent[];
};

/** Everything that the page of an activity draws. */
export type PageViewProps = {
  strings: StringTable;
  summary: SummaryProps;
  backdrop: BackdropProps;
  details?: DetailsProps;
  stats?: StatsProps;
  splits?: SplitsProps;
  /** Of an activity that followed one. */
  workout?: WorkoutProps;
  /** Of a round with a scorecard. */
  golf?: GolfProps;
  orderedPages: PageName[];
  selectedFocus: PageName;
  onFocusChanged(page: PageName): void;
  typeStates: TypeState[];
  getAssetsFromType(activityType: number): ActivityAssets | undefined;
  activitySelectorTitle?: string;
  /** Without it the sport stays as it is. */
  onTypeSelected?(activityType: number): Promise<unknown>;
  activityPlaceholder?: Picture;
  /** A round of the first golf watch, which knew no courses. */
  isActivityComingFromFairlo1: boolean;
  onBack(): void;
  onMapPress(): void;
  onCloseFullScreen(): void;
  contextMenuItems: PageMenuEntry[];
  onContextMenuItemSelected(index: number): void;
};
