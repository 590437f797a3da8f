/*
 * Builds the view data of one activity's details page and answers what the user does on it. Stored
 * data comes from a `StoredActivity`, the map from a `RouteMapAccess`, and the user's own
 * selections sit in `choices`. A change in one of them ends in `presentSoon`, which draws the page
 * again through `presentedData`. The handlers work the other way: they track the event, then alter
 * `choices` or the full screen mode, or send an edit to the activity manager. An edit's result
 * comes back through the stored activity's queries, not through the handler.
 */
import {
  type ActivityRecord,
  ActivityTypeConsts,
  type AppImpl,
  isRefusedToken,
  type Picture,
  type SocialUserRecord,
} from "@framework";
import { type ActivityFeature, findActivityFeature, type MapType } from "@ui/ActivityFeature";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { tellFailure } from "@ui/tellFailedChange";
import { type MapState, RouteMapAccess } from "../Common/RouteMap/RouteMapAccess";
import { isStableford } from "../Golf/Round/ScorecardHole";
import { getUltimateRoundFooter } from "../Golf/UltimateRound/getUltimateRoundFooter";
import { BackdropContents, getMapType } from "./Contents/BackdropContents";
import { type PageContent, PageContents } from "./Contents/PageContents";
import { getPageFooters, type SummaryFooter } from "./Contents/pageFooters";
import { type GraphPair, getStatsPairs } from "./Contents/pageGraphs";
import { getPageNames } from "./Contents/pageNames";
import { followLens, getSplitIndex } from "./Contents/pageSplits";
import { remember } from "./Contents/remember";
import { FullScreen } from "./FullScreen";
import { changeShots } from "./Menu/changeShots";
import { getPageMenu } from "./Menu/pageMenu";
import { FIRST_COLUMN, NO_CHOICES, type PageChoices } from "./PageChoices";
import type { PageName, PageViewProps } from "./PageViewProps";
import { StoredActivity } from "./StoredActivity";

export type PagePresenterParts = {
  app: AppImpl;
  /**
   * The record the page was opened with. It stays as it was, while `stored.activity` is replaced
   * after each change, so read current values from there.
   */
  activityRecord: ActivityRecord;
  /** Used if the activity has no name of its own. */
  title: string;
  /**
   * Used when the sport has no feature, or its assets have no light icon.
   */
  iconAsset: Picture;
  /** Another user whose activity this is. */
  owner?: SocialUserRecord;
};

/**
 * One shared array, so that the footers keep the same object from draw to draw until the details
 * are there.
 */
const NO_FOOTERS: SummaryFooter[] = [];
/**
 * Handlers that are undefined tell the view that it must not offer the edit.
 */
const NO_CHANGES = { onRenameActivity: undefined, onTypeSelected: undefined, onUpdateShotsDone: undefined };

export class PagePresenter extends BasePresenter<PageViewProps> {
  static override readonly missingApp = "PagePresenter: app parameter is required";
  private readonly stored: StoredActivity;
  private readonly mapAccess: RouteMapAccess;
  private readonly contents: PageContents;
  private readonly backdrop: BackdropContents;
  private readonly relativeTime;
  private readonly fullScreen = new FullScreen();
  /**
   * True from the first request to draw until the microtask starts that draw.
   */
  private isDue = false;

  /**
   * Replaced as a whole by `choose` and not altered in place, because it starts out as the shared
   * constant.
   */
  private choices = NO_CHOICES;

  constructor(private readonly parts: PagePresenterParts) {
    super(parts);
    const { app, activityRecord } = parts;
    if (!activityRecord) throw new Error("PagePresenter: activityRecord parameter is required");
    // `presentSoon` can be handed over here because field initialisers run right after `super`,
    // before the rest of the constructor.
    this.stored = new StoredActivity(app, activityRecord, this.presentSoon);
    this.mapAccess = new RouteMapAccess(app, activityRecord.bounding_box, this.presentSoon);
    this.contents = new PageContents(app);
    this.backdrop = new BackdropContents(app, this.mapAccess);
    this.relativeTime = app.getRelativeTime().session();
  }

