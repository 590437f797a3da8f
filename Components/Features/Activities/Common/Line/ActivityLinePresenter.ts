/*
 * Turns an activity record into the props of its line in a list. The metrics are formatted when
 * the presenter is constructed; once a view is bound, it follows the time, the personal bests and
 * the user's preferences. Handlers store the new value first and then call `present`, because
 * `presentedData` merely reads the fields. The small picture is requested after a delay, and
 * releasing the view stops that timer.
 */
import {
  type ActivityRecord,
  ActivityTypeConsts,
  type AppImpl,
  activityTypeOf,
  type BaseMetric,
  type DocumentOptions,
  type FormattedValue,
  type Medal,
  type MetricType,
  type PersonalBestRecords,
  showsSpeed,
  type UserPreferences,
} from "@framework";
import type { ActivityAssets } from "@ui/ActivityFeature";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { LineOptions } from "@ui/FeatureComponent";
import { Theme } from "@ui/Theme/Theme";
import type { ActivityLineProps, LineMetric } from "./ActivityLineView";

type Parts = {
  app: AppImpl;
  activityRecord: ActivityRecord;
  /** Used if the activity has no name of its own. */
  title: string;
  assets: ActivityAssets;
  documentOptions?: DocumentOptions;
  featureOptions?: LineOptions;
};

/** No picture is requested for lines that are scrolled past in less time than this. */
const THUMBNAIL_DELAY = 250;

const { golf, trails } = ActivityTypeConsts;

/** Without a route, that is indoors, speed or heart rate say more than the distance. */
function defaultMetricOf({ bounding_box, aggregates, activity_type_id_hx }: ActivityRecord): MetricType {
  // A bounding box is the sign of a route. Without totals there is nothing to choose from, so the
  // distance is taken as well.
  if (bounding_box || !aggregates) return "distance";
  // An average of 0 counts as missing and falls through. A treadmill run with both speed and heart
  // rate shows "speed", an ordinary run without a route "pace".
  if (aggregates.speed_avg) return showsSpeed(activityTypeOf(activity_type_id_hx)) ? "speed" : "pace";
  if (aggregates.heartrate_avg) return "heartrate";
  // A distance of 0 counts as none, so an hour of weights shows its duration.
  return aggregates.distance_total ? "distance" : "duration";
}

/** What the service should draw. A trail has no picture but its route. */
function pictureMetricOf(record: ActivityRecord) {
  if (record.activity_type_id_hx === trails.activityId) return null;
  const metric = defaultMetricOf(record);
  // Distance and duration are both requested as "position". Speed, pace and heart rate keep their
  // own names, and `fetchThumbnail` chooses the colour by that name.
  return metric === "distance" || metric === "duration" ? "position" : metric;
}

export class ActivityLinePresenter extends BasePresenter<ActivityLineProps> {
  static override readonly missingApp = "ActivityLinePresenter: app parameter is required";
  private readonly parts: Parts;
  private readonly relativeTime;
  /**
   * Kept to compare with what the query delivers, since the metrics have been formatted with these
   * units.
   */
  private preferences: UserPreferences;
  private metrics: LineMetric[];
  private medal: Medal | null = null;
  /**
   * Once set, it is kept for the life of the presenter, and no further request is made.
   */
  private traceIcon: string | null = null;
  private thumbnailTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(parts: Parts) {
    super(parts);
    const { app, activityRecord } = parts;
    if (!activityRecord) throw new Error("ActivityLinePresenter: activityRecord parameter is required");
    this.parts = parts;
    // The session that writes the subtitle is the one `onBound` follows, so the line is presented
    // again when its relative date has to change.
    this.relativeTime = app.getRelativeTime().session();
    this.preferences = app.getUserPreferences();
    // `newMetrics` reads `parts`, so this has to come after that field is set.
    this.metrics = this.newMetrics();
  }

  presentedData(): ActivityLineProps {
    const { activityRecord, title, assets, documentOptions = {} } = this.parts;
    const { theme = "light", highlighted = false, showTrace = false, showArrow = true } = documentOptions;
    const { hierarchyUp = false, hierarchyDown = false, onWatch } = documentOptions;
    // A medal comes before highlighting, and highlighting before the theme: a highlighted run with
    // a gold medal gets "gold", and on the dark theme a plain one gets "darkBackground".
    const plainUsage = theme === "dark" ? "darkBackground" : "default";
    return {
      assets,
      title: activityRecord.labels?.name || title,
      subtitle: this.subtitle(hierarchyUp),
      metrics: this.metrics,
      theme,
      activityTypeViewUsage: this.medal ?? (highlighted || onWatch ? "highlighted" : plainUsage),
      isHighlighted: highlighted,
      showArrow,
      showTrace,
      traceIcon: this.traceIcon,
      traceStyle: activityRecord.bounding_box ? Theme.styles.traceIcon : Theme.styles.sparkIcon,
      hierarchyUp,
      hierarchyDown,
    };
  }

  protected override onBound() {
    this.queries.followTime(this.relativeTime, this.present);
    const { app } = this;
    // The handlers compare with the stored value before they present, so news about other
    // activities does not redraw this line.
    this.queries.follow(app.getPersonalBests().queryPersonalBests(), (records) => this.takeMedal(records));
    this.queries.follow(app.getUserPreferencesQuery(), (preferences) => this.takePreferences(preferences));
    // Each binding starts the delay anew, so a line that was scrolled past gets another chance
    // when it comes back.
    this.askForThumbnail();
  }

