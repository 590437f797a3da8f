/*
 * Derives what the details page shows from the stored activity: summary, graphs, tables, path,
 * splits, workout steps and golf data. `get` runs through the parts in order of dependence, as the
 * splits need the path and the table or steps found before them. Each part has its own remembered
 * function, and results are passed on as arguments, so a change reaches just the parts that depend
 * on it.
 */
import type { RouteMapAccess } from "@features/Activities/Common/RouteMap/RouteMapAccess";
import { getScorecardData } from "@features/Activities/Golf/Round/ScorecardHole";
import { getShotPatternViewAndPresenter } from "@features/Activities/Golf/TeeShots/KinetraShotPatternPresenter";
import { createWorkoutItemData, type WorkoutItem } from "@features/Activities/Workouts/createWorkoutItemData";
import { getWorkoutSplitRanges } from "@features/Activities/Workouts/getWorkoutSplitRanges";
import { getWorkoutSeries } from "@features/Activities/Workouts/WorkoutSeries";
import { getWorkoutGoal, getWorkoutName } from "@features/Activities/Workouts/workoutTexts";
import type {
  ActivityDetails,
  ActivityRecord,
  ActivityWorkout,
  AppImpl,
  Pause,
  TableMetric,
} from "@framework";
import type { ActivityFeature } from "@ui/ActivityFeature";
import type { StoredActivity } from "../StoredActivity";
import { newMapPath } from "./newMapPath";
import { getPageGraphs, type PageGraphs } from "./pageGraphs";
import { findSplitTable } from "./pageSplits";
import { remember } from "./remember";
import { getSummaryValues, splitOffScore } from "./summaryValues";

/**
 * These constants are shared on purpose: a new empty object in each call would look like changed
 * data wherever identity is compared.
 */
const NO_GRAPHS: PageGraphs = { all: [], stats: [], fullScreen: [], bars: [] };
const NO_TABLES: TableMetric[] = [];
const NO_PAUSES: Pause[] = [];

/** What the page of an activity shows. Parts are computed again only if their data have changed. */
export class PageContents {
  constructor(private readonly app: AppImpl) {}

  /** `shownTable` is the index of the table on screen. */
  get(
    stored: StoredActivity,
    access: RouteMapAccess,
    feature: ActivityFeature | undefined,
    shownTable: number | null,
  ) {
    const { app } = this;
    const { activity, workout, best, hasAutoPauses, arePointsCounted } = stored;
    // Graphs, tables, path and splits wait for the workout, or they would first be built without
    // its steps and then change. The summary and the golf parts take the stored details directly
    // and do not wait.
    const details = stored.isWorkoutAwaited ? null : stored.details;
    const values = this.getSummary(app, activity, stored.details, hasAutoPauses);
    const tables = details ? this.getTables(activity, details) : NO_TABLES;
    const splitTable = findSplitTable(tables, shownTable);
    const scorecard = this.getScorecard(app, activity, stored.details);
    const steps = details && workout ? this.getSteps(activity, details, workout) : undefined;
    // The access is handed over only when it is ready. It changes its state in place, so going
    // from null to the object is what makes the remembered path be computed again. With a
    // scorecard the path stays empty.
    const path = this.getPath(details, access.state === "ready" && !scorecard ? access : null);
    // The steps of a workout take precedence over the table's splits. The table is still returned,
    // since the page can show it beside them.
    return {
      summary: this.splitOffScore(app, values, best, arePointsCounted),
      details,
      graphs: details ? this.getGraphs(app, activity, details, workout, feature) : NO_GRAPHS,
      tables,
      path,
      splitTable,
      splits: steps ? this.getStepSplits(path, steps.workoutItems) : this.getSplits(path, splitTable),
      workout: steps,
      autoPauses: details && hasAutoPauses ? this.getAutoPauses(details) : NO_PAUSES,
      scorecard,
      shotPattern: scorecard && this.getShotPattern(app, scorecard),
      golfTables: this.getGolfTables(feature, activity, stored.details),
    };
  }

  /**
   * The remembered functions are fields, so each instance keeps its own results and two open pages
   * do not displace each other's.
   */
  private readonly getSummary = remember(getSummaryValues);
  private readonly splitOffScore = remember(splitOffScore);
  private readonly getGraphs = remember(getPageGraphs);
  private readonly getScorecard = remember(getScorecardData);
  private readonly getShotPattern = remember(getShotPatternViewAndPresenter);

  private readonly getTables = remember((activity: ActivityRecord, details: ActivityDetails) =>
    this.app.getMetrics().availableTableMetrics(activity, details),
  );

  private readonly getPath = remember((details: ActivityDetails | null, access: RouteMapAccess | null) => {
    const { position, timer_stop } = details?.time_series ?? {};
    return access ? access.placePath(newMapPath(position, timer_stop)) : [];
  });

  /**
   * Ranges are positions on the path, so without a path there are none, even if there is a table.
   */
  private readonly getSplits = remember((path: ReturnType<typeof newMapPath>, table?: TableMetric) =>
    path.length ? this.app.getMetrics().getSplitRanges(path, table) : [],
  );

  /**
   * Items and texts are built together, so both keep their identity until the activity, its
   * details or the workout changes.
   */
  private readonly getSteps = remember(
    (activity: ActivityRecord, details: ActivityDetails, workout: ActivityWorkout) => ({
      workoutItems: createWorkoutItemData(this.app, activity, workout, getWorkoutSeries(details)),
      workoutInfo: { name: getWorkoutName(workout), goal: getWorkoutGoal(this.app, workout) },
    }),
  );

  /**
   * The last argument is the last index of the path: 600 points give 599.
   */
  private readonly getStepSplits = remember((path: ReturnType<typeof newMapPath>, steps: WorkoutItem[]) =>
    path.length ? getWorkoutSplitRanges(path, steps, path.length - 1) : [],
  );

  /**
   * Activities without a series of automatic pauses get an empty list. The backdrop compares these
   * pauses with the time under the lens, so they must be on the same time scale as the graphs.
   */
  private readonly getAutoPauses = remember((details: ActivityDetails) =>
    this.app
      .getMetrics()
      .copyAndAdjustTimeSeriesForManualPauses(details, details.time_series?.auto_pause ?? []),
  );

  /**
   * Both the feature and its method are optional, and an activity without them gets an empty list.
   */
  private readonly getGolfTables = remember(
    (feature: ActivityFeature | undefined, activity: ActivityRecord, details: ActivityDetails | null) =>
      feature?.availableSummaryTableMetrics?.(activity, details) ?? [],
  );
}

/**
 * Taken from what `get` returns, so a part added there is known to the users of this type without
 * a second declaration.
 */
export type PageContent = ReturnType<PageContents["get"]>;