  /**
   * Also called when a menu item is selected, so it runs outside a draw too.
   */
  presentedData(): PageViewProps {
    const { stored, mapAccess, choices, handlers, changes } = this;
    // No details and no loading means that fetching has failed. Only then is there an error
    // message, and `isOnline` decides which one.
    const { activity, areDetailsLoading } = stored;
    const strings = this.app.strings();
    const feature = this.getFeature();
    const content = this.getContent();
    const stats = this.getStats(content.graphs, activity, stored.workout, mapAccess.state === "ready");
    // Bar charts alone are enough for a stats page: with no graphs and one bar chart this is true.
    const hasStats = stats.list.length > 0 || content.graphs.bars.length > 0;
    return {
      ...handlers,
      onTypeSelected: changes.onTypeSelected,
      strings,
      summary: this.getSummaryProps(content, feature),
      backdrop: {
        ...this.backdrop.get({ stored, content, choices, feature, hero: stats.hero }),
        fullScreenMode: this.fullScreen.mode,
        onGraphPress: handlers.onGraphPress,
        onSelectSplit: handlers.onSelectSplit,
        onOverlayGraphLensValueChanged: handlers.onOverlayGraphLensValueChanged,
      },
      details: {
        isLoading: areDetailsLoading,
        syncErrorMessage:
          stored.details || areDetailsLoading
            ? null
            : strings[stored.isOnline ? "request_unknown_error" : "app_feedback_page__send_feedback_fail"],
      },
      stats: {
        graphMetrics: stats.list,
        barChartMetrics: content.graphs.bars,
        autoPauseSegments: content.autoPauses,
        onGraphPress: handlers.onGraphPress,
      },
      splits: {
        tableMetrics: content.tables,
        selectedTable: choices.table,
        onTableSelected: handlers.onTableSelected,
        defaultSelectedColumn: choices.column,
        onColumnSelected: handlers.onSplitsMetricSelected,
        onRowPressed: handlers.onSelectSplitRow,
      },
      workout: content.workout && { ...content.workout, onSelectWorkoutRow: handlers.onSelectWorkoutRow },
      golf: content.scorecard && {
        golfScorecardDataSource: content.scorecard,
        isStableford: isStableford(activity),
        shotPattern: content.shotPattern,
        summaryTableMetrics: content.golfTables,
        onUpdateShotsDone: changes.onUpdateShotsDone,
        onChangeActiveHole: handlers.onChangeActiveHole,
      },
      isActivityComingFromFairlo1: feature?.isActivityComingFromFairlo1?.(activity) ?? false,
      activityPlaceholder: feature?.getAssets().placeholder,
      activitySelectorTitle: strings.select_sport,
      orderedPages: getPageNames(content, Boolean(content.details), hasStats),
      selectedFocus: choices.page,
      typeStates: this.getTypeStates(activity.activity_type_id_hx),
      contextMenuItems: this.getMenu(activity, getMapType(feature, choices.mapType), mapAccess.state),
    };
  }

  protected override onBound() {
    this.queries.followTime(this.relativeTime, this.presentSoon);
    // From here on the queries answer, and their answers lead to new draws until `onReleased`
    // closes them.
    this.stored.open();
    this.trackPage("summary");
  }

  protected override onReleased() {
    this.stored.close();
  }

  /**
   * The first press leaves full screen, the next one leaves the page. The result is true in both
   * cases, since the press has been dealt with.
   */
  onHardwareBack() {
    if (this.fullScreen.mode) this.leaveFullScreen();
    else getUi(this.app).exitScreen();
    return true;
  }

  /** Nobody can change another user's activity. */
  private get changes() {
    return this.parts.owner ? NO_CHANGES : this.handlers;
  }

  private getFeature() {
    // Looked up anew each time, because the sport may have changed since the last call. It is
    // undefined if no feature knows the sport.
    return findActivityFeature(this.app, this.stored.activity.activity_type_id_hx);
  }

  /** Without a name the sport's name is used. It has to follow when the user changes the sport. */
  private getTitle(feature: ActivityFeature | undefined) {
    const { title, activityRecord } = this.parts;
    // Compared with the record from the opening, so changing back to the first sport brings
    // `title` back as well.
    const isChanged = activityRecord.activity_type_id_hx !== this.stored.activity.activity_type_id_hx;
    return (isChanged && feature?.getAssets().name) || title;
  }

