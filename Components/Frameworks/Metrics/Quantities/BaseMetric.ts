/*
 * Describes a quantity by a spec and answers questions about it: names, icons, units, its value in
 * an activity, its text and its axis. Values are kept in the base unit of the spec and converted
 * only when they are shown or entered. Subclasses such as durations and paces override formatting
 * or comparison and inherit the rest. Preferences and strings are read from the app on each call,
 * so a metric follows changes to them.
 */
import type { AppImpl } from "@framework/Application/AppImpl";
import type { DurationOptions } from "@framework/Localization/Localizer";
import type { StringTable } from "@framework/Localization/locales";
import { Units } from "@framework/Localization/Units";
import type { Picture } from "@framework/Pictures/icon";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import type { PictureTheme } from "../Pictures/pictures";
import { type ChangeType, defaultChangeType } from "./changeTypes";
import { ONE_DIGIT } from "./digits";
import type { MetricSpec } from "./MetricSpec";
import { type NiceRange, scaledNiceRange } from "./niceRange";
import { UNKNOWN_2DIGITS } from "./unknownValues";

/**
 * Null and undefined both mean that there is no value; 0 is a value here.
 */
export type MetricValue = number | null | undefined;
/** Number and unit apart, for views that set them in two styles. */
export type FormattedValue = { value: string; unit: string };
export type MetricParts = { app: AppImpl };
export type IconOptions = { theme?: PictureTheme };

/** One measured quantity: where to find its value, how to format, compare and draw it. */
export class BaseMetric {
  private readonly app: AppImpl;
  private readonly spec: MetricSpec;

  constructor({ app }: MetricParts, spec: MetricSpec) {
    this.app = app;
    this.spec = spec;
  }

  getApp() {
    return this.app;
  }

  getType() {
    return this.spec.type;
  }

  getName() {
    // A name is always a string, whereas the other texts are null when the spec has none.
    return this.textOf(this.spec.nameId) ?? "";
  }

  getGoalString() {
    return this.textOf(this.spec.goalStringId);
  }

  getProgressString() {
    return this.textOf(this.spec.progressStringId);
  }

  getGroupNameString() {
    return this.textOf(this.spec.groupNameStringId);
  }

  getIcon({ theme = "dark" }: IconOptions = {}): Picture {
    return this.spec.icon[theme];
  }

  getGroupIcon(options: IconOptions = {}): Picture {
    // Without a group icon the metric's own icon is used, in the same theme.
    return this.spec.groupIcon?.[options.theme ?? "dark"] ?? this.getIcon(options);
  }

  getUnitType() {
    return this.spec.unitType;
  }

  getBaseUnit() {
    return this.spec.baseUnit;
  }

  /** The unit in which the user enters values. */
  getUserUnit(): string {
    const { unitOfMass, unitOfLength } = this.app.getUserPreferences();
    const userUnits: Partial<Record<string, string>> = { mass: unitOfMass, length: unitOfLength };
    // Only mass and length follow the preferences here; other kinds are entered in their base
    // unit.
    return userUnits[this.spec.unitType] ?? this.spec.baseUnit;
  }

  convertValueToUserUnits(value: number) {
    return Units.convert(this.spec.unitType, value, this.spec.baseUnit, this.getUserUnit());
  }

  convertValueFromUserUnits(value: number) {
    // The reverse of `convertValueToUserUnits`; entered values have to pass through it before they
    // are stored or compared in the base unit.
    return Units.convert(this.spec.unitType, value, this.getUserUnit(), this.spec.baseUnit);
  }

  /** A total of 0 counts as missing, unless the metric computes its value itself. */
  getAggregateValue(record: ActivityRecord): number | null {
    const { type, aggregateValue, computeValue } = this.spec;
    // A computed value is returned untouched, so here 0 remains 0 and does not become null.
    if (computeValue) return computeValue(record);
    // A spec needs one of the two sources. Having neither is a mistake in the spec and not missing
    // data, so it is not hidden behind a null.
    if (!aggregateValue) throw new Error(`Invalid Metric with type ${type}`);
    const value = record.aggregates?.[aggregateValue];
    // Undefined, 0, NaN and infinite totals all become null, which lets
    // `getPreferredValueOfMetric` go on to its next candidate.
    return value && Number.isFinite(value) ? value : null;
  }

