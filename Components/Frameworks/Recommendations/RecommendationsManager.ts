/*
 * Combines the service's guidance, the week's scores, recent runs and the user's ages into
 * recommendations and a single coaching tip. `start` subscribes to these sources, whose latest
 * values are kept in fields, and `update` then decides whom to tell. The list is computed per
 * observer at the moment of delivery, from that observer's filter and period. While nobody is
 * signed in, a delivered list is empty.
 */
import { activityTypes } from "../Activities/activityTypes";
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import type { WeekOfStars } from "../Goals/trackingSeries";
import { dayjs } from "../Periods/dayjs";
import { parseStringToMomentInLocalTimezone } from "../Periods/periods";
import { newCollectionQuery } from "../Queries/CollectionQuery";
import { newCollectionQueryable } from "../Queries/CollectionQueryable";
import type { Query } from "../Queries/Query";
import { newQueryable } from "../Queries/Queryable";
import type { ActivityRecord } from "../Records/ActivityRecord";
import type { Guidance } from "../Records/Rankings";
import { observeItem } from "../Store/observeItem";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import type { UserRecord } from "../User/UserRecord";
import { COACHING_TIPS, type CoachingTip, type CoachingTipType, findCoachingTip } from "./coachingTips";
import type { Recommendation } from "./Recommendation";
import {
  type GuidanceZones,
  RECOMMENDATION_FILTERS,
  type RecommendationFilter,
} from "./recommendationFilters";
import { recommendationCallout, recommendationDescription, recommendationTitle } from "./recommendationTexts";
import { isFitUser, type WeekOfScores } from "./weekOfScores";

/** `period` is a name in the service's guidance. */
type RecommendationOptions = { filter: RecommendationFilter; period: string };
type Pattern = { recommendationOptions: RecommendationOptions };

const RUNS = activityTypes.filter(({ isRun }) => isRun).map(({ activityId }) => activityId);
const DAYS_WITHOUT_RUN = 30;

/** Recommends what to do today, and comments on the week. */
export class RecommendationsManager extends BaseComponent {
  private isSignedIn = false;
  private guidance: Guidance | null = null;
  private week: WeekOfScores | null = null;
  /**
   * Zero stands for an unknown age, here and in `realAge`.
   */
  private fitAge = 0;
  private realAge = 0;
  private isRunMissing = false;
  /**
   * Whether there was something to recommend at the last `update`. It is still needed when that
   * ends, for one more delivery.
   */
  private isOffering = false;
  private runQuery: Query<ActivityRecord[]> | null = null;
  private readonly coachingTip = newQueryable<CoachingTip>({}, "COACHING_TIP");
  private readonly recommendations = newCollectionQueryable<Recommendation, Pattern>(
    (observer, { recommendationOptions }) => {
      // Without any of these an observer hears nothing yet, rather than getting an empty list that
      // looks like an answer.
      const isKnown = this.guidance !== null || this.isRunMissing || this.isOffering;
      if (isKnown) observer.changed(this.recommend(recommendationOptions));
    },
  );

  /**
   * The sources may answer in any order, as `update` copes with values that are still unknown.
   */
  override start() {
    const app = this.getApp();
    const goals = app.getGoals();
    void observeItem(app, StoreManagerKeys.Guidance, (guidance) => {
      this.guidance = guidance;
      this.update();
    });
    // Each report of this item starts the query of runs anew; its value is not used.
    void observeItem(app, StoreManagerKeys.VantaroEnabled, () => this.followRuns());
    goals.queryWeekVantaroStars({ weekOffsetCount: 0 }).observe({ changed: ([week]) => this.takeWeek(week) });
    goals
      .queryTracking({
        types: ["fit_age"],
        valueOffsets: [{ start: 0, count: 1 }],
        useLastDataTime: true,
      })
      .observe({
        changed: ([series]) => {
          this.fitAge = series?.values[0]?.value ?? 0;
          this.update();
        },
      });
    app
      .getUserManager()
      .query()
      .observe({ changed: (record) => this.takeUser(record) });
  }

  queryRecommendations(recommendationOptions: RecommendationOptions): Query<Recommendation[]> {
    // The pattern is a new object on each call, so two queries with equal options are registered
    // separately.
    return newCollectionQuery(this.recommendations, { recommendationOptions }, {});
  }

  queryCoachingTip() {
    return this.coachingTip.query();
  }

  getActivityClass() {
    return this.guidance?.activity_class;
  }

  getDate() {
    return this.guidance ? dayjs(this.guidance.date) : undefined;
  }

