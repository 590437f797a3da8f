import {
  type ActivityDetails,
  type ActivityRecord,
  ActivityTypeConsts,
  type AppImpl,
  type BoundingBox,
  type Picture,
  type TableMetric,
} from "@framework";
import { type ActivityFeature, findActivityFeature, type MapType } from "@ui/ActivityFeature";
import type { Presenter, ViewBinding } from "@ui/Binding/Presenter";
import type { MapPin } from "@ui/Controls/Maps/MapPin";
import { getUi } from "@ui/getUi";
import { type MapState, RouteMapAccess } from "../Common/RouteMap/RouteMapAccess";
import { isStableford } from "../Golf/Round/ScorecardHole";
import { getUltimateRoundFooter } from "../Golf/UltimateRound/getUltimateRoundFooter";
import { type PageContent, PageContents } from "./Contents/PageContents";
import { getPageFooters, type SummaryFooter } from "./Contents/pageFooters";
import { type GraphPair, getSecondaryGraph, getStatsPairs, type PageGraphs } from "./Contents/pageGraphs";
import { getPageNames } from "./Contents/pageNames";
import {
  followLens,
  getOverlayGraphs,
  getRowIndex,
  getSplitBounds,
  getSplitIndex,
} from "./Contents/pageSplits";
import { remember } from "./Contents/remember";
import { FullScreen } from "./FullScreen";
import { changeShots } from "./Menu/changeShots";
import { getPageMenu } from "./Menu/pageMenu";
import type { BackdropProps, PageName, PageViewProps } from "./PageViewProps";
import { detailsPictures } from "./Pictures/detailsPictures";
import { StoredActivity } from "./StoredActivity";

export type PagePresenterParts = {
  app: AppImpl;
  activityRecord: ActivityRecord;
  /** For an activity without a name of its own. */
  title: string;
  iconAsset: Picture;
};

const FIRST_COLUMN = 1;
const NO_FOOTERS: SummaryFooter[] = [];

/** The page of one activity. */
export class PagePresenter implements Presenter<PageViewProps> {
  private readonly app: AppImpl;
  private readonly stored: StoredActivity;
  private readonly mapAccess: RouteMapAccess;
  private readonly contents: PageContents;
  private readonly relativeTime;
  private readonly fullScreen = new FullScreen();
  private view: ViewBinding<PageViewProps> | null = null;
  private isDue = false;

  private page: PageName = "summary";
  private mapType: MapType | null = null;
  private column = FIRST_COLUMN;
  private splitColor = FIRST_COLUMN;
  private split: number | null = null;
  private lensTime: number | null = null;
  private fullScreenGraph: GraphPair | null = null;
  private markedPath: MapPin[] = [];

  constructor(private readonly parts: PagePresenterParts) {
    const { app, activityRecord } = parts;
    if (!app) throw new Error("PagePresenter: app parameter is required");
    if (!activityRecord) throw new Error("PagePresenter: activityRecord parameter is required");
    this.app = app;
    this.stored = new StoredActivity(app, activityRecord, this.present);
    this.mapAccess = new RouteMapAccess(app, activityRecord.bounding_box, this.present);
    this.contents = new PageContents(app);
    this.relativeTime = app.getRelativeTime().session();
  }

  presentedData(): PageViewProps {
    const { stored, mapAccess, handlers } = this;
    const { activity, areDetailsLoading } = stored;
    const strings = this.app.strings();
    const feature = this.getFeature();
    const content = this.getContent();
    const stats = this.getStats(content.graphs, activity, stored.workout, mapAccess.state === "ready");
    const hasStats = stats.list.length > 0 || content.graphs.bars.length > 0;
    return {
      ...handlers,
      strings,
      summary: this.getSummaryProps(content, feature),
      backdrop: this.getBackdropProps(content, stats.hero, feature),
      stats: {
        graphMetrics: areDetailsLoading ? null : stats.list,
        barChartMetrics: areDetailsLoading ? null : content.graphs.bars,
        autoPauseSegments: content.autoPauses,
        onGraphPress: handlers.onGraphPress,
        syncErrorMessage:
          stored.details || areDetailsLoading ? null : strings.app_feedback_page__send_feedback_fail,
      },
      splits: {
        tableMetrics: content.tables,
        defaultSelectedColumn: this.column,
        onColumnSelected: handlers.onSplitsMetricSelected,
        onRowPressed: handlers.onSelectSplitRow,
      },
      golf: content.scorecard && {
        golfScorecardDataSource: content.scorecard,
        isStableford: isStableford(activity),
        shotPattern: content.shotPattern,
        summaryTableMetrics: content.golfTables,
        onUpdateShotsDone: handlers.onUpdateShotsDone,
        onChangeActiveHole: handlers.onChangeActiveHole,
      },
      isActivityComingFromFairlo1: feature?.isActivityComingFromFairlo1?.(activity) ?? false,
      activityPlaceholder: feature?.getAssets().placeholder,
      activitySelectorTitle: strings.select_sport,
      orderedPages: getPageNames(content, Boolean(stored.details), hasStats),
      selectedFocus: this.page,
      typeStates: this.getTypeStates(activity.activity_type_id_hx),
      contextMenuItems: this.getMenu(activity, this.getMapType(feature), mapAccess.state),
    };
  }

