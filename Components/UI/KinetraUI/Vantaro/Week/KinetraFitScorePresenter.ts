/*
 * Gathers the week's scores and stars, 60 days of daily scores, the fitness age and the user's age
 * from followed queries, and builds the props of the week page from them. Answers arrive in no
 * fixed order, so each is kept in a field with a usable start value, and the props are put
 * together from what is known so far. The presenter also owns the day that covers the week, and
 * hands the page over to another tab through a promise that the graph's callback resolves.
 */
import { RecommendationsUtility, type TrackingOptions, type UserRecord } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { type PresenterAndView, presenterAndView } from "@ui/Binding/Presenter";
import { getUi } from "@ui/getUi";
import { KinetraFitScoreDayPresenter } from "../Day/KinetraFitScoreDayPresenter";
import { KinetraFitScoreDayView } from "../Day/KinetraFitScoreDayView";
import { getZoneForType } from "../fitScoreZones";
import type { BubblePlacement } from "./KinetraFitScoreGraph";
import type { KinetraFitScoreProps } from "./KinetraFitScoreView";
import { rollingWeek, todayText } from "./weekDays";
import type { FitScoreGraphZone } from "./ZoneRow";

const CATEGORY = "FitnessAgeWeeklyOverview";
/**
 * Passed both to the query and to the conversion of its answer, so that the two cover the same
 * days.
 */
const DAYS_FOR_ADVICE = 60;
/**
 * Lowest zone first. The names are also the ends of the string keys read in `zones()`.
 */
const ZONES = ["inactive", "active", "improving", "overdrive"] as const;

/** The tab with the fitness points of the week. */
export class KinetraFitScorePresenter extends BasePresenter<KinetraFitScoreProps> {
  static override readonly missingApp = "KinetraFitScorePresenterApp parameter is required";
  private week: { values: number[]; stars: number } = { values: [], stars: 0 };
  /**
   * Null means not loaded yet, and `header()` stays blank for it. An empty list counts as loaded.
   */
  private dailyScores: number[] | null = null;
  private fitAge = 0;
  /**
   * 0 means unknown and keeps the header blank, whereas `fitAge` is passed on even while it is 0.
   */
  private realAge = 0;
  private isPageVisible = false;
  private areBubblesShown = true;
  private placements: BubblePlacement[] = [];
  private day: PresenterAndView | null = null;
  /**
   * Resolves the promise of the last hiding. Undefined once the page is shown again.
   */
  private onLeft: (() => void) | undefined;

  presentedData(): KinetraFitScoreProps {
    const { app, week } = this;
    const strings = app.strings();
    return {
      values: week.values,
      formattedValues: RecommendationsUtility.getFormattedValues(app, week.values),
      headerStarCount: week.stars,
      ...this.header(),
      graphDays: rollingWeek(strings),
      graphToday: todayText(app),
      graphZones: this.zones(),
      rootExtensionManager: getUi(app).getRootExtensionManager(),
      pageVisible: this.isPageVisible,
      animationsCompleteCallback: this.onLeft,
      showBubbles: this.areBubblesShown,
      dayView: this.day,
      onWeekViewBubbleTapped: this.openDay,
      onSetFinalBubblesXYInWeekView: this.keepPlacements,
      onHelp: this.onHelp,
    };
  }

  protected override onBound() {
    const { app, queries } = this;
    const goals = app.getGoals();
    queries.follow(goals.queryWeekVantaroStars({ weekOffsetCount: 0 }), (summary) => {
      this.week = RecommendationsUtility.getScoreAndStarFromSummary(summary);
      this.present();
    });
    queries.follow(goals.queryActivityScores({ numberOfDays: DAYS_FOR_ADVICE }), (series) => {
      this.dailyScores = RecommendationsUtility.getActivityScoresFromTracking(series, DAYS_FOR_ADVICE);
      this.present();
    });
    const newestFitAge: TrackingOptions = {
      types: ["fit_age"],
      valueOffsets: [{ start: 0, count: 1 }],
      useLastDataTime: true,
    };
    queries.follow(goals.queryTracking(newestFitAge), ([series]) => {
      // An answer without a value keeps the age that was known before.
      this.fitAge = series?.values[0]?.value ?? this.fitAge;
      this.present();
    });
    queries.follow(app.getUserManager().query(), (record) => this.takeUser(record));
  }