  /** Tries again to get a picture that could not be fetched before. */
  onTabPageVisibility() {
    // Without a view nobody would see the picture, and the next binding asks for it anyway.
    if (this.view) this.askForThumbnail();
  }

  protected override onReleased() {
    // Only the waiting is stopped. A request that has already been sent goes on, and its picture
    // is kept for the next binding.
    clearTimeout(this.thumbnailTimer);
  }

  private subtitle(isUnderItsDay: boolean) {
    const time = this.parts.activityRecord.start_datetime_user;
    // A missing or unreadable date gives an empty subtitle, as there is no time to format.
    if (Number.isNaN(Date.parse(time))) return "";
    // Below a heading for the day, the time of day is enough.
    if (isUnderItsDay) return this.app.getRelativeTime().buildTimeString(time);
    return this.relativeTime.getRelativeTimeSubscribeIfSooner(time, { showLastWeek: false });
  }

  private takeMedal(records: PersonalBestRecords) {
    // Bests are stored by activity id, and `overall` names the entry whose medal counts: with
    // `overall` "zone", a gold there beats a bronze for the distance. A missing entry gives null,
    // which takes an earlier medal away.
    const record = records[this.parts.activityRecord.id];
    const medal = record?.[record.overall]?.medal ?? null;
    if (medal === this.medal) return;
    this.medal = medal;
    this.present();
  }

  private takePreferences(preferences: UserPreferences) {
    // Compared by identity, so changed preferences have to arrive as a new object.
    if (preferences === this.preferences) return;
    this.preferences = preferences;
    // Units are part of the formatted texts, so the metrics must be built again. The subtitle
    // needs no such step because `presentedData` writes it each time.
    this.metrics = this.newMetrics();
    this.present();
  }

  private newMetrics(): LineMetric[] {
    const { activityRecord, featureOptions } = this.parts;
    const asked = featureOptions?.metricTypes ?? [];
    // An empty list counts as no wish and gives the default metric.
    const types = asked.length ? asked : [defaultMetricOf(activityRecord)];
    // `flatMap` drops a metric that came back as undefined, because `?? []` adds nothing to the
    // list.
    return types.flatMap((type) => this.newMetric(type) ?? []);
  }

  private newMetric(metricType: MetricType): LineMetric | undefined {
    const { app, activityRecord } = this.parts;
    const metric = app.getMetrics().getMetricForType(metricType);
    // Everything but the score becomes a text with a unit. An unknown type keeps its place with
    // empty texts, whereas a score without a metric is left out, since its bubble needs a number.
    if (metricType !== "activity_score")
      return { metricType, ...(metric ? this.format(metric) : { value: "", unit: "" }) };
    if (!metric) return undefined;
    const value = metric.getAggregateValue(activityRecord) ?? 0;
    return { metricType, value, formattedValue: metric.formatValue(value).value };
  }

  private format(metric: BaseMetric): FormattedValue {
    const { app, activityRecord } = this.parts;
    const preferred = app.getMetrics().getMetricForType(metric.getPreferredMetricType());
    const preferredValue = preferred?.getAggregateValue(activityRecord);
    // The metric's preferred type wins only if the activity has a value for it other than 0;
    // otherwise the requested metric is shown itself.
    if (preferred && preferredValue) return preferred.formatValue(preferredValue);
    // With no par for the course there is nothing to compare the round with, so "-" stands in for
    // a number.
    const isRoundWithoutPar =
      activityRecord.activity_type_id_hx === golf.activityId && !activityRecord.course_par;
    if (isRoundWithoutPar && metric.getType() === "golf_par")
      return { value: "-", unit: app.strings().metric_par };
    // A missing total is formatted as 0, so a run without totals still shows a distance.
    return metric.formatValue(metric.getAggregateValue(activityRecord) ?? 0);
  }

  private askForThumbnail() {
    // Clearing first leaves one timer at most: when the page becomes visible shortly after
    // binding, the delay starts over and only one request follows.
    clearTimeout(this.thumbnailTimer);
    if (this.parts.documentOptions?.showTrace && !this.traceIcon)
      this.thumbnailTimer = setTimeout(() => void this.fetchThumbnail(), THUMBNAIL_DELAY);
  }

  private async fetchThumbnail() {
    const { app, activityRecord } = this.parts;
    const link = activityRecord.links?.image;
    if (!link) return;
    const metric = pictureMetricOf(activityRecord);
    const { splitHeat, splitProgress } = Theme.colors;
    // `colour` starts with "#", which is cut off below: "#63c44d" is sent as "63C44D".
    const { gradientFallback: colour } = metric === "heartrate" ? splitHeat : splitProgress;
    // The size follows the same test as `traceStyle` in `presentedData`. Both have to agree, or
    // the picture would be stretched in its frame.
    const [width, height] = activityRecord.bounding_box
      ? [Theme.traceIconWidth, Theme.traceIconHeight]
      : [Theme.sparkIconWidth, Theme.sparkIconHeight];
    const thumbnail = await app
      .getActivityManager()
      .getActivityThumbnail(
        link,
        metric,
        width,
        height,
        colour.slice(1).toUpperCase(),
        Theme.activityListIconThickness,
      );
    // Without data `traceIcon` stays null, and so the next binding or change of the page's
    // visibility tries again.
    if (!thumbnail?.data) return;
    this.traceIcon = thumbnail.data;
    this.present();
  }
}