  viewWillUpdate(view: ViewBinding<PageViewProps>) {
    this.view = view;
    this.relativeTime.observe(this.present);
    this.stored.open();
    this.trackPage("summary");
  }

  viewWillNotUpdate() {
    this.relativeTime.close();
    this.view = null;
    this.stored.close();
  }

  onHardwareBack() {
    if (this.fullScreen.mode) this.leaveFullScreen();
    else getUi(this.app).exitScreen();
    return true;
  }

  private getFeature() {
    return findActivityFeature(this.app, this.stored.activity.activity_type_id_hx);
  }

  private getMapType(feature: ActivityFeature | undefined): MapType {
    const types = feature?.getMapTypes() ?? ["standard"];
    return this.mapType && types.includes(this.mapType) ? this.mapType : types[0];
  }

  private getSummaryProps({ summary }: PageContent, feature: ActivityFeature | undefined) {
    const { app, stored } = this;
    const { activity, details, best, hasAutoPauses, arePointsCounted, ages, ultimateRound } = stored;
    const cohorts = stored.isCompared ? stored.cohorts : null;
    const points = arePointsCounted ? summary : null;
    const start = activity.start_datetime_user;
    return {
      summaryTitle: activity.labels?.name || this.parts.title,
      summarySubtitle: this.relativeTime.getRelativeTimeSubscribeIfSooner(start, { showLastWeek: false }),
      summaryIcon: feature?.getAssets().lightIcon ?? this.parts.iconAsset,
      summaryMetrics: summary.values,
      summaryFooterDetails: details
        ? this.getFooters(app, activity, best, cohorts, hasAutoPauses, points, ages)
        : NO_FOOTERS,
      heroActivityMetric: summary.score,
      isVantaroEnabled: arePointsCounted,
      hasWorkout: Boolean(stored.workout),
      editFailed: app.strings().edit_failed,
      onRenameActivity: this.handlers.onRenameActivity,
      ...(ultimateRound && this.getUltimateRound(app, activity, ultimateRound)),
    };
  }

  private getBackdropProps(
    content: PageContent,
    hero: GraphPair | null,
    feature: ActivityFeature | undefined,
  ): BackdropProps {
    const { stored, mapAccess, column, split, handlers } = this;
    const isOpen = Boolean(hero) || stored.areDetailsLoading || mapAccess.state === "undetermined";
    const { bounding_box } = stored.activity;
    const isPaused = content.autoPauses.some(
      ([start, duration]) => start < (this.lensTime ?? 0) && (this.lensTime ?? 0) <= start + duration,
    );
    const row = split === null ? -1 : getRowIndex(content.splits, split);
    return {
      heroMode: mapAccess.state === "ready" ? "map" : isOpen ? "graph" : "empty",
      heroGraphMetrics: hero,
      isLoadingTimeSeries: stored.areDetailsLoading,
      fullScreenMode: this.fullScreen.mode,
      fullscreenGraphMetrics: this.fullScreenGraph,
      fullscreenAvailableGraphMetrics: content.graphs.fullScreen,
      fullscreenAutoPauseSegments: content.autoPauses,
      onGraphPress: handlers.onGraphPress,
      onSelectSplit: handlers.onSelectSplit,
      onOverlayGraphLensValueChanged: handlers.onOverlayGraphLensValueChanged,
      mapBoundingBox: mapAccess.state === "ready" && bounding_box ? this.getBox(bounding_box) : undefined,
      mapPath: content.path,
      mapMarkedPath: this.markedPath,
      mapPins: this.getPins(feature, stored.details),
      mapPositionMarkerX: this.lensTime,
      mapPositionMarkerIcon: isPaused
        ? detailsPictures.ic_autopause_white
        : feature?.getAssets().mapMarkerIcon,
      mapType: this.getMapType(feature),
      mapSource: mapAccess.source,
      splitRanges: content.splits,
      numberedSplits: this.page === "splits" && !content.tables.some(({ type }) => type === "runs"),
      splitColorIndex: this.splitColor,
      selectedSplit: split,
      overlayGraphMetrics: this.getOverlay(content.graphs, content.tables, column, row),
      overlayGraphHighlight: this.getBounds(content.splits, content.path, split),
    };
  }

  private getContent() {
    return this.contents.get(this.stored, this.mapAccess, this.getFeature());
  }

  private get isGolf() {
    return this.stored.activity.activity_type_id_hx === ActivityTypeConsts.golf.activityId;
  }

  private readonly getStats = remember(getStatsPairs);
  private readonly getFooters = remember(getPageFooters);
  private readonly getBounds = remember(getSplitBounds);
  private readonly getUltimateRound = remember(getUltimateRoundFooter);
  private readonly getBox = remember((box: BoundingBox) => this.mapAccess.placeBox(box));

  private readonly getPins = remember((feature?: ActivityFeature, details?: ActivityDetails | null) =>
    feature?.getMapPins?.(details?.hole),
  );