  getTimeSeries() {
    return null;
  }

  formatValue(value: MetricValue, _options?: DurationOptions): FormattedValue {
    const { unitType, baseUnit, displayUnit, digits = ONE_DIGIT, unknownValue = UNKNOWN_2DIGITS } = this.spec;
    // The unit for display may differ from the one for entry: `displayUnit` decides if the spec
    // has it, otherwise the entry unit is used.
    const shownUnit = displayUnit?.(this.app.getUserPreferences()) ?? this.getUserUnit();
    const unit = Units.toStringShort(this.app.strings(), shownUnit);
    // The unit is returned even without a value, so a view can still show it next to the unknown
    // text.
    if (value == null) return { value: unknownValue, unit };
    const shown = Units.convert(unitType, value, baseUnit, shownUnit);
    // The digits are chosen by the converted number, since its size depends on the unit shown.
    const options = typeof digits === "function" ? digits(shown) : digits;
    return { value: this.app.getLocalizer().formatNumber(shown, options), unit };
  }

  formatValueAndUnit(value: MetricValue, options?: DurationOptions) {
    // Goes through the overridable method, so durations and paces appear here in their own format.
    const text = this.formatValue(value, options);
    const { metric_value_unit_pair } = this.app.strings();
    // The localized pattern decides the order and spacing of number and unit.
    return this.app.getLocalizer().substituteValues(metric_value_unit_pair, text.value, text.unit);
  }

  getChangeType(current: MetricValue, previous: MetricValue): ChangeType {
    return defaultChangeType(current, previous);
  }

  niceRange(min: number, max: number, partitions: number): NiceRange {
    // The step may depend on the preferences, so that an axis has round numbers in the user's
    // unit; without one it is 1.
    return scaledNiceRange(this.spec.axisStep?.(this.app.getUserPreferences()) ?? 1, min, max, partitions);
  }

  getEditStep() {
    return this.spec.editStep?.(this.app.getUserPreferences()) ?? 1;
  }

  roundValueToEditStep(value: number) {
    // Counts the decimals in the text of the step. A step of 0.5 gives a factor of 10, so 72.46
    // becomes 724.6, then 725 and at last 72.5. A whole step has no part after the point, which
    // leaves a factor of 1.
    const factor = 10 ** (String(this.getEditStep()).split(".")[1]?.length ?? 0);
    // Rounded to the 15 digits that a decimal text keeps: 1.005 * 100 is 100.49999999999999.
    return Math.round(Number((value * factor).toPrecision(15))) / factor;
  }

  canDoQuickLog() {
    return this.spec.quickLog ?? false;
  }

  getRelatedTrackingTypes() {
    // Never undefined, because `getMetricForTrackingType` calls `includes` on the result.
    return this.spec.relatedTrackingTypes ?? [];
  }

  getRelevantValue(name: string): number | undefined {
    return this.spec.relevantValues?.[name];
  }

  getPreferredMetricType() {
    return this.spec.preferredMetricType;
  }

  getOffsetInHoursForStartOfDay() {
    return this.spec.offsetInHoursForStartOfDay;
  }

  prefersNoTimeInTimeStamp() {
    return this.spec.prefersNoTimeInTimeStamp ?? false;
  }

  usesNightForTimes() {
    return this.spec.usesNightForTimes ?? false;
  }

  /**
   * Gives null both for a spec without the key and for a key without a text.
   */
  private textOf(key: keyof StringTable | undefined): string | null {
    return (key && this.app.strings()[key]) ?? null;
  }
}

/**
 * Lets a metric be described before there is an app; the object is made when the factory is called
 * with one.
 */
export type MetricFactory = (parts: MetricParts) => BaseMetric;

/** The factory of one metric: its kind, and what it is a quantity of. */
export const metricOf =
  <Spec>(Kind: new (parts: MetricParts, spec: Spec) => BaseMetric, spec: Spec): MetricFactory =>
  (parts) =>
    new Kind(parts, spec);
