/*
 * Keeps one shared state, the tracked days and the goals, and answers all queries by computing
 * from it. The first query or request for a goal's last data starts the subscriptions to
 * activities, weighings, goals and preferences, which then stay open. New activities or weighings,
 * and the start of a new day, lead to a fresh `TrackedDays`; replacing it in the state makes each
 * open query compute again. Hourly details are not part of that state: they are fetched for the
 * days asked for and delivered when complete.
 */
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import { isEqual } from "../Basics/isEqual";
import { dayjs, type Time } from "../Periods/dayjs";
import { onNewDay } from "../Periods/newDay";
import { BaseQuery, type Query } from "../Queries/Query";
import { newQueryable } from "../Queries/Queryable";
import type { ActivityRecord } from "../Records/ActivityRecord";
import type { GoalRecord, WeightMeasurementRecord } from "../Records/GoalRecord";
import { DayDetails } from "./DayDetails";
import { type DetailedTrackingOptions, detailedSeries } from "./detailedTracking";
import { type GoalOptions, type GoalProgress, goalProgress, timeOfLastData } from "./goalProgress";
import { TrackedDays } from "./TrackedDays";
import {
  activityScores,
  daySummary,
  newestDaySummary,
  type TrackingOptions,
  type TrackingSeries,
  trackingSeries,
  type WeekOfStars,
  weekOfStars,
} from "./trackingSeries";
import { getMetricTypeForTrackingType, getTrackingType } from "./trackingTypes";

/**
 * Null means not known yet, which is different from an empty list: queries stay silent on null but
 * do deliver emptiness.
 */
type Tracked = { days: TrackedDays | null; goals: GoalRecord[] | null };

/** What the user's devices have tracked day by day, and the progress towards the goals. */
export class Goals extends BaseComponent {
  readonly getTrackingType = getTrackingType;
  readonly getMetricTypeForTrackingType = getMetricTypeForTrackingType;

  private readonly tracked = newQueryable<Tracked>({ days: null, goals: null }, "goals");
  private readonly details = new DayDetails(this.getApp());
  private activities: ActivityRecord[] | null = null;
  private weighings: WeightMeasurementRecord[] = [];
  private isFollowing = false;
  private isRenewalDue = false;

  queryTracking(options: TrackingOptions): Query<TrackingSeries[]> {
    // The present is read within the computation, here and below, so a query left open moves on
    // when the days are renewed at midnight.
    return this.answer((days) => trackingSeries(days, options, dayjs()));
  }

  queryGoals(options: GoalOptions = {}): Query<GoalProgress[]> {
    return this.answer((days, goals) => goals && goalProgress(days, goals, options, this.getApp()));
  }

  queryDailySummary(time: Time): Query<TrackingSeries[]> {
    return this.answer((days) => daySummary(days.at(dayjs(time))));
  }

  queryMostRecentDailySummary(): Query<TrackingSeries[]> {
    return this.answer(newestDaySummary);
  }

  queryActivityScores({ numberOfDays }: { numberOfDays: number }): Query<TrackingSeries[]> {
    return this.answer((days) => [activityScores(days, numberOfDays, dayjs())]);
  }

  queryWeekVantaroStars({ weekOffsetCount }: { weekOffsetCount: number }): Query<WeekOfStars[]> {
    return this.answer((days) => [weekOfStars(days, weekOffsetCount, dayjs())]);
  }

  /** Delivers the whole span at once, and again whenever one of its values has changed. */
  queryDetailedTracking(options: DetailedTrackingOptions): Query<TrackingSeries[]> {
    // Wrapped in a list only because `answer` deals in lists; the observer below takes the single
    // item out again.
    const source = this.answer((days) => [days]);
    let newest: TrackedDays | null = null;
    return new BaseQuery<TrackingSeries[]>(
      (observer) => {
        let shown: TrackingSeries[] | null = null;
        const show = async (days: TrackedDays) => {
          newest = days;
          const series = await detailedSeries(days, options, (totals) => this.details.get(totals));
          // Newer days may have arrived during the wait, or the query may have been closed, which
          // sets `newest` to null. Either way this result is out of date and is dropped, so a slow
          // fetch cannot overwrite a later one.
          if (newest !== days || isEqual(series, shown)) return;
          shown = series;
          observer.changed(series);
        };
        source.observe({ changed: ([days]) => void show(days) });
      },
      () => {
        newest = null;
        source.close();
      },
    );
  }

