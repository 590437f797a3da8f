/*
 * Runs the footer of a body card: it decides which hint, icon and link are shown and lets a weight
 * or a new weight target be entered in place. A press opens the field, the typed number is kept in
 * `entered`, and submitting converts it to kilograms, sends it and ends in success or error; the
 * next press leads back to normal. Numbers stay in the unit that was current when the field was
 * opened. Fat and muscle percentages never get a field: pressing their footer opens the goal
 * screen. Changes go out either through the owning card or through this presenter's own view.
 */
import {
  type AppImpl,
  type Dayjs,
  dayjs,
  type GoalEditRecord,
  getMetricTypeForTrackingType,
  type Picture,
  type StringTable,
  type TrackingType,
  Units,
  WeightHeightHelper,
} from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { pictures } from "@ui/Pictures/pictures";

export type CardExtensionData = {
  /** In kilograms or percent; 0 if there is none. */
  value: number;
  /**
   * Must be weight, fat_percentage or muscle_percentage, or the constructor throws.
   */
  type: TrackingType;
  achieved: boolean;
  doingWell: boolean;
  /** Invite the user to set a target. */
  newGoal: boolean;
  /**
   * A missing time is treated as now, so a weight without one counts as weighed today.
   */
  timeLastChanged?: Dayjs;
};

export type CardExtensionProps = {
  footerText?: string;
  footerIcon?: Picture;
  showFooterSpinner: boolean;
  onFooterPressed(): void;
  footerLinkText?: string;
  footerLinkAction?(): void;
  editMode: boolean;
  /**
   * Undefined when no weight is known, which leaves the field empty instead of showing 0.
   */
  editNumber?: number;
  editUnit: string;
  editMinValue: number;
  editMaxValue: number;
  editStep: number;
  editValueFormatter(value: number): string;
  onEditValueChanged(value: number | null): void;
  onEditValueSubmitted(): void;
  editActionText: string;
  disableLogging: boolean;
};

type Parts = {
  app: AppImpl;
  data: CardExtensionData;
  /** Given if the card itself draws the footer, and must be told of changes. */
  handleUpdate?(): void;
  /** Called with the new weight once the service has stored it. */
  valueLogged?(kilograms: number): void;
};

/**
 * Only weights leave "normal". The two editing states share one field and differ in its first
 * number and in where the number is sent. "updating" ignores presses; "error" and "success" stay
 * until a press or a release.
 */
type State = "normal" | "editing" | "editing-target" | "updating" | "error" | "success";

/**
 * In milliseconds, counted from the end of the request.
 */
const FEED_REFRESH_DELAY = 3000;
/**
 * In the displayed unit, not in kilograms, because it is subtracted after the conversion.
 */
const TARGET_STEP = 2;

/**
 * "normal" has no entry, so the lookup falls through to hintKey, which chooses by the goal's
 * condition.
 */
const TEXTS: Partial<Record<State, keyof StringTable>> = {
  editing: "goals_log_weight_now",
  "editing-target": "goals_new_weight_goal",
  updating: "goals_saving",
  error: "goals_log_weight_error",
  success: "goals_log_weight_success",
};

/**
 * Expects kilograms whatever unit the user sees; 78.3 goes out as a single target with the string
 * "78.3".
 */
const newWeightTarget = (kilograms: number): GoalEditRecord => ({
  active: true,
  full_type: { activity: "all", metric: "weight", period: "yearly", source: "body" },
  type: "weight",
  targets: [{ value: String(kilograms) }],
});

/** The footer of a card about the body. Here the user can enter a weight or a new target. */
export class CardExtensionPresenter extends BasePresenter<CardExtensionProps> {
  private readonly parts: Parts;
  private readonly isWeight: boolean;
  private state: State = "normal";
  /** Like `entered`, in `unitOfMass`. */
  private initial: number | null = null;
  /**
   * Null when there is nothing to send: the button is then disabled and submit returns at once.
   */
  private entered: number | null = null;
  /** The user's when the field was opened. Another one can be chosen meanwhile. */
  private unitOfMass = this.app.getUserPreferences().unitOfMass;
  /** What could not be sent is shown in the field again. */
  private unsent: { weight?: number; target?: number } = {};

