/*
 * Gathers goals for sports, for the watch and for the body, and offers them as one list. The
 * queries answer independently, so partial answers are kept in `sports` and `body` until each is
 * complete. Each half is then turned into documents, and both must exist before the first offer.
 * Devices, traits and dismissals affect only the body half, which is built again when they change.
 */
import { isEqual } from "@framework/Basics/isEqual";
import type { DeviceRecord } from "@framework/Devices/DeviceRecord";
import type { GoalProgress } from "@framework/Goals/goalProgress";
import type { TrackingSeries } from "@framework/Goals/trackingSeries";
import type { TrackingType } from "@framework/Goals/trackingTypes";
import type { PeriodDescription } from "@framework/Periods/periods";
import type { DismissedCardEntry } from "../DismissedCardEntry";
import { observeDismissedCards } from "../dismissedCards";
import type { FeedDocument } from "../FeedDocument";
import { bodyDocuments } from "./bodyDocuments";
import { LatestSource } from "./LatestSource";
import { sportGoalDocuments, watchGoalDocuments } from "./sportDocuments";

const BODY_TYPES: TrackingType[] = ["fat_percentage", "muscle_percentage", "weight"];
const WELLNESS_TYPES: TrackingType[] = [...BODY_TYPES, "sleep", "resting_heartrate"];

const since = (period: "week" | "day"): PeriodDescription => ({
  period,
  offsetCount: 0,
  offsetPeriod: period,
});

type SportGoals = { ofSports: GoalProgress[]; ofWatch: GoalProgress[] };
type Body = { goals: GoalProgress[]; measured: TrackingSeries[] };

/**
 * Tests for presence, not for content: an empty array is truthy, so a user without goals still
 * counts as answered.
 */
const isComplete = <T extends object>(parts: Partial<T>, ...names: (keyof T)[]): parts is T =>
  names.every((name) => parts[name]);

/** Progress towards the goals for sports, for the day and for the body. */
export class LatestGoals extends LatestSource {
  readonly type = "sport_tracking_activity";
  private readonly sports: Partial<SportGoals> = {};
  private readonly body: Partial<Body> = {};
  private sportDocuments: FeedDocument[] | null = null;
  private bodyDocuments: FeedDocument[] | null = null;
  private devices: DeviceRecord[] = [];
  private traits: string[] = [];
  /**
   * Null until the dismissals are known. `renewBody` does not wait for them but passes the null
   * on.
   */
  private dismissals: DismissedCardEntry[] | null = null;

  start() {
    const { app } = this;
    const goals = app.getGoals();
    void observeDismissedCards(app, (dismissals) => {
      this.dismissals = dismissals;
      this.renewBody();
    });
    goals
      .queryGoals({ sourceTypes: ["activity"] })
      .observe({ changed: (ofSports) => this.takeSports({ ofSports }) });
    goals
      .queryGoals({ sourceTypes: ["tracking"], period: [since("week"), since("day")] })
      .observe({ changed: (ofWatch) => this.takeSports({ ofWatch }) });
    goals
      .queryTracking({ types: WELLNESS_TYPES, useLastDataTime: true })
      .observe({ changed: (measured) => this.takeBody({ measured }) });
    goals
      .queryGoals({ sourceTypes: ["body"], types: BODY_TYPES })
      .observe({ changed: (bodyGoals) => this.takeBody({ goals: bodyGoals }) });
    app
      .getUserManager()
      .query()
      .observe({
        changed: ({ profileInfo }) => {
          const traits = (profileInfo.content?.traits ?? []).map(({ trait }) => trait);
          // The user record may change for many reasons; only other traits are worth a renewal. A
          // user without traits equals the initial empty list, and the body documents then come
          // from `takeBody`.
          if (isEqual(traits, this.traits)) return;
          this.traits = traits;
          this.renewBody();
        },
      });
  }

  /** Only users with a device are reminded to use it. */
  updateDevices(devices: DeviceRecord[]) {
    // Compares by content, so a new array with equal devices causes no work.
    if (isEqual(devices, this.devices)) return;
    this.devices = devices;
    this.renewBody();
  }

  private takeSports(news: Partial<SportGoals>) {
    // `Object.assign` returns its target, so `held` is `this.sports` itself with the news added.
    // If only `ofWatch` arrives, the earlier `ofSports` remains in use.
    const held = Object.assign(this.sports, news);
    if (!isComplete(held, "ofSports", "ofWatch")) return;
    const { ofSports, ofWatch } = held;
    this.sportDocuments = this.attempt(() => [
      ...sportGoalDocuments(ofSports),
      ...watchGoalDocuments(ofWatch),
    ]);
    this.offerAll();
  }

  private takeBody(news: Partial<Body>) {
    Object.assign(this.body, news);
    this.renewBody();
  }

  private renewBody() {
    const { app, body, devices, traits, dismissals } = this;
    // Traits, devices or dismissals may arrive before the measurements. They are already stored by
    // then, and the later call from `takeBody` uses them.
    if (!isComplete(body, "goals", "measured")) return;
    this.bodyDocuments = this.attempt(() => bodyDocuments(app, { ...body, devices, traits, dismissals }));
    this.offerAll();
  }

  /**
   * The manager replaces all documents of this type at once and takes the first offer as this
   * source's delivery. Offering one half alone would publish a feed without the other, or remove
   * it. Later, a change in one half goes out with the last state of the other.
   */
  private offerAll() {
    if (this.sportDocuments && this.bodyDocuments)
      this.offer([...this.sportDocuments, ...this.bodyDocuments]);
  }
}
