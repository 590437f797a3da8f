import {
  activityTypeOf,
  type GoalEditRecord,
  type GoalRecord,
  type TrackingType,
  type UserPreferences,
  type UserProfile,
} from "@framework";
import { type GoalKind, offeredTypes } from "./goalKinds";
import { findTarget, type GoalIdentity, toPeriod, toShown, toStored } from "./goalTargets";

/** In the user's unit. */
const WEIGHT_TO_LOSE = 2;

const isSame = (one: GoalIdentity, other: GoalIdentity) =>
  (["activity", "metric", "period", "source"] as const).every((key) => one[key] === other[key]);

/** The goal that the user is putting together. */
export class GoalDraft {
  isOn = true;
  isValid = true;
  private value = 0;
  private isEntered = false;
  private goal: GoalIdentity;
  private storedGoals: GoalRecord[] = [];
  private traits: string[] = [];
  private kilograms: number | undefined;

  constructor(
    private readonly kind: GoalKind,
    private readonly edited: GoalRecord | undefined,
    private readonly getPreferences: () => UserPreferences,
  ) {
    this.goal = { ...(edited?.full_type ?? kind.first) };
    if (edited) this.takeTargetOf(edited);
    else this.resetTarget();
  }

  get identity(): Readonly<GoalIdentity> {
    return this.goal;
  }

  /** The value in the field. Null if the text is no valid number. */
  get target() {
    return this.isValid ? this.value : null;
  }

  get spec() {
    return findTarget(this.goal, this.getPreferences());
  }

  get activities() {
    return this.kind.activities && offeredTypes(this.kind.activities, this.traits);
  }

  get metrics() {
    const metrics = offeredTypes(this.kind.metrics, this.traits);
    const hasDistance = activityTypeOf(Number(this.goal.activity)).goal?.distance !== "none";
    return hasDistance ? metrics : metrics.filter((one) => one !== "distance_sum");
  }

  takeStoredGoals(goals: GoalRecord[]) {
    this.storedGoals = goals;
  }

  /** The profile may arrive late. It must not replace what the user has already entered. */
  takeProfile({ traits = [], user_metrics }: UserProfile) {
    const isWeightNew = this.kilograms === undefined;
    this.traits = traits.map(({ trait }) => trait);
    this.kilograms = user_metrics?.weight_kg;
    if (isWeightNew && !this.isEntered && this.lighterWeight() !== undefined) this.resetTarget();
  }

  enter(value: number | null) {
    this.isEntered = true;
    this.isValid = value !== null;
    if (value !== null) this.value = value;
  }

  chooseMetric(metric: TrackingType) {
    this.goal = { ...this.goal, metric };
    this.resetTarget();
  }

  /** Restores what the user had set for that sport, or else starts with the number of activities. */
  chooseActivity(activity: string) {
    this.goal = { ...this.goal, activity };
    const { metrics } = this;
    const remembered = this.storedGoals.find(
      ({ full_type }) =>
        metrics.includes(full_type.metric) && isSame(full_type, { ...this.goal, metric: full_type.metric }),
    );
    this.chooseMetric(remembered?.full_type.metric ?? "activities_sum");
  }

  switchPeriod() {
    const period = this.goal.period === "weekly" ? "monthly" : "weekly";
    this.goal = { ...this.goal, period };
    this.setTarget(toPeriod(period, this.value));
  }

  /** What to send to the service. If the goal replaces another one, that one is switched off first. */
  edits(): GoalEditRecord[] {
    const { edited, goal, isOn } = this;
    const edits: GoalEditRecord[] = [];
    if (edited && (!isOn || !isSame(edited.full_type, goal)))
      edits.push({ active: false, full_type: edited.full_type, type: edited.type });
    if (isOn) {
      const value = String(toStored(goal.metric, this.value, this.getPreferences()));
      edits.push({ active: true, full_type: goal, type: goal.metric, targets: [{ value }] });
    }
    return edits;
  }

  private resetTarget() {
    const lighter = this.lighterWeight();
    const remembered = this.storedGoals.find(({ full_type }) => isSame(full_type, this.goal));
    if (lighter !== undefined) this.setTarget(lighter);
    else if (remembered) this.takeTargetOf(remembered);
    else this.setTarget(this.spec?.initial ?? 0);
  }

  /** First suggestion for a weight goal: a little less than the present weight. */
  private lighterWeight() {
    const isNew = this.goal.metric === "weight" && this.edited?.type !== "weight";
    return isNew && this.kilograms
      ? toShown("weight", this.kilograms, this.getPreferences()) - WEIGHT_TO_LOSE
      : undefined;
  }

  private takeTargetOf({ type, targets }: GoalRecord) {
    this.setTarget(toShown(type, Number(targets?.at(-1)?.value ?? 0), this.getPreferences()));
  }

  private setTarget(value: number) {
    this.value = value;
    this.isEntered = false;
    this.isValid = true;
  }
}
