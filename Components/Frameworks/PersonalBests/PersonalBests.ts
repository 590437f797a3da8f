/*
 * Keeps the medals of the user's activities up to date and turns them into texts and values.
 * start() watches three sources: the rankings and the profile lead to renew(), which computes the
 * records again, while the activities just fill a map. Records hold ids and positions but no
 * measured values, so a description is worked out from that map when it is asked for. A missing
 * activity, text or value gives undefined or an empty string, not an error.
 */
import { activityTypeOf } from "../Activities/activityTypes";
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import { DEFAULT_PREFERENCES, preferencesOf } from "../Application/UserPreferences";
import { isEqual } from "../Basics/isEqual";
import { Units } from "../Localization/Units";
import type { BaseMetric } from "../Metrics/Quantities/BaseMetric";
import type { MetricType } from "../Metrics/Quantities/MetricType";
import { UNKNOWN_2DIGITS } from "../Metrics/Quantities/unknownValues";
import { taggedLog } from "../Native/Log";
import { newQueryable } from "../Queries/Queryable";
import { newQueryDecorator } from "../Queries/QueryDecorator";
import type { ActivityRecord } from "../Records/ActivityRecord";
import type { Rankings } from "../Records/Rankings";
import { observeItem } from "../Store/observeItem";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import { awardMedals } from "./awardMedals";
import type { PersonalBestEntry, PersonalBestRecord, PersonalBestRecords } from "./PersonalBestRecord";
import type { AutoPauses } from "./rankingCategories";
import { trophies } from "./trophies";

/**
 * The metric goes along with its value, because measure() chooses between two and the chosen one
 * has to format it.
 */
type MeasuredValue = { value: number; metric: BaseMetric };

const TWO_DIGITS = { minimumFractionDigits: 2, maximumFractionDigits: 2 };

const { debug } = taggedLog("PersonalBestsImpl");

/** Awards medals to the activities that the service ranks highest, and describes them. */
export class PersonalBests extends BaseComponent {
  private readonly state = newQueryable<{ records: PersonalBestRecords }>({ records: {} }, "PERSONAL_BEST");
  private activities = new Map<number, ActivityRecord>();
  /**
   * While this is null, renew() publishes no medals.
   */
  private rankings: Rankings | null = null;
  /** Undefined until the profile has come. */
  private autoPauses: AutoPauses | undefined;
  /**
   * The unit of the latest renewal, kept to notice a change.
   */
  private unit = DEFAULT_PREFERENCES.unitOfLength;

  override start() {
    const app = this.getApp();
    void observeItem(app, StoreManagerKeys.Rankings, (rankings) => {
      // Kept even if renew() cannot use them yet: the profile's callback calls it again once
      // autoPauses is set.
      this.rankings = rankings;
      this.renew();
    });
    app
      .getActivityManager()
      .queryActivities()
      .observe({
        changed: (activities) => {
          // A new map each time, so that removed activities disappear. Medals need no renewal
          // here, as they depend on rankings, pauses and unit alone.
          this.activities = new Map(activities.map((activity) => [activity.id, activity]));
        },
      });
    app
      .getUserManager()
      .query()
      .observe({
        changed: ({ profileInfo }) => {
          const { content } = profileInfo;
          if (!content) return;
          // Null says that the profile has come but tells nothing of pauses. Undefined would keep
          // renew() waiting.
          const autoPauses = content.user_prefs?.auto_pauses_enabled ?? null;
          const { unitOfLength } = preferencesOf(content);
          // Other changes of the profile do not touch the medals, so observers are not disturbed.
          if (unitOfLength === this.unit && isEqual(autoPauses, this.autoPauses)) return;
          this.autoPauses = autoPauses;
          this.unit = unitOfLength;
          this.renew();
        },
      });
  }

  queryPersonalBests() {
    return newQueryDecorator(this.state.query(), ({ records }) => records);
  }

  /**
   * For speeds the name includes the distance: the fastest "10km" run looks up
   * title_zone_run_10km_0, the longest run title_distance_run_0. A run alone in its ranking has no
   * rank to tell and looks up title_only_run_10km.
   */
  getTitle({ type, only, activityType, name, position }: PersonalBestEntry): string | undefined {
    if (only) return this.text(`title_only_${activityType}_${name}`);
    return this.text(`title_${type}_${activityType}${type === "zone" ? `_${name}` : ""}_${position}`);
  }

  getTag({ position }: PersonalBestEntry) {
    return this.text(`tag_${position}`);
  }

