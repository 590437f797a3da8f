/*
 * Feeds the page for one day of the week with that day's points, its activities and a callout.
 * Queries opened when the presenter is bound write their results into fields and call present(),
 * and presentedData() builds the props from those fields. Tapping a bubble changes selectedIndex,
 * which empties the activities and replaces the day's query, while the queries for the week and
 * the advice stay open. The callout and the rows both ask todaysAdvice(), so that the lines
 * joining them agree.
 */
import {
  type ActivityRecord,
  type AppImpl,
  type CoachingTip,
  dayjs,
  type FeedDocument,
  newKinetraActivityDocument,
  type Recommendation,
  RecommendationsUtility,
} from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { OpenQueries } from "@ui/Binding/OpenQueries";
import { getUi } from "@ui/getUi";
import { pictures } from "@ui/Pictures/pictures";
import { FAKE_CALLOUT_RECOMMENDATION, getFakeActivities } from "../demonstration";
import type { BubblePlacement } from "../Week/KinetraFitScoreGraph";
import { rollingWeek, TODAY_INDEX, todayText } from "../Week/weekDays";
import type { KinetraFitScoreDayProps } from "./KinetraFitScoreDayView";
import type { DayCallout } from "./KinetraFitScoreRecommendationHeader";

type Parts = {
  app: AppImpl;
  /** Positions of the bubbles in the week's graph, where the animation starts. */
  initialBubblesXY: BubblePlacement[];
  selectedIndex: number;
  onExit(): void;
};

const NEWEST_FIRST = { sortBy: { attribute: "start_datetime_user", desc: true } };
const REST_OF_TODAY = { filter: "top", period: "rest_of_today" } as const;

/** A day's fitness points, and the activities that brought them. */
export class KinetraFitScoreDayPresenter extends BasePresenter<KinetraFitScoreDayProps> {
  private readonly parts: Parts;
  private selectedIndex: number;
  /**
   * The day whose activities are being followed. It is kept to notice when the date changes under
   * an unchanged selectedIndex.
   */
  private day = dayjs();
  private values: number[] = [];
  /**
   * Apart from the inherited queries, so that a change of day can close this one without ending
   * the others.
   */
  private readonly chosenDay = new OpenQueries();
  private activities: ActivityRecord[] = [];
  private recommendations: Recommendation[] = [];
  /**
   * Has no type until a tip arrives, so the check for overdrive fails before then.
   */
  private tip: CoachingTip = {};
  private isDemonstration = false;

  constructor(parts: Parts) {
    super(parts);
    this.parts = parts;
    this.selectedIndex = parts.selectedIndex;
  }

  presentedData(): KinetraFitScoreDayProps {
    const { parts, selectedIndex, values } = this;
    const { app, initialBubblesXY, onExit } = parts;
    const strings = app.strings();
    const days = rollingWeek(strings).map(({ longDay }) => longDay);
    // map() has made a new array, so this entry can be replaced without touching what
    // rollingWeek() returned.
    days[TODAY_INDEX] = todayText(app);
    return {
      onExit,
      values,
      formattedValues: RecommendationsUtility.getFormattedValues(app, values),
      selectedIndex,
      days,
      initialBubblesXY,
      onBubbleTapped: this.selectDay,
      typeStrings: [
        strings.fitness_week_label_inactive,
        strings.fitness_week_label_active,
        strings.fitness_week_label_improving,
        strings.fitness_week_label_overdrive,
      ],
      documents: this.documents(),
      callout: this.callout(),
      createLineViewForDocument: (document) =>
        getUi(app)
          .getResolver()
          .resolveActivitiesLine(document, { metricTypes: ["heartrate", "activity_score"] }),
      onSelectLine: (document) => getUi(app).getResolver().resolveOpenDetailsPage(document),
    };
  }