  private getSummaryProps({ summary }: PageContent, feature: ActivityFeature | undefined) {
    const { app, stored } = this;
    const { activity, details, best, hasAutoPauses, arePointsCounted, ages, ultimateRound } = stored;
    // Cohorts are queried whether or not the user may be compared, so they are held back here.
    const cohorts = stored.isCompared ? stored.cohorts : null;
    const points = arePointsCounted ? summary : null;
    const start = activity.start_datetime_user;
    // The ultimate round fields are spread in last. Without such a round, or on another user's
    // activity, the spread value is null or false and adds nothing.
    return {
      summaryTitle: activity.labels?.name || this.getTitle(feature),
      summarySubtitle: this.relativeTime.getRelativeTimeSubscribeIfSooner(start, { showLastWeek: false }),
      summaryIcon: feature?.getAssets().lightIcon ?? this.parts.iconAsset,
      summaryMetrics: summary.values,
      summaryFooterDetails: details
        ? this.getFooters(app, activity, stored.workout, best, cohorts, hasAutoPauses, points, ages)
        : NO_FOOTERS,
      heroActivityMetric: summary.score,
      isVantaroEnabled: arePointsCounted,
      hasWorkout: Boolean(stored.workout),
      editFailed: app.strings().edit_failed,
      onRenameActivity: this.changes.onRenameActivity,
      ...(ultimateRound && !this.parts.owner && this.getUltimateRound(app, activity, ultimateRound)),
    };
  }

  private getContent() {
    // The chosen table counts only while the splits page is in front. Elsewhere null is passed,
    // though the choice itself is kept for the way back.
    const { page, table } = this.choices;
    return this.contents.get(
      this.stored,
      this.mapAccess,
      this.getFeature(),
      page === "splits" ? table : null,
    );
  }

  private choose(choices: Partial<PageChoices>) {
    // Merges, so choices that are not named stay. An empty object changes nothing but still asks
    // for a draw.
    this.choices = { ...this.choices, ...choices };
    this.presentSoon();
  }

  private get isGolf() {
    return this.stored.activity.activity_type_id_hx === ActivityTypeConsts.golf.activityId;
  }

  /**
   * The wrapped functions are fields, so each presenter has its own and two open pages do not
   * share what `remember` keeps.
   */
  private readonly getStats = remember(getStatsPairs);
  private readonly getFooters = remember(getPageFooters);
  private readonly getUltimateRound = remember(getUltimateRoundFooter);
  private readonly getTypeStates = remember((selected: number) =>
    this.app.getFeatures(["activity"]).flatMap((feature) => {
      const ids = (feature as ActivityFeature).getActivityIds();
      // A feature with several ids is one entry under its first id. With ids 5 and 7 and sport 7
      // selected, the entry is 5 and selected. A feature without ids is dropped by `flatMap`.
      return ids.length ? { activityType: ids[0], selected: ids.includes(selected) } : [];
    }),
  );

  private readonly getMenu = remember((activity: ActivityRecord, mapType: MapType, mapState: MapState) =>
    getPageMenu({
      app: this.app,
      activity,
      mapType,
      mapState,
      isOwn: !this.parts.owner,
      onToggleMap: this.toggleMap,
      onDeleted: () => getUi(this.app).exitScreenOf(this),
    }),
  );

  /** Draws once for several answers that arrive at the same moment. */
  protected readonly presentSoon = () => {
    // A second call before the draw does nothing. `onGraphPress`, for example, calls `choose`
    // twice, directly and through `followFullScreen`, and the page is drawn once with both
    // changes.
    if (this.isDue) return;
    this.isDue = true;
    queueMicrotask(() => {
      // Cleared before drawing, so that a change made during the draw asks for another one and is
      // not lost.
      this.isDue = false;
      this.present();
    });
  };

  /** The page marks what has failed, which nobody sees who has left it. */
  private async followChange(change: Promise<void>) {
    try {
      await change;
    } catch (failure) {
      if (!this.view && !isRefusedToken(failure)) tellFailure(this.app);
      // Thrown on so that the caller's promise fails too: the view learns of it, and
      // `onTypeSelected` does not go on to reset the map type.
      throw failure;
    }
  }

  private trackPage(page: PageName) {
    this.track(this.isGolf ? "GolfDetails" : "ActivityDetails", "Enter", page);
  }

  private showFullScreen(mode: "map" | "graph") {
    this.fullScreen.enter(mode);
    this.followFullScreen();
  }

  /**
   * Must be declared above `handlers`, which reads this field while it is being initialised.
   */
  private readonly leaveFullScreen = () => {
    this.fullScreen.leave();
    this.followFullScreen();
  };

  /**
   * Call it after the mode has changed, as it reads the new one. Dragging back is off in full
   * screen, and leaving clears the split and the lens.
   */
  private followFullScreen() {
    const isFull = this.fullScreen.mode !== null;
    getUi(this.app).setDragBackEnabled(!isFull);
    // The empty choice is needed when entering: the mode is not part of `choices`, and this call
    // is what draws it.
    this.choose(isFull ? {} : { split: null, lensTime: null });
  }

