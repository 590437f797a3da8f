/*
 * Shows the feature rows in a form under a fixed English heading, passing values and callbacks
 * through without state of its own.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraForm, type KinetraFormProps } from "@ui/Controls/Forms/KinetraForm";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { Theme } from "@ui/Theme/Theme";
import { View } from "react-native";

export type FeatureConfigProps = Pick<
  KinetraFormProps,
  "onValueChange" | "controlEditingMode" | "onControlEditModeChange"
> & {
  /**
   * The form calls this its delegate; here it carries the current text for each row.
   */
  formData: KinetraFormProps["delegate"];
  generateFormContents: KinetraFormProps["formContents"];
  onBack(): void;
};

export class FeatureConfigView extends PureComponent<FeatureConfigProps> {
  override render() {
    // What remains in form are the three props picked from KinetraFormProps. A prop added to
    // FeatureConfigProps ends up in the form too, unless it is taken out here.
    const { formData, generateFormContents, onBack, ...form } = this.props;
    this.componentWillRender();
    return (
      <View style={Theme.styles.page}>
        <KinetraHeader title="FEATURE CONFIGURATION" onBack={onBack} />
        <KinetraForm
          {...form}
          formContents={generateFormContents}
          delegate={formData}
          doneButtonText="Done"
          cancelButtonText="Cancel"
        />
      </View>
    );
  }
}