  protected override onBound() {
    const { app, queries } = this;
    const advice = app.getRecommendationsManager();
    queries.follow(app.getConfigurationManager().queryConfiguration("Vantaro Fake Data"), ({ value }) => {
      this.isDemonstration = value === true;
      this.present();
    });
    // Comes before the week's query, whose callback compares this.day with the chosen day. The
    // initial value is the current time, which would look like a change of date if the page opens
    // on an earlier day.
    this.followDay();
    queries.follow(app.getGoals().queryWeekVantaroStars({ weekOffsetCount: 0 }), (summary) => {
      this.values = RecommendationsUtility.getScoreAndStarFromSummary(summary).values;
      this.present();
      // If today was chosen at 23:50 and the summary updates at 00:05, this.day still has the old
      // date while selectedDay() gives the new one, so the activities are queried again.
      const isPastMidnight = !this.day.isSame(this.selectedDay(), "day");
      if (isPastMidnight) this.followDay();
    });
    queries.follow(advice.queryRecommendations(REST_OF_TODAY), (recommendations) => {
      this.recommendations = recommendations;
      this.present();
    });
    queries.follow(advice.queryCoachingTip(), (tip) => {
      this.tip = tip;
      this.present();
    });
  }

  protected override onReleased() {
    this.chosenDay.closeAll();
  }

  onHardwareBack() {
    this.parts.onExit();
    return true;
  }

  private selectedDay() {
    // Counts back from the current time at every call: an index two below TODAY_INDEX gives the
    // day before yesterday.
    return dayjs().subtract(TODAY_INDEX - this.selectedIndex, "day");
  }

  private followDay() {
    // The former day's query has to end first, or its results would go on overwriting
    // this.activities.
    this.chosenDay.closeAll();
    this.day = this.selectedDay();
    const activities = this.app.getActivityManager().queryActivities({}, NEWEST_FIRST, {
      after: this.day.startOf("day"),
      before: this.day.endOf("day"),
      excludeTrackingActivities: true,
    });
    this.chosenDay.follow(activities, (list) => {
      this.activities = this.isDemonstration ? getFakeActivities(this.selectedIndex) : list;
      this.present();
    });
  }

  /** A tip for today, shown above the activities and joined to them. */
  private todaysAdvice(): Pick<DayCallout, "icon" | "title" | "description"> | null {
    if (this.selectedIndex !== TODAY_INDEX) return null;
    const manager = this.app.getRecommendationsManager();
    // An overdrive tip goes before the recommendations, however many there are.
    if (this.tip.type === "overdrive") {
      const { title, text } = manager.getCoachingTipDisplayDetails(this.tip.type);
      return { icon: pictures.ic_flag_green, title, description: text };
    }
    const found = this.isDemonstration ? [FAKE_CALLOUT_RECOMMENDATION] : this.recommendations;
    // Exactly one recommendation makes a callout. With none, or with two to choose from, there is
    // no advice.
    if (found.length !== 1) return null;
    const [recommendation] = found;
    return {
      icon: recommendation.type === "be_active" ? pictures.ic_flag_green : pictures.ic_star_pink,
      title: manager.getRecommendationTitle(recommendation),
      description: manager.getRecommendationCallout(recommendation),
    };
  }

  private callout(): DayCallout | null {
    const { app } = this;
    const strings = app.strings();
    const advice = this.todaysAdvice();
    if (advice)
      return {
        ...advice,
        linkText: strings.recommendations_card__more_options,
        onPress: () => getUi(app).startScreen("KinetraFitScoreRecommendationView"),
        hierarchyDown: this.activities.length > 0,
      };
    // Before the week has been read this entry is undefined, not 0, so the text for an empty day
    // doesn't show too early.
    if (this.values[this.selectedIndex] !== 0) return null;
    return {
      icon: pictures.tab_ic_fit,
      title: strings.fitness_day_empty_title,
      description: strings.fitness_day_empty_text,
      hideCircle: true,
    };
  }

  private documents(): FeedDocument[] {
    // With advice above them, three activities get hierarchyDown true, true and false, because the
    // last row has nothing below it to join. Without advice neither flag is set.
    const isTied = this.todaysAdvice() !== null;
    return this.activities.map((activity, index) =>
      newKinetraActivityDocument(activity, {
        showTrace: false,
        showDuration: false,
        showArrow: false,
        theme: "dark",
        ...(isTied && { hierarchyUp: true, hierarchyDown: index < this.activities.length - 1 }),
      }),
    );
  }

  /**
   * An arrow function, so that it keeps its this when the view calls it as onBubbleTapped.
   */
  private readonly selectDay = (index: number) => {
    if (index === this.selectedIndex) return;
    this.selectedIndex = index;
    // Emptied before presenting, so that the former day's rows don't stand under the new day's
    // name while the query runs.
    this.activities = [];
    this.present();
    this.followDay();
  };
}