  private readonly getOverlay = remember(
    (graphs: PageGraphs, tables: TableMetric[], column: number, row: number) =>
      getOverlayGraphs(this.app, { graphs, tables, column, row }, (primary) =>
        getSecondaryGraph(graphs, this.stored.activity, this.stored.workout, primary),
      ),
  );

  private readonly getTypeStates = remember((selected: number) =>
    this.app.getFeatures(["activity"]).flatMap((feature) => {
      const ids = (feature as ActivityFeature).getActivityIds();
      return ids.length ? { activityType: ids[0], selected: ids.includes(selected) } : [];
    }),
  );

  private readonly getMenu = remember((activity: ActivityRecord, mapType: MapType, mapState: MapState) =>
    getPageMenu({ app: this.app, activity, mapType, mapState, onToggleMap: this.toggleMap }),
  );

  /** Answers that come together are shown together. */
  protected readonly present = () => {
    if (this.isDue) return;
    this.isDue = true;
    queueMicrotask(() => {
      this.isDue = false;
      this.view?.updatePresentedData(this.presentedData());
    });
  };

  private track(category: string, action: string, label: string) {
    this.app.getAnalytics().trackEventDetails(category, action, { label, value: 0 });
  }

  private trackPage(page: PageName) {
    this.track(this.isGolf ? "GolfDetails" : "ActivityDetails", "Enter", page);
  }

  private showFullScreen(mode: "map" | "graph") {
    this.fullScreen.enter(mode);
    this.followFullScreen();
  }

  private readonly leaveFullScreen = () => {
    this.fullScreen.leave();
    this.followFullScreen();
  };

  private followFullScreen() {
    const isFull = this.fullScreen.mode !== null;
    if (!isFull) this.split = null;
    getUi(this.app).setDragBackEnabled(!isFull);
    this.present();
  }

  private readonly toggleMap = () => {
    const feature = this.getFeature();
    const types = feature?.getMapTypes() ?? [];
    this.mapType = types[(types.indexOf(this.getMapType(feature)) + 1) % types.length] ?? null;
    this.track("ActivityDetails", "ToggleMap", "Activity");
    this.present();
  };

  private selectSplit(split: number | null) {
    if (!this.stored.activity.bounding_box) return;
    this.split = split;
    if (this.fullScreen.mode === "map") this.present();
    else this.showFullScreen("map");
  }

  /** Given to the view; they stay the same, so that it draws only what has changed. */
  private readonly handlers = {
    getAssetsFromType: (type: number) => findActivityFeature(this.app, type)?.getAssets(),

    onBack: () => getUi(this.app).exitScreen(),

    onCloseFullScreen: this.leaveFullScreen,

    onContextMenuItemSelected: (index: number) => {
      const { activity } = this.stored;
      const menu = this.getMenu(activity, this.getMapType(this.getFeature()), this.mapAccess.state);
      void menu[index]?.choose();
    },

    onFocusChanged: (page: PageName) => {
      this.trackPage(page);
      this.page = page;
      if (page !== "splits") this.splitColor = FIRST_COLUMN;
      this.present();
    },

    onSplitsMetricSelected: (column: number) => {
      this.column = column;
      this.splitColor = column;
      this.present();
    },

    onMapPress: () => {
      if (this.stored.areDetailsLoading) return;
      this.track("ActivityDetails", "Enter", "Map");
      this.showFullScreen("map");
    },

    onGraphPress: (graph: GraphPair) => {
      if (this.stored.areDetailsLoading) return;
      this.fullScreenGraph = graph;
      this.track("ActivityDetails", "EnterFullScreenGraph", "ActivityStats");
      this.showFullScreen("graph");
    },

    onSelectSplit: (split?: number) => this.selectSplit(split ?? null),

    onSelectSplitRow: (row: number) => {
      this.track("ActivityDetails", "Enter", "ActivitySplit");
      this.selectSplit(getSplitIndex(this.getContent().splits, row));
    },

    onOverlayGraphLensValueChanged: (time: number | null) => {
      this.lensTime = time;
      this.split = followLens(this.getContent().splits, this.split, time);
      this.present();
    },

    onRenameActivity: (name: string) => {
      this.track("ActivityDetails", "Edit", "Title");
      return this.app.getActivityManager().renameActivity(this.stored.activity.links.self, name);
    },

    onTypeSelected: async (type: number) => {
      this.track("ActivityDetails", "Edit", "Sport");
      await this.app.getActivityManager().changeActivityType(this.stored.activity.links.self, type);
      this.mapType = null;
      this.present();
    },

    onUpdateShotsDone: (holeId: number, strokes: number, putts: number) =>
      changeShots(this.app, this.stored.isConnected(), {
        link: this.stored.activity.links.self,
        holeId,
        strokes,
        putts,
      }),

    onChangeActiveHole: (hole: number) => {
      this.markedPath = this.getFeature()?.getMapMarkedPath?.(this.stored.details?.hole, hole) ?? [];
      this.track(this.isGolf ? "GolfDetails" : "ActivityDetails", "EnterHole", "Scorecard");
      this.present();
    },
  };
}
