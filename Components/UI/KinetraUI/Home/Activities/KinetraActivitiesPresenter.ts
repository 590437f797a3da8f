/*
 * Turns activities, tracked days, the day's goal and personal bests into the rows of the
 * Activities tab. Each source has a method that keeps its latest value in a field and then either
 * rebuilds the timeline or just sends the props again. A rebuild starts from those fields and the
 * filter's current choice, so the sources may report in whatever order they like. Activities come
 * from two sides, a single read of the store and the live query, and an empty list is believed
 * only under certain conditions. The view calls back for a refresh, for older days and for a
 * tapped line.
 */
import {
  type ActivityRecord,
  type AppImpl,
  type FeedDocument,
  type GoalProgress,
  monthTitle,
  newAssistiveDocument,
  newDailyActivityDocument,
  newExtendableCollectionQuery,
  type PersonalBestRecords,
  type SyncState,
  type TrackedValue,
  type TrackingSeries,
  type TrackingType,
  type WebConnectorState,
} from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { KinetraActivityFilterController } from "./Filter/KinetraActivityFilterController";
import type { KinetraActivitiesProps } from "./KinetraActivitiesView";
import { FeatureLines } from "./Rows/FeatureLines";
import {
  byMonth,
  NO_ROWS,
  newestFirst,
  type StartedActivity,
  type Timeline,
  timelineRows,
} from "./Timeline/timelineRows";
import { FIRST_PAGE, mergePages, pageOf, weeksNeededFor } from "./Timeline/trackingPages";

const DEFAULT_KEY_TYPE = "steps_sum";
const FITNESS_SCORE_GOAL = "pas_sum";
/**
 * Counted after filtering and with the days included: 4 rows get the prompt, 5 do not.
 */
const FEWEST_ROWS_WITHOUT_PROMPT = 5;

const DAY_GOALS = {
  sourceTypes: ["tracking"],
  period: { period: "day", offsetPeriod: "day", offsetCount: 0 },
} as const;

/**
 * Made once, so the prompt is the same document in every rebuild.
 */
const PROMPT: Timeline = {
  sections: [{ name: "" }],
  rowsForSections: [{ key: "", data: [newAssistiveDocument({ type: "empty-activities" })] }],
};

/** The Activities tab: everything that the user did, the newest first. */
export class KinetraActivitiesPresenter extends BasePresenter<KinetraActivitiesProps> {
  static override readonly missingApp = "KinetraActivitiesPresenterApp parameter is required";
  private readonly filter: KinetraActivityFilterController;
  private readonly lines: FeatureLines;
  private readonly hasDays: boolean;

  /** Null until the store has been read. */
  private activities: StartedActivity[] | null = null;
  /** During a sync the list can be empty for a moment. Only the end of the sync shows whether it really is. */
  private isEmptinessOpen = false;
  private allTracking: TrackingSeries[] = [];
  private keyType: TrackingType = DEFAULT_KEY_TYPE;
  private dayGoal: GoalProgress | null = null;
  private personalBests: PersonalBestRecords = {};
  private syncStatus: SyncState["status"] = "not-synced";
  /**
   * Set by a pull or by an empty store, and cleared whenever a sync is done, even one that failed.
   */
  private isRefreshRequested = false;
  private loadedWeeks = FIRST_PAGE;
  private timeline = NO_ROWS;

  private readonly trackingQuery;

  constructor({ app }: { app: AppImpl }) {
    super({ app });
    this.filter = new KinetraActivityFilterController({
      app,
      // A new choice changes the rows and needs a rebuild. Opening or closing the panel changes
      // only props.
      updateViewState: () => this.rebuild(),
      onFilterVisibilityChanged: () => this.present(),
    });
    this.lines = new FeatureLines(app);
    // Read once, so a feature that is registered after this point brings no days into the tab.
    this.hasDays = app.getFeatures(["dailyactivity"]).length > 0;
    this.filter.setDailyActivityFilter(this.hasDays);
    // Starts with the first page. requestMoreData adds further ones, and mergePages joins them
    // into one list of series.
    this.trackingQuery = newExtendableCollectionQuery(
      (page: ReturnType<typeof pageOf>) => app.getGoals().queryTracking(page),
      (series) => series,
      mergePages,
      pageOf(FIRST_PAGE),
    );
  }