  getRecommendationTitle(recommendation: Recommendation) {
    return recommendationTitle(recommendation, this.getApp());
  }

  getRecommendationCallout(recommendation: Recommendation) {
    return recommendationCallout(recommendation, this.getApp());
  }

  getRecommendationDescription(recommendation: Recommendation) {
    return recommendationDescription(recommendation, this.getActivityClass(), this.getApp());
  }

  getCoachingTipDisplayDetails(type: CoachingTipType) {
    const { title, text, image } = COACHING_TIPS[type];
    const strings = this.getApp().strings();
    return { title: strings[title], text: strings[text], image };
  }

  private takeWeek({ stars, dailyValues }: WeekOfStars) {
    // A week without such a series counts as having no scores.
    const scores = dailyValues.find(({ type }) => type === "activity_score")?.values ?? [];
    this.week = { stars, scores };
    this.update();
  }

  /** Also called at every step of a sync, when nothing here has changed. */
  private takeUser({ loginState, profileInfo }: UserRecord) {
    const isSignedIn = loginState.status === "loggedIn";
    const realAge = profileInfo.content ? this.getApp().getUserCalculatedValues().age : 0;
    // Without this check every step of a sync would deliver the recommendations again.
    if (isSignedIn === this.isSignedIn && realAge === this.realAge) return;
    this.isSignedIn = isSignedIn;
    this.realAge = realAge;
    this.update();
  }

  /** The query has no end date, so that a run of today counts immediately. */
  private followRuns() {
    // The previous query must be closed, or two of them would write `isRunMissing`. The 30 days
    // are counted back from this call, and the limit does not move until the next one.
    this.runQuery?.close();
    this.runQuery = this.getApp()
      .getActivityManager()
      .queryActivities(
        {},
        { sortBy: { attribute: "start_datetime_user", desc: true } },
        { after: dayjs().subtract(DAYS_WITHOUT_RUN, "day"), activityIds: RUNS },
      );
    this.runQuery.observe({
      changed: (runs) => {
        // If the last run was 40 days ago, the list is empty and a run is recommended.
        this.isRunMissing = runs.length === 0;
        this.update();
      },
    });
  }

  private update() {
    const areAgesKnown = this.fitAge > 0 && this.realAge > 0;
    // Guidance is enough by itself, but a missing run counts only with both ages, which decide the
    // wording of that recommendation.
    const hasOffer = this.isSignedIn && (this.guidance !== null || (this.isRunMissing && areAgesKnown));
    // Also told when there is nothing any more, so that the last recommendation disappears.
    if (hasOffer || this.isOffering) this.recommendations.notify();
    // Must follow `notify`: when guidance disappears, the old `true` is what lets the final
    // delivery through. Set earlier, it would leave observers with an outdated list.
    this.isOffering = hasOffer;
    const week = this.isSignedIn && areAgesKnown && this.week;
    const type = week ? findCoachingTip(week, this.fitAge, this.realAge) : undefined;
    // `setState` tells all observers even if the value is the same, so only a real change is
    // passed on. An undefined `type` removes the tip, for example after signing out.
    if (type !== this.coachingTip.getState().type) this.coachingTip.setState({ type });
  }

  private recommend({ filter, period }: RecommendationOptions): Recommendation[] {
    if (!this.isSignedIn) return [];
    const found = RECOMMENDATION_FILTERS[filter](this.zonesFor(period), this.week?.scores ?? []);
    if (!this.isRunMissing) return found;
    const isFit = isFitUser(this.fitAge, this.realAge);
    const type = isFit ? "run_for_better_vo2max" : "run_for_better_fitness";
    // Added after what the filter found. It asks for a run and not for time in a zone, hence the
    // zeros.
    return [...found, { zoneIndex: 0, secondsLeft: 0, type }];
  }

  /** Guidance of an earlier day no longer applies. */
  private zonesFor(period: string): GuidanceZones {
    const zones = this.guidance?.[period];
    // `guidance` also has fields that hold text, such as `date`. Those and unknown periods give no
    // zones.
    if (!this.guidance || typeof zones !== "object") return {};
    const date = parseStringToMomentInLocalTimezone(this.guidance.date);
    // Compared by calendar day: guidance of yesterday is dropped from midnight on, at the next
    // delivery, while that of today holds until the day ends.
    return date.isBefore(dayjs(), "day") ? {} : zones;
  }
}

export const newRecommendationsManager = ({ app }: Pick<ComponentParts, "app">) =>
  new RecommendationsManager({ app, identifier: "recommendationsmanager" });
