/*
 * Turns a feed document about a body goal into a gauge card and adds an entry footer for weight,
 * fat and muscle goals. The footer is a second presenter without a view of its own: its props
 * travel inside the card's, and its changes come back through handleUpdate, which presents the
 * whole card again. A weight logged there replaces the document's value for as long as this
 * presenter lives.
 */
import {
  type AppImpl,
  type BodyGoal,
  type FeedDocument,
  type GoalProgress,
  getMetricTypeForTrackingType,
  type MetricValue,
  Units,
} from "@framework";
import { getUi } from "@ui/getUi";
import { cardMenu, editEntry, shareEntry } from "@ui/SocialShare/cardMenu";
import { CardExtensionPresenter } from "../CardExtension/CardExtensionPresenter";
import { SharedCardPresenter } from "./SharedCardPresenter";
import type { TrackingGoalCardProps } from "./TrackingGoalCardView";

/**
 * CardExtensionPresenter throws for other types, so an addition here needs support there first.
 */
const WITH_FOOTER = ["weight", "fat_percentage", "muscle_percentage"];

function bodyGoalOf({ type, data }: FeedDocument): BodyGoal {
  if (type === "sport_tracking_activity" && "goal" in data && data.goal) return data;
  throw new Error("TrackingGoalCardPresenter(): wrong Document");
}

/** Progress towards a goal for the body. */
export class TrackingGoalCardPresenter extends SharedCardPresenter<TrackingGoalCardProps> {
  static override readonly missingApp = "TrackingGoalCardPresenter(): app parameter is required";
  private readonly data: BodyGoal;
  /**
   * Built once, as its entries depend on nothing that changes later.
   */
  private readonly menu;
  private readonly footer: CardExtensionPresenter | null;
  /** A weight that was entered on the card. It is shown until the feed has it. */
  private logged: number | undefined;

  constructor({ app, doc }: { app: AppImpl; doc: FeedDocument }) {
    super({ app });
    this.data = bodyGoalOf(doc);
    const { goal } = this.data;
    // Needs the app that the base constructor has stored, so it can't move above super().
    this.footer = WITH_FOOTER.includes(goal.type) ? this.newFooter(goal) : null;
    this.menu = cardMenu([
      editEntry(app, () => getUi(app).startScreen("TrackingEditBodyGoalView", { goal })),
      shareEntry(app, () => this.sharing.share("GoalCard")),
    ]);
  }

  presentedData(): TrackingGoalCardProps {
    const { app, data, logged } = this;
    const { goal, syncTime } = data;
    const strings = app.strings();
    const metric = this.metric();
    // The time of the measurement is preferred; the sync time only stands in when the goal has
    // none.
    const time = goal.time ?? syncTime;
    return {
      ...this.menu,
      ...this.sharing.presentedData(),
      title: metric?.getGoalString() ?? "",
      subtitle: time ? this.session.getRelativeTimeSubscribeIfSooner(time) : "",
      icon: metric?.getGroupIcon({ theme: "light" }),
      startValue: goal.startValue ?? 0,
      currentValue: logged ?? goal.value ?? 0,
      goalValue: goal.target,
      goalTitle: strings.goal,
      unit: metric ? Units.toStringShort(strings, metric.getUserUnit()) : "",
      formatter: this.format,
      footer: this.footer?.presentedData(),
    };
  }

  /**
   * The footer isn't bound by itself, so the card has to pass its own release on. Otherwise an
   * open field or an old message would still be there at the next showing.
   */
  protected override onReleased() {
    this.footer?.viewWillNotUpdate();
  }

  /**
   * A goal that doesn't say how it is going counts as going well. Since the footer never invites
   * for an achieved goal, the hint to update the target appears only when doingWell is false; an
   * achieved goal gets the link for a new one instead.
   */
  private newFooter({ type, value = 0, achieved, doingWell = true, time }: GoalProgress) {
    return new CardExtensionPresenter({
      app: this.app,
      data: { value, type, achieved, doingWell, newGoal: !doingWell || achieved, timeLastChanged: time },
      handleUpdate: this.present,
      // Kilograms, like the goal's own value, so it can take that value's place without
      // conversion.
      valueLogged: (kilograms) => {
        this.logged = kilograms;
        this.present();
      },
    });
  }

  private metric() {
    return this.app.getMetrics().getMetricForType(getMetricTypeForTrackingType(this.data.goal.type));
  }

  /**
   * An arrow function, because it is handed to the gauge as a prop and still needs this presenter.
   * Zero yields an empty text: presentedData uses 0 for a missing start or current value, and that
   * shouldn't be printed as a weight.
   */
  private readonly format = (value: MetricValue, withUnit: boolean) => {
    const metric = this.metric();
    if (!value || !metric) return "";
    return withUnit ? metric.formatValueAndUnit(value) : metric.formatValue(value).value;
  };
}