  /**
   * Hands out the timeline as last built, so a change that affects rows has to go through rebuild.
   * The callbacks are the same functions each time, which lets memoized rows keep still.
   */
  presentedData(): KinetraActivitiesProps {
    const { filter } = this;
    return {
      ...this.timeline,
      isRefreshing: this.isRefreshRequested && this.syncStatus === "syncing",
      onRefresh: this.onRefresh,
      requestMoreData: this.requestMoreData,
      createLineViewForDocument: this.lines.lineFor,
      getLineHeightForDocument: this.lines.heightFor,
      onSelectLine: this.onSelectLine,
      rowKey,
      toggleRenderViewState: this.toggleRenderViewState,
      filterPresenterAndView: filter.getFilterPresenterAndView(),
      filterViewVisibility: filter.isFilterViewVisible(),
      numberOfSelectedTypes: filter.getSelectedFilterActivityTypes().length,
      isFilterBadgeVisible: filter.isFilterBadgeVisible(),
      showFilterButton: filter.isFilterButtonVisible(),
      filterTitle: this.app.strings().filter_title,
    };
  }

  protected override onBound() {
    const { app, queries } = this;
    queries.follow(app.getWebConnector().query(), (state) => this.takeWebState(state));
    queries.follow(app.getPersonalBests().queryPersonalBests(), (records) => this.takePersonalBests(records));
    // Without the feature allTracking stays empty, and so no day rows are built.
    if (this.hasDays) {
      queries.follow(this.trackingQuery, (series) => this.takeTracking(series));
      queries.follow(app.getGoals().queryGoals(DAY_GOALS), ([goal]) => this.takeDayGoal(goal));
    }
    queries.follow(app.getActivityManager().queryActivities(), (list) => this.takeActivities(list));
    if (!this.activities) void this.showStored();
  }

  onHardwareBack() {
    // Read before the toggle, because the answer must say whether the panel was open when the key
    // was pressed.
    const isFilterOpen = this.filter.isFilterViewVisible();
    if (isFilterOpen) this.toggleRenderViewState();
    return isFilterOpen;
  }

  async onTabPageVisibility(visible: boolean) {
    if (!visible) return;
    // Lines and month sections depend on the time zone and the date, which may have changed while
    // the tab was hidden.
    this.lines.renew();
    this.rebuild();
  }

  private takeWebState({ syncState }: WebConnectorState) {
    // Must come before syncStatus is overwritten. Only the step from syncing to done without an
    // error counts as a sync that ended well.
    const didSync = this.syncStatus === "syncing" && syncState.status === "done" && !syncState.error;
    this.syncStatus = syncState.status;
    // Has to stand before the request is cleared in the next step.
    if (didSync && this.isRefreshRequested) this.lines.renew();
    if (syncState.status === "done") this.isRefreshRequested = false;
    // An empty list that came during the sync was held back, and is now taken at its word.
    if (didSync && this.isEmptinessOpen) this.showActivities([]);
    else this.present();
  }

  private takePersonalBests(records: PersonalBestRecords) {
    this.personalBests = records;
    // The filter must know first, as the rebuild asks it whether only bests are chosen.
    this.filter.setPersonalBestFilter(Object.keys(records).length > 0);
    this.rebuild();
  }

  private takeTracking(series: TrackingSeries[]) {
    this.allTracking = series;
    this.rebuild();
  }

  /**
   * A fitness score goal is kept, but the days still show steps. With the goal "pas_sum" the key
   * type is "steps_sum", the two differ, and newTimeline asks for no goal control.
   */
  private takeDayGoal(goal: GoalProgress | undefined) {
    const isShown = goal !== undefined && goal.type !== FITNESS_SCORE_GOAL;
    this.dayGoal = goal ?? null;
    this.keyType = isShown ? goal.type : DEFAULT_KEY_TYPE;
    this.rebuild();
  }