  constructor(parts: Parts) {
    super(parts);
    const { type } = parts.data;
    this.parts = parts;
    this.isWeight = type === "weight";
    if (!this.isWeight && type !== "fat_percentage" && type !== "muscle_percentage")
      throw new Error(`Unknown goal type ${type}`);
  }

  presentedData(): CardExtensionProps {
    const { state, parts } = this;
    const strings = parts.app.strings();
    const unit = this.unit();
    // For an achieved weight goal the two touch areas differ: the row opens the field for today's
    // weight, the link the one for a new target.
    const hasLink = parts.data.achieved && state === "normal";
    const key = TEXTS[state] ?? this.hintKey();
    return {
      footerText: key && strings[key],
      footerIcon: this.icon(),
      showFooterSpinner: state === "updating",
      onFooterPressed: this.press,
      footerLinkText: hasLink ? strings.goals_set_new_goal : undefined,
      footerLinkAction: hasLink ? this.pressTarget : undefined,
      editMode: state === "editing" || state === "editing-target",
      editNumber: this.initial || undefined,
      editUnit: unit,
      editMinValue: WeightHeightHelper.getWeightMin(unit, strings),
      editMaxValue: WeightHeightHelper.getWeightMax(unit, strings),
      editStep: WeightHeightHelper.getWeightEditStep(unit, strings),
      editValueFormatter: (value) =>
        parts.app.getLocalizer().formatNumber(value, { maximumFractionDigits: 1 }),
      onEditValueChanged: this.take,
      onEditValueSubmitted: () => void this.submit(),
      editActionText: strings.goals_log,
      disableLogging: this.entered === null,
    };
  }

  /**
   * A request can still be running at this point. As the state is no longer "updating", submit
   * will then skip its closing message, and the footer starts afresh when it is shown again.
   */
  protected override onReleased() {
    this.state = "normal";
  }

  /** For weights only on the day of a weighing: at other times the card asks for the weight itself. */
  private invitesTarget() {
    const { newGoal, achieved, timeLastChanged = dayjs() } = this.parts.data;
    return newGoal && !achieved && (!this.isWeight || timeLastChanged.isSame(dayjs(), "day"));
  }

  /**
   * The order matters: an achieved goal wins over any invitation. A percentage without an
   * invitation gets no text at all, and the view then draws no footer.
   */
  private hintKey(): keyof StringTable | undefined {
    const { achieved, doingWell } = this.parts.data;
    if (achieved) return "goals_goal_achieved";
    if (!this.invitesTarget()) return this.isWeight ? "goals_log_weight" : undefined;
    return doingWell ? "goal_set_a_body_goal_hint" : "goal_update_target_hint";
  }

  private icon(): Picture | undefined {
    const { state, parts } = this;
    // The spinner takes the icon's place.
    if (state === "updating") return;
    if (state === "error") return pictures.ic_error_red;
    if (state === "success") return pictures.ic_tick_green;
    if (state === "normal" && parts.data.achieved) return pictures.ic_goalflag;
    return parts.app
      .getMetrics()
      .getMetricForType(getMetricTypeForTrackingType(parts.data.type))
      ?.getIcon({ theme: "dark" });
  }

  private unit() {
    return Units.toStringShort(this.app.strings(), this.unitOfMass);
  }

  /**
   * Called before a field opens, never while one is open, so a number being typed keeps its
   * meaning. Unsent numbers are in the old unit and are dropped when it changes; 80 kept from
   * kilograms would be wrong in any other unit.
   */
  private renewUnit() {
    const { unitOfMass } = this.app.getUserPreferences();
    if (unitOfMass !== this.unitOfMass) this.unsent = {};
    this.unitOfMass = unitOfMass;
  }