  getTrophyIcon(record: PersonalBestRecord | undefined) {
    const entry = record?.[record.overall];
    return entry && trophies[entry.position];
  }

  getDescription(record: PersonalBestRecord): string | undefined {
    const entry = record[record.overall];
    if (!entry) return undefined;
    const { only, metricType, position } = entry;
    const text = this.text(
      only ? `description_only_fixed_distance_${metricType}` : `description_${metricType}_${position}`,
    );
    // A lone activity has nothing to be compared with, so its own value goes into the text; the
    // others show a difference. If the text or the value is missing there is no description,
    // rather than one with a gap.
    const value = only ? this.getFormatedValueUnit(entry) : this.differenceOf(entry);
    if (!text || !value) return undefined;
    return this.getApp()
      .getLocalizer()
      .substituteKey(text, only ? metricType : "diff", value);
  }

  getFormatedValueUnit({ activityId, metricType }: PersonalBestEntry): string {
    const measured = this.measure(activityId, metricType);
    return measured ? measured.metric.formatValueAndUnit(measured.value) : "";
  }

  private renew() {
    if (this.autoPauses === undefined) return;
    // Without rankings the records become empty, which also takes away medals shown before.
    const records = this.rankings ? awardMedals(this.rankings, this.autoPauses, this.unit) : {};
    debug(`PersonalBest: ${Object.keys(records)}`);
    this.state.setState({ records });
  }

  /**
   * The names are put together at run time, so a string may not exist; callers have to expect
   * undefined.
   */
  private text(name: string): string | undefined {
    const strings: Partial<Record<string, string>> = this.getApp().strings();
    return strings[`personal_best__${name}`];
  }

  /** The difference to the activity that it is compared with. */
  private differenceOf({ activityId, comparableActivityId, metricType }: PersonalBestEntry) {
    if (comparableActivityId === undefined) return undefined;
    if (metricType === "distance") return this.distanceBetween(activityId, comparableActivityId);
    const [one, other] = [activityId, comparableActivityId].map((id) => this.measure(id, metricType));
    // The sign is dropped, because the text is chosen by position and so can tell which of the two
    // is better. Values of 300 and 280 give 20.
    return one && other && one.metric.formatValueAndUnit(Math.abs(one.value - other.value));
  }

  private distanceBetween(...ids: [number, number]) {
    const [one, other] = ids.map((id) => this.activities.get(id));
    if (!one || !other) return undefined;
    const app = this.getApp();
    const { unitOfLength } = app.getUserPreferences();
    // Zero marks an activity without a bounding box or a total. The test of `a && b` then shows
    // the sign for unknown values, not a misleading difference. With 12000 m and 10500 m the
    // difference is 1500 m, which is 1.5 km and is written with two decimals.
    const [a, b] = [one, other].map(({ bounding_box, aggregates }) =>
      bounding_box ? (aggregates?.distance_total ?? 0) : 0,
    );
    const value =
      a && b
        ? app.getLocalizer().formatNumber(Units.convertLength(Math.abs(a - b), "m", unitOfLength), TWO_DIGITS)
        : UNKNOWN_2DIGITS;
    const strings = app.strings();
    return app
      .getLocalizer()
      .substituteValues(strings.metric_value_unit_pair, value, Units.toStringShort(strings, unitOfLength));
  }

  /** Measured while moving, unless automatic pauses are off for the sport. */
  private measure(activityId: number, metricType: MetricType): MeasuredValue | undefined {
    const activity = this.activities.get(activityId);
    if (!activity) return undefined;
    const metrics = this.getApp().getMetrics();
    const metric = metrics.getMetricForType(metricType);
    const moving = metrics.getMetricForType(metric?.getPreferredMetricType());
    // The first metric with a value other than zero wins. A moving value of zero, or none at all,
    // falls back to the plain metric, and the result is undefined if that has none either.
    for (const one of [this.pausesByHand(activity) ? undefined : moving, metric]) {
      const value = one?.getAggregateValue(activity);
      if (one && value) return { value, metric: one };
    }
  }

  private pausesByHand({ activity_type_id_hx }: ActivityRecord) {
    // With { RUN: false } a run counts as paused by hand, and so does a sport that the list leaves
    // out. Without a list, or for an unknown sport, the moving value is still tried.
    const { fullType } = activityTypeOf(activity_type_id_hx);
    return fullType !== undefined && this.autoPauses && !this.autoPauses[fullType];
  }
}

export const newPersonalBests = ({ app }: Pick<ComponentParts, "app">) =>
  new PersonalBests({ app, identifier: "personalBest" });
