/*
 * Draws the account screen: a header, a description that can be pressed, the form with its lines
 * and, during a wait, an overlay. It keeps no state; a choice in the form and a press on the
 * description go back through separate callbacks, so the presenter can tell them apart.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraForm, type KinetraFormProps } from "@ui/Controls/Forms/KinetraForm";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraInProgressOverlay } from "@ui/Controls/Loaders/KinetraInProgressOverlay";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, TouchableWithoutFeedback, View } from "react-native";

export type KinetraAccountProps = {
  title: string;
  description: string;
  /** What the user waits for. */
  inProgressLabel: string | null;
  /**
   * Passed on as the form's delegate, next to the rows that generateFormContents makes.
   */
  formData: KinetraFormProps["delegate"];
  generateFormContents: KinetraFormProps["formContents"];
  onValueChange: KinetraFormProps["onValueChange"];
  /**
   * Called for every press on the description; counting them is left to the receiver.
   */
  onReportProblemTapped(): void;
  onBack(): void;
};

export class KinetraAccountView extends PureComponent<KinetraAccountProps> {
  override render() {
    const { title, description, inProgressLabel, formData, generateFormContents, onValueChange, onBack } =
      this.props;
    this.componentWillRender();
    // The press area is the whole padded block around the description, not just its text. It is
    // neither an accessibility element nor focusable, so nothing announces it as a button. The
    // overlay comes last to lie above the form, and a null label leaves it out.
    return (
      <View style={Theme.styles.page}>
        <KinetraHeader title={title} onBack={onBack} />
        <TouchableWithoutFeedback
          accessible={false}
          focusable={false}
          onPress={this.props.onReportProblemTapped}
        >
          <View style={styles.description}>
            <KinetraLabel look="caption" style={styles.text}>
              {description}
            </KinetraLabel>
          </View>
        </TouchableWithoutFeedback>
        <KinetraForm formContents={generateFormContents} delegate={formData} onValueChange={onValueChange} />
        {inProgressLabel && <KinetraInProgressOverlay inProgressText={inProgressLabel} />}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  description: { padding: 16 },
  text: { textAlign: "center" },
});
