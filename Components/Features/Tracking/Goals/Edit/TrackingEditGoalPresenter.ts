import type { AppImpl, GoalProgress, GoalRecord, TrackingType, WebConnectorState } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { isConnectedToNetwork } from "@ui/isConnectedToNetwork";
import { tellFailure } from "@ui/tellFailedChange";
import { TrackingGoalUtility } from "../TrackingGoalUtility";
import { GoalDraft } from "./GoalDraft";
import { type GoalKind, goalKinds } from "./goalKinds";
import { newActivityTiles, newMetricTiles } from "./newGoalTiles";
import type { TrackingEditGoalProps } from "./TrackingEditGoalView";

const ONE_DIGIT = { maximumFractionDigits: 1 };

/** The screen for one goal: what is counted, over which period, and the target. */
class TrackingEditGoalPresenter extends BasePresenter<TrackingEditGoalProps> {
  private readonly draft: GoalDraft;
  private isUpdating = false;
  /** Called when the sync after a change has ended. It closes the screen if a goal has been set. */
  private afterSync: (() => void) | null = null;
  /** The buttons for the period move by themselves. A new number makes them move back. */
  private refusedPeriods = 0;

  constructor(
    app: AppImpl,
    private readonly kind: GoalKind,
    edited?: GoalRecord,
  ) {
    super({ app });
    this.draft = new GoalDraft(kind, edited, () => app.getUserPreferences());
  }

  presentedData(): TrackingEditGoalProps {
    const { app, draft, kind } = this;
    const { identity, spec, isOn, activities } = draft;
    const strings = app.strings();
    const advice = isOn ? kind.advice : "edit_goal__switch_goal_on_instruction";
    return {
      strings,
      title: this.title().toUpperCase(),
      goalOn: isOn,
      adviceText: advice && strings[advice],
      validInput: draft.isValid,
      isUpdating: this.isUpdating,
      metricTiles: newMetricTiles(app, draft.metrics, identity.metric),
      ...(activities && {
        activityTiles: newActivityTiles(app, activities, identity.activity),
        timePeriod: identity.period,
        timePeriodKey: this.refusedPeriods,
      }),
      target: spec && {
        value: draft.target,
        unit: strings[spec.unit],
        step: spec.step,
        minValue: spec.min,
        maxValue: spec.max,
      },
      targetFormatter: this.format,
      targetOnChangeValue: this.enterTarget,
      onBack: () => getUi(app).exitScreen(),
      onDone: this.finish,
      onGoalOnToggled: this.switchGoal,
      onSelectMetric: this.selectMetric,
      onSelectActivity: this.selectActivity,
      onTimePeriodChanged: this.switchPeriod,
    };
  }

  protected override onBound() {
    const { app, draft, queries } = this;
    queries.follow(app.getActivityManager().queryGoals(), (goals) => draft.takeStoredGoals(goals));
    queries.follow(app.getWebConnector().query(), (state) => this.followWeb(state));
    queries.follow(app.getUserManager().query(), ({ profileInfo }) => {
      if (profileInfo.content) draft.takeProfile(profileInfo.content);
      this.present();
    });
  }

  private title() {
    const { app, draft, kind } = this;
    const { identity, spec } = draft;
    if (!kind.activities) return spec ? app.strings()[spec.title] : "Activity Goal";
    const activityType = TrackingGoalUtility.getActivityType({ full_type: identity });
    return TrackingGoalUtility.getGoalTitleForActivity(app, activityType);
  }

  private followWeb({ syncState }: WebConnectorState) {
    const { afterSync } = this;
    if (!afterSync || syncState.status !== "done") return;
    this.afterSync = null;
    this.isUpdating = false;
    afterSync();
  }

  private async send(subject: "switch" | "goal") {
    const web = this.app.getWebConnector();
    this.isUpdating = true;
    await web.editGoals(this.draft.edits()).finally(() => this.takeOutcome(subject, web.getState()));
  }

  /** A sync follows in any case, even if the user has left the screen: it shows what the service has stored. */
  private takeOutcome(subject: "switch" | "goal", { loginState, editGoalState }: WebConnectorState) {
    const { app, draft } = this;
    if (loginState.status !== "loggedIn") return;
    if (editGoalState.error) {
      if (subject === "switch") draft.isOn = !draft.isOn;
      tellFailure(app);
    }
    app.getActivityManager().sync(false);
    this.afterSync = subject === "goal" && !editGoalState.error ? this.leave : () => this.present();
  }

  /** Completes with false if there is no network. Then nothing has changed. */
  private async changeOnline(change: () => void) {
    const canChange = (await isConnectedToNetwork(this.app)) && !this.isUpdating;
    if (canChange) change();
    this.present();
    return canChange;
  }

  private readonly format = (value: number) => this.app.getLocalizer().formatNumber(value, ONE_DIGIT);

  /** Works without a network, because the target is sent only at the end. */
  private readonly enterTarget = (value: number | null) => {
    this.draft.enter(value);
    this.present();
  };

  private readonly selectMetric = (metric: TrackingType) =>
    void this.changeOnline(() => this.draft.chooseMetric(metric));

  private readonly selectActivity = (activity: string) =>
    void this.changeOnline(() => this.draft.chooseActivity(activity));

  private readonly switchPeriod = async () => {
    if (this.draft.isOn && (await this.changeOnline(() => this.draft.switchPeriod()))) return;
    this.refusedPeriods++;
    this.present();
  };

  private readonly switchGoal = () =>
    void this.changeOnline(() => {
      this.draft.isOn = !this.draft.isOn;
      void this.send("switch");
    });

  private readonly finish = () => {
    if (this.draft.isValid) void this.changeOnline(() => void this.send("goal"));
  };

  private readonly leave = () => getUi(this.app).exitScreenOf(this);
}

type Parts = { app: AppImpl };

/** For weight, body fat or muscle. */
export class TrackingEditBodyGoalPresenter extends TrackingEditGoalPresenter {
  constructor({ app, goal }: Parts & { goal?: GoalProgress }) {
    super(app, goalKinds.body, goal?.activityGoal);
  }
}

/** For what a watch counts each day. */
export class TrackingEditTrackingGoalPresenter extends TrackingEditGoalPresenter {
  constructor({ app, activityGoal }: Parts & { activityGoal?: GoalRecord }) {
    super(app, goalKinds.tracking, activityGoal);
  }
}

/** For one sport or all of them, over a week or a month. */
export class TrackingEditKinetraGoalPresenter extends TrackingEditGoalPresenter {
  constructor({ app, activityGoal }: Parts & { activityGoal?: GoalRecord }) {
    super(app, goalKinds.kinetra, activityGoal);
  }
}
