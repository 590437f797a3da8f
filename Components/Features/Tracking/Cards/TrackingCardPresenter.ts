/*
 * Turns a feed document about an activity goal into a card with one or two progress rings. The
 * constructor checks the document and settles where the goal comes from, and most later choices
 * follow from that: goals from the web show one ring and can be edited at once, others show the
 * day and its week and become editable when the user's profile allows it. Time, preferences and
 * profile are followed while the card is bound, and their changes lead to a new presentation.
 */
import {
  type AppImpl,
  afterValue,
  dayjs,
  type FeedDocument,
  type GoalRecord,
  type SportGoal,
  type StringTable,
  type TrackingType,
} from "@framework";
import { findActivityFeature } from "@ui/ActivityFeature";
import { getUi } from "@ui/getUi";
import { pictures } from "@ui/Pictures/pictures";
import { cardMenu, editEntry, shareEntry } from "@ui/SocialShare/cardMenu";
import { formatTotal } from "./formatTotal";
import { SharedCardPresenter } from "./SharedCardPresenter";
import type { GoalRing, TrackingCardProps } from "./TrackingCardView";

const DAYS_A_WEEK = 7;

const periods: Partial<Record<string, keyof StringTable>> = {
  daily: "goals_timeframe_today",
  weekly: "goals_timeframe_this_week",
};

function sportGoalOf({ type, data }: FeedDocument): SportGoal {
  // The aggregates are required as well, because rings() reads its totals from them without a
  // further check.
  if (type === "sport_tracking_activity" && "activityGoal" in data && data.activityAggregates) return data;
  throw new Error("TrackingCardPresenter(): wrong Document");
}

/**
 * The last entry of the list counts, cut to a whole number: "7500.9" gives 7500. A missing list,
 * an empty one or a value that isn't a number gives 0, which newRing treats as no target.
 */
const targetOf = ({ targets }: GoalRecord) => Math.trunc(Number(targets?.at(-1)?.value ?? 0)) || 0;

/** Progress towards a goal for the day, the week or the month. */
export class TrackingCardPresenter extends SharedCardPresenter<TrackingCardProps> {
  static override readonly missingApp = "TrackingCardPresenter(): app parameter is required";
  private readonly data: SportGoal;
  /**
   * True for any source but "web".
   */
  private readonly isOfWatch: boolean;
  private readonly trackingType: TrackingType;
  /**
   * Starts as false for a goal of the watch, until the profile has been seen to carry the needed
   * trait.
   */
  private canEdit: boolean;

  constructor({ app, doc }: { app: AppImpl; doc: FeedDocument }) {
    super({ app });
    this.data = sportGoalOf(doc);
    const { type, full_type } = this.data.activityGoal;
    this.isOfWatch = full_type.source !== "web";
    this.trackingType = app.getGoals().getTrackingType(type);
    this.canEdit = !this.isOfWatch;
  }

  presentedData(): TrackingCardProps {
    const { app, canEdit } = this;
    const entries = [
      editEntry(app, () => this.edit()),
      shareEntry(app, () => this.sharing.share("GoalCard")),
    ];
    // Without the right to edit, the whole menu is empty, so sharing isn't offered either.
    return {
      ...this.heading(),
      ...cardMenu(canEdit ? entries : []),
      ...this.sharing.presentedData(),
      subtitle: this.subtitle(),
      rings: this.rings(),
    };
  }

  protected override onBound() {
    super.onBound();
    // The right to edit a web goal doesn't depend on the profile.
    if (!this.isOfWatch) return;
    this.queries.follow(this.app.getUserManager().query(), ({ profileInfo }) => {
      const canEdit = !!profileInfo.content?.traits?.some(({ trait }) => trait === "CanSyncSettings");
      // The profile can change for many other reasons; the card is presented again only if the
      // answer differs.
      if (canEdit === this.canEdit) return;
      this.canEdit = canEdit;
      this.present();
    });
  }

  private heading() {
    const { app, data, isOfWatch, trackingType } = this;
    if (isOfWatch) {
      const metric = app.getMetrics().getMetricForTrackingType(trackingType);
      return { title: metric?.getGoalString() ?? "", icon: metric?.getIcon({ theme: "light" }) };
    }
    // An activity such as "all" parses to NaN. Without a feature that has assets, the card falls
    // back to the title for all activities.
    const sport = findActivityFeature(app, Number.parseInt(data.activityGoal.full_type.activity, 10));
    const assets = sport?.getAssets?.();
    return assets
      ? { title: assets.name, icon: assets.lightIcon }
      : { title: app.strings().goals_activity_all_activities, icon: pictures.ic_flash_grey };
  }

  private subtitle() {
    const { app, data } = this;
    const time = data.time ?? app.getGoals().getTimeOfLastData(data.activityGoal);
    if (!time) return "";
    // A time ahead of the device's clock, for instance from a watch that runs fast, is shown as
    // now.
    const past = time.isAfter(dayjs()) ? dayjs() : time;
    return this.session.getRelativeTimeSubscribeIfSooner(past, { dontShowFutureTimes: true });
  }

  private rings(): GoalRing[] {
    const { activityAggregates, activityGoal } = this.data;
    const { all = 0, daily = 0, weekly = 0 } = activityAggregates;
    // Whatever is neither daily nor weekly is labelled as this month.
    const period = periods[activityGoal.full_type.period] ?? "goals_timeframe_this_month";
    const target = targetOf(activityGoal);
    // A goal of the watch is measured by the day's total, one from the web by the total of its
    // whole period.
    const first = this.newRing(period, this.isOfWatch ? daily : all, target);
    if (!this.isOfWatch) return [first];
    // The week is measured against seven daily targets: with 10000 a day and 35000 so far, the
    // second ring stands at 100 * 35000 / 70000 = 50 percent.
    return [first, this.newRing("goals_timeframe_this_week", weekly, DAYS_A_WEEK * target)];
  }

  /**
   * Progress isn't capped: 12000 of 10000 gives 120. A target of 0 gives 0 and avoids a division
   * by zero. The unit is added to the goal only in the subtitle; the total keeps value and unit
   * apart for the view.
   */
  private newRing(period: keyof StringTable, total: number, target: number): GoalRing {
    const { app, trackingType } = this;
    const strings = app.strings();
    const goal = formatTotal(app, trackingType, target);
    return {
      ...formatTotal(app, trackingType, total),
      progress: target ? (100 * total) / target : 0,
      title: strings[period],
      subtitle: `${strings.goal} ${goal.value}${afterValue(goal.unit)}`,
    };
  }

  private edit() {
    const { activityGoal } = this.data;
    const { source } = activityGoal.full_type;
    if (source === "watch") getUi(this.app).startScreen("TrackingEditTrackingGoalView", { activityGoal });
    if (source === "web") getUi(this.app).startScreen("TrackingEditKinetraGoalView", { activityGoal });
  }
}