  private show(state: State) {
    this.state = state;
    this.redraw();
  }

  private redraw() {
    if (this.parts.handleUpdate) this.parts.handleUpdate();
    else this.present();
  }

  /**
   * A value of 0 means that no weight is known: `entered` becomes null and the button stays
   * disabled until a number is typed. Any other value can be submitted without a change.
   */
  private edit(state: "editing" | "editing-target", value: number) {
    this.initial = value;
    this.entered = value || null;
    this.show(state);
  }

  /**
   * Leaves `initial` alone, so the number handed to the field stays the one it was opened with
   * while the user types; the redraw is for the button.
   */
  private readonly take = (value: number | null) => {
    this.entered = value;
    this.redraw();
  };

  private readonly press = () => {
    if (this.invitesTarget() || !this.isWeight) return this.pressTarget();
    if (this.state === "updating") return;
    // Closes an open field without sending, or dismisses a message. After an error it therefore
    // takes two presses to see the field again, with the unsent number in it.
    if (this.state !== "normal") return this.show("normal");
    this.renewUnit();
    this.edit("editing", this.unsent.weight ?? this.currentWeight());
  };

  private readonly pressTarget = () => {
    if (!this.isWeight) return getUi(this.app).startScreen("TrackingEditBodyGoalView");
    if (this.state === "updating") return;
    if (this.state !== "normal") return this.show("normal");
    // Must precede the next line: both the unsent target and the proposal depend on the unit.
    this.renewUnit();
    this.edit("editing-target", this.unsent.target ?? this.proposedTarget());
  };

  /**
   * In the displayed unit. The test on the value keeps 0 as 0, the mark for an unknown weight.
   */
  private currentWeight() {
    const { app, data } = this.parts;
    return data.value && WeightHeightHelper.getDisplayFromWeight(data.value, this.unit(), app.strings());
  }

  private proposedTarget() {
    const strings = this.app.strings();
    const lowest = WeightHeightHelper.getWeightMin(this.unit(), strings);
    // With 80.3 shown, 78.3 is proposed, rounded to one decimal. With no known weight the
    // difference is -2, so the lowest allowed weight is proposed.
    return Math.max(lowest, Math.round(10 * (this.currentWeight() - TARGET_STEP)) / 10);
  }

  private async submit() {
    const { app, valueLogged } = this.parts;
    // `unsent` is taken before the wait. If the footer is released and opened again in another
    // unit meanwhile, renewUnit replaces the object, and a failure noted in the old one cannot
    // bring back a number in the wrong unit.
    const { entered, state, unsent } = this;
    if (entered === null || (state !== "editing" && state !== "editing-target")) return;
    const isLog = state === "editing";
    const kilograms = WeightHeightHelper.getWeightFromDisplay(entered, this.unit(), app.strings());
    // Set before the first await, so a second tap on the button finds the state changed and sends
    // nothing twice.
    this.show("updating");
    const failure = isLog
      ? await app.getUserManager().logWeight(kilograms)
      : await this.sendTarget(kilograms);
    // Kept as typed, not in kilograms, because it goes straight back into the field.
    unsent[isLog ? "weight" : "target"] = failure ? entered : undefined;
    if (isLog && !failure) valueLogged?.(kilograms);
    this.refreshFeed();
    // The footer may have been released during the request; its message would then come too late.
    if (this.state === "updating") this.show(failure ? "error" : "success");
  }

  /**
   * The outcome is read from the connector's state, so it has to wait for editGoals to finish.
   * Like logWeight, it yields an empty result on success.
   */
  private async sendTarget(kilograms: number) {
    const connector = this.app.getWebConnector();
    await connector.editGoals([newWeightTarget(kilograms)]);
    return connector.getState().editGoalState.error;
  }

  private refreshFeed() {
    const { app } = this;
    if (app.getWebConnector().getStatus() !== "loggedIn") return;
    setTimeout(() => app.getLatestManager().sync(), FEED_REFRESH_DELAY);
  }
}
