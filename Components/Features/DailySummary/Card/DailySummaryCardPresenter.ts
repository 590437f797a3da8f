/*
 * Prepares the feed card of a tracked day from its document, the current goal and the state of
 * sharing. The document stays the same for the presenter's life, while the goal arrives later
 * through a query. Time, preferences and goals each trigger a new presentation, and presentedData
 * then computes all values afresh.
 */
import {
  type AppImpl,
  changeDismissedCards,
  type DocumentOf,
  dailySummaryValue,
  dayjs,
  type GoalProgress,
} from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { CardSharing } from "@ui/SocialShare/CardSharing";
import { cardMenu, dismissEntry, shareEntry } from "@ui/SocialShare/cardMenu";
import type { ShareableCardProps } from "@ui/SocialShare/ShareableCard";
import { activeGoalOf, type GoalGraphicKey, goalGraphicKeyOf, queryDayGoals } from "../Day/dayGoal";
import { type DayMetrics, getDayMetrics } from "../Day/dayMetrics";
import { getTimeRef, type TimeRef } from "../Day/timeOfDay";

export type DailySummaryCardProps = ShareableCardProps &
  DayMetrics & {
    timeRef: TimeRef;
    title: string;
    subtitle: string;
    goalAchieved: boolean;
    goalGraphicKey: GoalGraphicKey;
  };

const KIND = "daily-summary";

/** The newest tracked day, as a card in the feed. */
export class DailySummaryCardPresenter extends BasePresenter<DailySummaryCardProps> {
  static override readonly missingApp = "DailySummaryCardPresenter(): app parameter is required";
  private readonly doc: DocumentOf<"daily_summary">;
  private readonly relativeTime;
  private readonly sharing: CardSharing;
  private readonly menu;
  /**
   * Null until the goal query answers, and also when the day has no goal to show. goalAchieved is
   * then false, so the view takes the banner for the time of day.
   */
  private goal: GoalProgress | null = null;

  constructor({ app, doc }: { app: AppImpl; doc: DocumentOf<"daily_summary"> }) {
    super({ app });
    // Also throws if doc is missing, because undefined is not "daily_summary" either.
    if (doc?.type !== "daily_summary") throw new Error("DailySummaryCardPresenter(): wrong Document");
    this.doc = doc;
    this.relativeTime = app.getRelativeTime().session();
    // Must exist before the first presentation, since presentedData spreads its data. It gets
    // present so that it can have the card shown again.
    this.sharing = new CardSharing(app, this.present);
    this.menu = cardMenu([
      shareEntry(app, () => this.sharing.share("DailySummary")),
      dismissEntry(app, () => this.dismiss()),
    ]);
  }

  presentedData(): DailySummaryCardProps {
    const { app, goal, menu, sharing } = this;
    const { data, options } = this.doc;
    // A document without a date counts as 1970. That is not today, so getTimeRef gives the picture
    // and title of a past day.
    const newest = data.date ?? dayjs(0);
    const { timeRef, title } = getTimeRef(app, newest);
    // This list may contain the activity score. getDayMetrics takes it out of the grid and shows
    // it beside the title only if the document's options ask for it.
    const entries = app.getMetrics().availableDailySummaryMetrics(data.dailySummary, [], true);
    return {
      ...menu,
      ...sharing.presentedData(),
      ...getDayMetrics(app, entries, goal, options?.showActivityScore),
      timeRef,
      title,
      subtitle: this.relativeTime.getRelativeTimeSubscribeIfSooner(newest, { dontShowFutureTimes: true }),
      goalAchieved: goal?.achieved ?? false,
      goalGraphicKey: goalGraphicKeyOf(goal),
    };
  }

  protected override onBound() {
    const { app, queries } = this;
    queries.followTime(this.relativeTime, this.present);
    queries.followPreferences(app, this.present);
    // The goals are those of the document's day, not of today. Before the first answer the card is
    // shown without a goal.
    queries.follow(queryDayGoals(app, this.doc.data.date), (goals) => {
      this.goal = activeGoalOf(goals);
      this.present();
    });
  }

  /** Hides the card until the day has new values. */
  private dismiss() {
    // Keeps the day's value at the moment of dismissal, so that later values can be told from the
    // dismissed ones.
    const entry = { types: KIND, showCard: false, value: dailySummaryValue(this.doc.data.dailySummary) };
    // Replaces an earlier entry of this kind, so the list holds one at most for it; entries of
    // other kinds stay as they are.
    changeDismissedCards(this.app, (entries) => [...entries.filter(({ types }) => types !== KIND), entry]);
  }
}
