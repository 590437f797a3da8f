/*
 * Describes what the view of a details page is given, and holds types only, so nothing here runs.
 * `PageViewProps` joins one group for each part of the page with the callbacks that lead back to
 * the presenter. A group that is absent means that the activity has no such content, and an absent
 * edit callback means that the edit is not allowed.
 */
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

/**
 * The presenter also sends these names with its tracking events, so a renamed page is tracked
 * under another name.
 */
export type PageName = "summary" | "stats" | "splits" | "workout" | "golfStats" | "score";
/**
 * Null while nothing fills the screen.
 */
export type FullScreenMode = "map" | "graph" | null;

export type SummaryProps = {
  summaryTitle: string;
  summarySubtitle: string;
  summaryIcon: Picture;
  summaryMetrics: SummaryValue[];
  /**
   * Empty until the details have arrived.
   */
  summaryFooterDetails: SummaryFooter[];
  /** The fitness points. */
  heroActivityMetric: SummaryValue | null;
  /**
   * Follows the stored setting that decides whether points are counted.
   */
  isVantaroEnabled: boolean;
  hasWorkout?: boolean;
  /** Only for trails: puts the trail on the watch. */
  watchSwitch?: { title: string; subtitle: string; isOn: boolean; isBusy: boolean; onToggled(): void };
  /** Absent if the name cannot be changed. */
  onRenameActivity?(name: string): Promise<unknown>;
  editFailed?: string;
  /** Only for golf, if the course was played before. */
  ultimateRoundTitle?: string;
  /**
   * The presenter fills in the ultimate round fields together, and only for the user's own
   * activity.
   */
  ultimateRoundSubtitle?: string;
  ultimateRoundMetrics?: LineMetric[];
  ultimateRoundThisRoundTitle?: string;
  ultimateRoundThisRoundMetrics?: LineMetric[];
  ultimateRoundAssets?: ActivityAssets;
  onShowUltimateRound?(): void;
  /** Only on the page of an ultimate round. */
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
  /** One position for each second. */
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
  /**
   * Null if none is selected. Compare with null, as 0 is a valid index.
   */
  selectedSplit?: number | null;
  /**
   * Called without a split, it clears the selection.
   */
  onSelectSplit?(split?: number): void;
  overlayGraphMetrics?: OverlayGraphs;
  overlayGraphHighlight?: SplitBounds | null;
  /**
   * Null takes the lens away. The presenter also uses the time to work out which split is
   * selected.
   */
  onOverlayGraphLensValueChanged?(time: number | null): void;
  onGraphPress(metrics: GraphPair): void;
};

export type DetailsProps = {
  /** While it is unknown what there is to show. */
  isLoading: boolean;
  /**
   * Null while loading and as soon as there are details, so a text here means that fetching them
   * has failed.
   */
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
  /** Index of the table on screen. */
  selectedTable: number;
  onTableSelected(table: number): void;
  defaultSelectedColumn?: number;
  /**
   * The column also determines the `splitColorIndex` of the map.
   */
  onColumnSelected?(column: number): void;
  /**
   * Takes the row as shown in the table. The presenter turns it into a split index.
   */
  onRowPressed?(row: number): void;
};

export type GolfProps = {
  golfScorecardDataSource: ScorecardHole[];
  isStableford: boolean;
  /**
   * Absent on another user's round, where the strokes can only be read.
   */
  onUpdateShotsDone?: UpdateShots;
  onChangeActiveHole(holeNumber: number): void;
  onOpenRound?(roundId: number): void;
  shotPattern?: PresenterAndView;
  summaryTableMetrics?: TableContent[];
};

export type PageViewProps = {
  strings: StringTable;
  summary: SummaryProps;
  backdrop: BackdropProps;
  details?: DetailsProps;
  stats?: StatsProps;
  splits?: SplitsProps;
  /** Only if the activity followed a workout. */
  workout?: WorkoutProps;
  /** Only for a golf round with a scorecard. */
  golf?: GolfProps;
  /**
   * Only the pages this activity has content for, in the order in which they are shown.
   */
  orderedPages: PageName[];
  selectedFocus: PageName;
  onFocusChanged(page: PageName): void;
  /**
   * One entry for each sport feature that has ids, with its first id as the type.
   */
  typeStates: TypeState[];
  getAssetsFromType(activityType: number): ActivityAssets | undefined;
  activitySelectorTitle?: string;
  /** Absent if the sport cannot be changed. */
  onTypeSelected?(activityType: number): Promise<unknown>;
  activityPlaceholder?: Picture;
  /** The first golf watch recorded rounds without a course. */
  isActivityComingFromFairlo1: boolean;
  onBack(): void;
  onMapPress(): void;
  onCloseFullScreen(): void;
  contextMenuItems: PageMenuEntry[];
  /**
   * Takes a position in `contextMenuItems`, not an id.
   */
  onContextMenuItemSelected(index: number): void;
};