  /** Undefined until there are data that count for the goal. */
  getTimeOfLastData(goal: GoalRecord) {
    // Asking for this alone also starts the reading, so a first call gives undefined and a later
    // one can succeed.
    this.follow();
    const { days } = this.tracked.getState();
    return days ? timeOfLastData(days, goal, this.getApp()) : undefined;
  }

  private answer<T>(compute: (days: TrackedDays, goals: GoalRecord[] | null) => T[] | null): Query<T[]> {
    const source = this.tracked.query();
    return new BaseQuery<T[]>(
      (observer) => {
        this.follow();
        source.observe({
          changed({ days, goals }) {
            const result = days && compute(days, goals);
            // Null holds the answer back, whereas an empty list is truthy and is delivered.
            if (result) observer.changed(result);
          },
        });
      },
      () => source.close(),
    );
  }

  /** Starts with the first query, which may come before `start`. */
  private follow() {
    if (this.isFollowing) return;
    // Set before subscribing, so that a call arriving during the steps below does not subscribe a
    // second time.
    this.isFollowing = true;
    const manager = this.getApp().getActivityManager();
    manager.queryGoals().observe({ changed: (goals) => this.tracked.setState({ goals }) });
    manager.queryWeightMeasurements().observe({
      changed: (weighings) => {
        this.weighings = weighings;
        this.renewDays();
      },
    });
    void this.followActivities();
    // The records are the same, but a new object in the state makes open queries compute with the
    // new date.
    onNewDay(() => this.renewDays());
    this.renewWithWeek();
  }

  /**
   * Queries would first answer as if the store were empty, so nothing is computed before they know better. Goals
   * and weighings are read along with the activities.
   */
  private async followActivities() {
    const app = this.getApp();
    const store = app.getStoreManager();
    const names = ["activityGoals", "weight_measurements", "activities"] as const;
    // Waits for all three even if one fails: a collection that cannot be read must not keep the
    // others from being shown.
    await Promise.allSettled(names.map((name) => store.getCollection(name).firstRead()));
    app
      .getActivityManager()
      .queryActivities()
      .observe({
        changed: (activities) => {
          this.activities = activities;
          this.renewDays();
        },
      });
  }

  /** The first result is computed at once, because the first screen waits for it; later ones when nothing moves. */
  private renewDays() {
    // While a renewal is waiting, further deliveries need none of their own: `renew` reads the
    // fields only when it runs and so picks up the latest lists.
    if (!this.activities || this.isRenewalDue) return;
    const renew = () => {
      this.isRenewalDue = false;
      this.tracked.setState({ days: new TrackedDays(this.activities ?? [], this.weighings) });
    };
    if (!this.tracked.getState().days) return renew();
    // Must come before the call: if the work runs immediately, `renew` clears the flag, and
    // setting it afterwards would block all later renewals.
    this.isRenewalDue = true;
    void this.getApp().getInteractionManager().runAfterInteractions(renew);
  }

  /** This week's values depend on its first day: the language's until the profile has come, then the user's. */
  private renewWithWeek() {
    const getFirstDay = () => dayjs().startOf("week").day();
    let firstDay = getFirstDay();
    this.getApp()
      .getUserPreferencesQuery()
      .observe({
        changed: () => {
          if (getFirstDay() === firstDay) return;
          firstDay = getFirstDay();
          // Changes no value, but makes the open queries compute again with the new week.
          this.tracked.setState({});
        },
      });
  }
}

export const newGoals = ({ app }: Pick<ComponentParts, "app">) => new Goals({ app, identifier: "goals" });