  private readonly toggleMap = () => {
    const feature = this.getFeature();
    const types = feature?.getMapTypes() ?? [];
    // A type that is not in the list gives -1, so the next one is the first. With three types and
    // the last one shown, (2 + 1) % 3 is 0 and it starts over.
    const shown = types.indexOf(getMapType(feature, this.choices.mapType));
    this.track("ActivityDetails", "ToggleMap", "Activity");
    this.choose({ mapType: types[(shown + 1) % types.length] });
  };

  private selectSplit(split: number | null) {
    // Without a bounding box there is no map on which to show a split.
    if (!this.stored.activity.bounding_box) return;
    this.choose({ split });
    // If the map already fills the screen, only the selection changes.
    if (this.fullScreen.mode !== "map") this.showFullScreen("map");
  }

  /** These must stay the same objects: the view redraws whatever gets new ones. */
  private readonly handlers = {
    getAssetsFromType: (type: number) => findActivityFeature(this.app, type)?.getAssets(),

    // Leaves the page at once, unlike the hardware button, which closes full screen first.
    onBack: () => getUi(this.app).exitScreen(),

    onCloseFullScreen: this.leaveFullScreen,

    onContextMenuItemSelected: (index: number) => {
      // The index is looked up in the menu as it is now. One beyond its end does nothing.
      void this.presentedData().contextMenuItems[index]?.choose();
    },

    onFocusChanged: (page: PageName) => {
      this.trackPage(page);
      // Leaving for another page sets the split colours back to the first column. The column
      // selected in the table is kept.
      this.choose(page === "splits" ? { page } : { page, splitColor: FIRST_COLUMN });
    },

    // A split selected in the former table may be a different one in the new table, so it is
    // cleared.
    onTableSelected: (table: number) => this.choose({ table, split: null }),

    onSplitsMetricSelected: (column: number) => this.choose({ column, splitColor: column }),

    onMapPress: () => {
      // Until the details are there, a press is ignored.
      if (this.stored.areDetailsLoading) return;
      this.track("ActivityDetails", "Enter", "Map");
      this.showFullScreen("map");
    },

    onGraphPress: (graph: GraphPair) => {
      if (this.stored.areDetailsLoading) return;
      this.choose({ fullScreenGraph: graph });
      this.track("ActivityDetails", "EnterFullScreenGraph", "ActivityStats");
      this.showFullScreen("graph");
    },

    // Only a missing split becomes null. Index 0 is a split like any other.
    onSelectSplit: (split?: number) => this.selectSplit(split ?? null),

    onSelectSplitRow: (row: number) => {
      this.track("ActivityDetails", "Enter", "ActivitySplit");
      // A table row is not taken as a split index but translated first, with the splits of the
      // table on screen.
      this.selectSplit(getSplitIndex(this.getContent().splits, row));
    },

    onSelectWorkoutRow: (row: number) => {
      this.track("ActivityDetails", "Enter", "ActivityWorkoutStep");
      // Here the row itself serves as the split index.
      this.selectSplit(row);
    },

    onOverlayGraphLensValueChanged: (time: number | null) => {
      const split = followLens(this.getContent().splits, this.choices.split, time);
      this.choose({ lensTime: time, split });
    },

    onRenameActivity: (name: string) => {
      // The link is read at the moment of the edit, since an earlier edit may have given the
      // activity a new one.
      this.track("ActivityDetails", "Edit", "Title");
      return this.followChange(
        this.app.getActivityManager().renameActivity(this.stored.activity.links.self, name),
      );
    },

    onTypeSelected: async (type: number) => {
      this.track("ActivityDetails", "Edit", "Sport");
      await this.followChange(
        this.app.getActivityManager().changeActivityType(this.stored.activity.links.self, type),
      );
      // Reached only if the change succeeded. The former map type may not exist for the new sport.
      this.choose({ mapType: null });
    },

    onUpdateShotsDone: (holeId: number, strokes: number, putts: number) =>
      changeShots(this.app, this.stored, holeId, strokes, putts),

    onChangeActiveHole: (hole: number) => {
      this.track(this.isGolf ? "GolfDetails" : "ActivityDetails", "EnterHole", "Scorecard");
      this.choose({ hole });
    },
  };
}
