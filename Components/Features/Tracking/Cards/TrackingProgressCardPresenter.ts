/*
 * Turns a feed document with series of body measurements into a card that shows the newest value
 * of each. The first series leads: it determines the footer, the time and the name used for
 * sharing. If its metric allows quick logging, a nested footer presenter takes a weight, and what
 * was logged then replaces the first value. The nested presenter redraws through this card and is
 * released with it.
 */
import {
  type AppImpl,
  type BaseMetric,
  type FeedDocument,
  getMetricTypeForTrackingType,
  type TrackingSeries,
  type TrackingType,
} from "@framework";
import { cardMenu, dismissEntry, shareEntry } from "@ui/SocialShare/cardMenu";
import { CardExtensionPresenter } from "../CardExtension/CardExtensionPresenter";
import { SharedCardPresenter } from "./SharedCardPresenter";
import type { ProgressValue, TrackingProgressCardProps } from "./TrackingProgressCardView";

type Parts = {
  app: AppImpl;
  doc: FeedDocument;
  /**
   * Gets the whole list of series, not just the first, so that the owner can tell what was
   * dismissed.
   */
  onCardDismissed?(progress: TrackingSeries[]): void;
};

function progressOf({ type, data }: FeedDocument) {
  if (type === "sport_tracking_activity" && "progressData" in data && data.progressData)
    return data.progressData;
  throw new Error("TrackingProgressCardPresenter(): wrong Document");
}

/** The latest value of something for which the user has no goal. */
export class TrackingProgressCardPresenter extends SharedCardPresenter<TrackingProgressCardProps> {
  private readonly series: TrackingSeries[];
  private readonly menu;
  private readonly footer: CardExtensionPresenter | null;
  /** A weight that was entered on the card. It is shown until the feed has it. */
  private logged: number | undefined;

  constructor({ app, doc, onCardDismissed }: Parts) {
    super({ app });
    // Has to be set before newFooter, which reads it.
    this.series = progressOf(doc);
    this.footer = this.newFooter();
    // Undefined for an empty list, hence the optional access from here on.
    const [first] = this.series;
    this.menu = cardMenu([
      shareEntry(app, () => this.sharing.share(`${first?.type} TrendCard`)),
      dismissEntry(app, () => first?.values && onCardDismissed?.(this.series)),
    ]);
  }

  presentedData(): TrackingProgressCardProps {
    const { series } = this;
    // The first series with a known metric gives the card its title and icon, so an unknown type
    // in front doesn't leave them blank.
    const metric = series.map(({ type }) => this.metricOf(type)).find(Boolean);
    const [first] = series;
    return {
      ...this.menu,
      ...this.sharing.presentedData(),
      title: metric?.getGroupNameString() ?? "",
      subtitle: this.subtitle(metric),
      icon: metric?.getGroupIcon({ theme: "light" }),
      trackingType: first?.type ?? "",
      values: series.map((one, index) => this.newValue(one, index)),
      footer: this.footer?.presentedData(),
    };
  }

  /**
   * Passed on by hand because the footer has no view of its own; it returns to its normal state
   * this way.
   */
  protected override onReleased() {
    this.footer?.viewWillNotUpdate();
  }

  private metricOf(type: TrackingType) {
    return this.app.getMetrics().getMetricForType(getMetricTypeForTrackingType(type));
  }

  /** Null unless it is a weight: nothing else can be entered by hand. */
  private newFooter() {
    const { app, series } = this;
    const [first] = series;
    // The check also keeps types that can't be logged away from CardExtensionPresenter, whose
    // constructor throws for what it doesn't know.
    if (!first || !this.metricOf(first.type)?.canDoQuickLog()) return null;
    // Values are read as newest first. Without any, the weight is 0 and newGoal is false, so the
    // footer asks for a weight and opens an empty field. With one from today, it suggests setting
    // a goal.
    const [newest] = first.values;
    return new CardExtensionPresenter({
      app,
      data: {
        value: newest?.value ?? 0,
        type: first.type,
        achieved: false,
        doingWell: true,
        newGoal: Boolean(newest),
        timeLastChanged: newest?.time,
      },
      handleUpdate: this.present,
      // Called after the service has stored the weight and before the footer shows its success.
      valueLogged: (kilograms) => {
        this.logged = kilograms;
        this.present();
      },
    });
  }

  private newValue({ type, values }: TrackingSeries, index: number): ProgressValue {
    const metric = this.metricOf(type);
    // The footer belongs to the first series, so a logged weight must not replace the value of
    // another one.
    const newest = index === 0 && this.logged !== undefined ? this.logged : values[0]?.value;
    // A type without a metric keeps its place in the list, with empty texts.
    return {
      type,
      name: metric?.getProgressString() ?? "",
      ...(metric?.formatValue(newest) ?? { value: "", unit: "" }),
    };
  }

  /**
   * For measurements that belong to a night, the metric has the time worded accordingly; it also
   * decides whether the hour appears next to a date. Without a metric or a value there is no
   * subtitle.
   */
  private subtitle(metric: BaseMetric | undefined) {
    const time = this.series[0]?.values[0]?.time;
    if (!metric || !time) return "";
    return this.session.getRelativeTimeSubscribeIfSooner(time, {
      night: metric.usesNightForTimes(),
      showTimeNextToDate: !metric.prefersNoTimeInTimeStamp(),
    });
  }
}
