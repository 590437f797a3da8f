/*
 * Feeds the page on which the user enters a weight, and turns the entry back into kilograms. The
 * profile weight arrives through `onBound` and fills the field until the user edits it; from then
 * on `take` holds the entry for `log`. Display values are in the user's unit, while the profile
 * and `logWeight` use kilograms.
 */
import { Units, WeightHeightHelper } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { tellFailedChange } from "@ui/tellFailedChange";

export type KinetraLogWeightProps = {
  logButtonText: string;
  editNumber: number | null;
  editUnit: string;
  editStep: number;
  editMinValue: number;
  editMaxValue: number;
  editValueFormatter(value: number): string;
  onEditValueChanged(value: number | null): void;
  editActionText: string;
  logButtonDisabled: boolean;
  onEditValueSubmitted(): void;
  onBack(): void;
};

/** Takes today's weight and closes immediately. The weight is sent in the background. */
export class KinetraLogWeightPresenter extends BasePresenter<KinetraLogWeightProps> {
  static override readonly missingApp = "KinetraLogWeightPresenter: app parameter is required";
  /** Like `entered`, in the user's unit. */
  private initial: number | null = null;
  /**
   * Null means that there is nothing to log, and the button is disabled. A weight from the profile
   * does not count as an entry.
   */
  private entered: number | null = null;
  private hasChanged = false;

  presentedData(): KinetraLogWeightProps {
    const strings = this.app.strings();
    const unit = this.unit();
    return {
      logButtonText: strings.insight_log_weight_button,
      editNumber: this.initial,
      editUnit: unit,
      editStep: WeightHeightHelper.getWeightEditStep(unit, strings),
      editMinValue: WeightHeightHelper.getWeightMin(unit, strings),
      editMaxValue: WeightHeightHelper.getWeightMax(unit, strings),
      editValueFormatter: this.format,
      onEditValueChanged: this.take,
      editActionText: strings.done_button,
      logButtonDisabled: this.entered === null,
      onEditValueSubmitted: this.log,
      onBack: this.exit,
    };
  }

  protected override onBound() {
    this.queries.follow(this.app.getUserManager().query(), ({ profileInfo }) => {
      const kilograms = profileInfo.content?.user_metrics?.weight_kg;
      // Skips a profile without a weight, or with 0. After an edit, even one that empties the
      // field, later profile changes must not replace the user's number.
      if (!kilograms || this.hasChanged) return;
      this.initial = WeightHeightHelper.getDisplayFromWeight(kilograms, this.unit(), this.app.strings());
      this.present();
    });
  }

  onHardwareBack() {
    this.exit();
    // As with React Native's `BackHandler`, true says that the press has been dealt with.
    return true;
  }

  private unit() {
    return Units.toStringShort(this.app.strings(), this.app.getUserPreferences().unitOfMass);
  }

  private readonly format = (value: number) =>
    this.app.getLocalizer().formatNumber(value, { maximumFractionDigits: 1 });

  private readonly take = (value: number | null) => {
    this.hasChanged = true;
    this.entered = value;
    this.present();
  };

  private readonly log = () => {
    const { app, entered } = this;
    if (entered === null) return;
    this.entered = null; // a double tap must not log twice, nor close another screen
    const strings = app.strings();
    const kilograms = WeightHeightHelper.getWeightFromDisplay(entered, this.unit(), strings);
    // The request starts before the page closes and is not awaited. `tellFailedChange` gets its
    // promise and the app, so a failure can still be told when the page is gone.
    const change = app.getUserManager().logWeight(kilograms);
    this.exit();
    void tellFailedChange(app, change, "goals_log_weight_error");
  };

  private readonly exit = () => getUi(this.app).exitScreen();
}
