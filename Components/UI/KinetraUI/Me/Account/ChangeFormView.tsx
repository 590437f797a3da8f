/*
 * Draws a form under a header whose right button sends it, and lays an overlay with a text over it
 * while the change is in progress. It takes the props made by the form's presenter, uses some for
 * the frame and passes the others on to KinetraForm.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { KinetraForm, type KinetraFormProps } from "@ui/Controls/Forms/KinetraForm";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { KinetraInProgressOverlay } from "@ui/Controls/Loaders/KinetraInProgressOverlay";
import { Theme } from "@ui/Theme/Theme";
import { View } from "react-native";

/**
 * The two omitted props arrive as generateFormContents and formData and get their own names back
 * in render.
 */
export type ChangeFormProps = Omit<KinetraFormProps, "formContents" | "delegate"> & {
  titleLabel: string;
  doneLabel: string;
  inProgressLabel: string;
  isInProgress: boolean;
  isFormValid: boolean;
  formData: KinetraFormProps["delegate"];
  generateFormContents: KinetraFormProps["formContents"];
  onDone(): void;
  onBack(): void;
};

export class ChangeFormView extends PureComponent<ChangeFormProps> {
  override render() {
    // Whatever is not taken out here or on the next line reaches KinetraForm, so a new prop meant
    // for the frame must be taken out too.
    const { titleLabel, doneLabel, inProgressLabel, isInProgress, isFormValid, ...rest } = this.props;
    const { formData, generateFormContents, onDone, onBack, ...form } = rest;
    this.componentWillRender();
    // The test id tells whether the form is valid, and an invalid form leaves the right button
    // without a handler.
    return (
      <View {...testProps(isFormValid ? "validForm" : "invalidForm")} style={Theme.styles.page}>
        <KinetraHeader
          title={titleLabel}
          rightText={doneLabel}
          onRightButtonPressed={isFormValid ? onDone : undefined}
          onBack={onBack}
        />
        <KinetraForm {...form} formContents={generateFormContents} delegate={formData} />
        {isInProgress && <KinetraInProgressOverlay testID="overlay" inProgressText={inProgressLabel} />}
      </View>
    );
  }
}