  /** The other page is shown only when the bubbles have returned to the tab bar. */
  onTabPageVisibility(visible: boolean): Promise<void> | undefined {
    if (visible === this.isPageVisible) return;
    this.isPageVisible = visible;
    // Without a view no animation would ever call back, so no promise is returned and only the
    // flag is kept.
    if (!this.view) return;
    if (visible) {
      this.onLeft = undefined;
      this.present();
      return;
    }
    // Closes the day in the same step, because the graph shows its bubbles only while no day is
    // open, and so that the tab comes back with the week.
    this.day = null;
    return new Promise((resolve) => {
      // Has to be set before `present()`, which hands it to the graph as
      // `animationsCompleteCallback`.
      this.onLeft = resolve;
      this.present();
    });
  }

  onHardwareBack() {
    // False when no day is open or the day has no handler of its own.
    return this.day?.presenter.onHardwareBack?.() ?? false;
  }

  /** Also called at every step of a sync, when nothing here has changed. */
  private takeUser({ profileInfo }: UserRecord) {
    const { age } = this.app.getUserCalculatedValues();
    // Age 0 is the start value of `realAge`, so an age that is still 0 presents nothing either.
    if (!profileInfo.content || age === this.realAge) return;
    this.realAge = age;
    this.present();
  }

  private header() {
    const { dailyScores, fitAge, realAge } = this;
    if (!dailyScores || !realAge) return { headerTitle: "", headerText: "" };
    const strings = this.app.strings();
    return {
      headerTitle: RecommendationsUtility.getHeaderTitle(strings, dailyScores, fitAge, realAge),
      headerText: RecommendationsUtility.getAdvice(strings, dailyScores, fitAge, realAge),
    };
  }

  private zones(): FitScoreGraphZone[] {
    const strings = this.app.strings();
    const { substituteKey } = this.app.getLocalizer();
    return ZONES.map((type) => ({
      type,
      label: strings[`fitness_week_label_${type}`],
      subLabel: substituteKey(strings.fitness_week_sublabel, "value", String(getZoneForType(type)?.minValue)),
    }));
  }

  /**
   * This and the callbacks below are arrow fields because they are passed on as bare functions:
   * `this` stays bound, and the props get the same function at each presentation.
   */
  private readonly keepPlacements = (placements: BubblePlacement[]) => {
    this.placements = placements;
  };

  private readonly openDay = (selectedIndex: number) => {
    // The day's bubbles start from the places they have in the week, so a tap is ignored until the
    // graph has reported them.
    if (this.placements.length === 0) return;
    const presenter = new KinetraFitScoreDayPresenter({
      app: this.app,
      initialBubblesXY: this.placements,
      selectedIndex,
      onExit: this.closeDay,
    });
    this.day = presenterAndView(presenter, KinetraFitScoreDayView);
    this.present();
    this.track(CATEGORY, "Enter", "DayView", 1);
  };

  /**
   * The placements are kept, so the next day can be opened without a new report from the graph.
   */
  private readonly closeDay = () => {
    this.day = null;
    this.present();
  };

  private readonly onHelp = () => {
    const showBubbles = (areShown: boolean) => {
      this.areBubblesShown = areShown;
      this.present();
    };
    // The bubbles would lie over the help screen, so they are hidden before it starts and come
    // back with its `onExit`.
    showBubbles(false);
    this.track(CATEGORY, "Enter", "Help");
    getUi(this.app).startScreen("KinetraTutorialView", {
      parentCategory: CATEGORY,
      startPage: 0,
      onExit: () => showBubbles(true),
    });
  };
}