  private async showStored() {
    const stored = await this.app.getActivityManager().storedActivities();
    // The live query may have delivered during the read. Its list is the newer one and must not be
    // replaced.
    if (this.activities) return;
    this.isRefreshRequested ||= stored.length === 0; // an empty store may mean that the first sync was interrupted
    this.showActivities(stored.length ? this.filter.changedActivities(stored) : []);
  }

  /**
   * An empty list has three meanings. With rows on screen they stay until a sync ends well. With a
   * list already known to be empty, it is shown as such. Before the store has been read it is
   * ignored, because showStored will settle the matter.
   */
  private takeActivities(activities: ActivityRecord[]) {
    if (activities.length) this.showActivities(this.filter.changedActivities(activities));
    else if (this.activities?.length) this.isEmptinessOpen = true;
    else if (this.activities) this.showActivities([]);
  }

  private showActivities(activities: ActivityRecord[]) {
    this.isEmptinessOpen = false;
    this.activities = newestFirst(activities);
    this.rebuild();
  }

  private rebuild() {
    this.timeline = this.newTimeline();
    this.present();
  }

  private newTimeline(): Timeline {
    const { activities } = this;
    if (!activities) return NO_ROWS;
    // No series of this type yet means no days, not an error.
    const days = this.allTracking.find(({ type }) => type === this.keyType)?.values ?? [];
    // Looks at all activities, not just the selected ones, so a narrow filter does not lead here.
    // Days of 0 count as nothing: values 0 and 0 give the prompt, 0 and 4000 go on to the rows.
    if (activities.length === 0 && !days.some(({ value }) => value > 0)) return PROMPT;
    const rows = timelineRows(this.selected(activities), this.selectedDays(days), (index, options) =>
      newDailyActivityDocument(index, this.keyType, this.allTracking, this.dayGoal, {
        ...options,
        showGoalControl: this.dayGoal?.type === this.keyType,
      }),
    );
    const months = byMonth(rows, (start) => monthTitle(start).toUpperCase());
    if (rows.length >= FEWEST_ROWS_WITHOUT_PROMPT) return months;
    return {
      sections: [...PROMPT.sections, ...months.sections],
      rowsForSections: [...PROMPT.rowsForSections, ...months.rowsForSections],
    };
  }

  /**
   * Personal bests narrow the chosen sports and do not replace them: a record must pass both
   * tests.
   */
  private selected(activities: StartedActivity[]) {
    const types = new Set(this.filter.getSelectedActivityTypes());
    const onlyBests = this.filter.getPersonalBestFilterSelected();
    return activities.filter(
      ({ record: { id, activity_type_id_hx } }) =>
        types.has(activity_type_id_hx) && (!onlyBests || id in this.personalBests),
    );
  }

  /**
   * A day cannot be a personal best, so choosing those hides the days as well.
   */
  private selectedDays(days: TrackedValue[]) {
    const areShown =
      this.filter.getDailyActivityFilterSelected() && !this.filter.getPersonalBestFilterSelected();
    return areShown ? days : [];
  }

  private readonly onRefresh = () => {
    // Set before the sync starts, so that a state reported during the call already shows as
    // refreshing. If a sync is running already, the present() below makes it visible.
    this.isRefreshRequested = true;
    this.app.getActivityManager().sync();
    this.present();
  };

  /** `start` is the beginning of the oldest month on screen. */
  private readonly requestMoreData = (start: Date) => {
    const weeks = weeksNeededFor(start);
    // Asks only for what is missing: with 10 weeks loaded and 16 needed, the count is 6. Raising
    // loadedWeeks at once keeps a repeated call from asking again.
    const count = weeks - this.loadedWeeks;
    if (count <= 0) return;
    this.loadedWeeks = weeks;
    this.trackingQuery.extend(pageOf(weeks, count));
  };

  private readonly onSelectLine = (document: FeedDocument) => {
    this.track("Activities", "Enter", document.type);
    getUi(this.app).getResolver().resolveOpenDetailsPage(document);
  };

  private readonly toggleRenderViewState = () => {
    this.filter.toggleRenderViewState();
    // Read after the toggle, so the label names the new state.
    const label = this.filter.isFilterViewVisible() ? "Open" : "Close";
    this.track("Activities", "Filter", label);
  };
}

const rowKey = ({ id }: FeedDocument) => id;
