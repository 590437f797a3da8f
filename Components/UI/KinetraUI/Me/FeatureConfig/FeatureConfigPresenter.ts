/*
 * Lists the app's features with their current settings and lets a developer pick another value.
 * Each feature's query fills a map of texts, from which the form rows are made. A choice travels
 * the other way, from text back to the typed option and into the configuration manager; the map
 * itself changes when the query reports the new value.
 */
import { type FeatureName, taggedLog } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { FormRow } from "@ui/Controls/Forms/FormRow";
import { getUi } from "@ui/getUi";
import type { FeatureConfigProps } from "./FeatureConfigView";

/**
 * Stands in for features whose options the manager does not list.
 */
const SWITCH = [true, false];

/**
 * Used for current values and for options alike, so that the two can be compared as text: true
 * gives "On", 30 gives "30".
 */
const textOf = (value: boolean | number | string) => {
  if (typeof value === "boolean") return value ? "On" : "Off";
  return String(value);
};

const { debug } = taggedLog("FeatureConfigPresenter");

/** For developers: what this build's feature switches are set to. */
export class FeatureConfigPresenter extends BasePresenter<FeatureConfigProps> {
  static override readonly missingApp = "FeatureConfigPresenterApp parameter is required";
  private readonly values = new Map<FeatureName, string>();
  private editing = "";

  presentedData(): FeatureConfigProps {
    // The form gets a copy of the map, so later query results do not alter props already handed
    // out.
    return {
      formData: new Map(this.values),
      generateFormContents: this.newRows,
      controlEditingMode: this.editing,
      onControlEditModeChange: this.edit,
      onValueChange: this.choose,
      onBack: () => getUi(this.app).exitScreen(),
    };
  }

  protected override onBound() {
    const configuration = this.app.getConfigurationManager();
    for (const id of configuration.getFeatures())
      this.queries.follow(configuration.queryConfiguration(id), ({ value }) => {
        this.values.set(id, textOf(value));
        this.present();
      });
  }

  private optionsOf(id: FeatureName) {
    return this.app.getConfigurationManager().getOptions(id) ?? SWITCH;
  }

  private readonly newRows = (): FormRow[] =>
    [...this.values.keys()].map((id) => ({
      type: "picker",
      reference: id,
      text: id,
      options: this.optionsOf(id).map(textOf),
    }));

  private readonly edit = (id: string) => {
    // Choosing the row that is already open closes it.
    this.editing = this.editing === id ? "" : id;
    this.present();
  };

  private readonly choose = (id: FeatureName, text: string) => {
    debug(`${id}: ${text}`);
    // With SWITCH, "Off" leads back to false. That is a valid value, hence the test against
    // undefined below instead of a test for truth.
    const value = this.optionsOf(id).find((option) => textOf(option) === text);
    if (value !== undefined) this.app.getConfigurationManager().setConfiguration(id, value);
  };
}
