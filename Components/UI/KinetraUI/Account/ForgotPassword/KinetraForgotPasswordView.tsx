/*
 * Draws the password reset page from props and keeps no state of its own. Text and focus changes
 * in the email field go out through callbacks, and their effect returns as new props. While a
 * reset runs, the field is locked and an overlay with the progress text is added last, after the
 * header and the form.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraValidatingInput } from "@ui/Controls/Inputs/KinetraValidatingInput";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraInProgressOverlay } from "@ui/Controls/Loaders/KinetraInProgressOverlay";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";

export type KinetraForgotPasswordProps = {
  title: string;
  instruction: string;
  emailHintString: string;
  /**
   * Reaches the field while `isEmailInputError` is true; otherwise the field gets null.
   */
  emailInputErrorMessage: string;
  resetButtonText: string;
  resetInProgressText: string;
  isEmailInputError: boolean;
  /**
   * Focus is steered by the owner of the props: it must follow `onEmailInputFocused`, or the prop
   * and the real focus drift apart.
   */
  isEmailInputFocused: boolean;
  isResetInProgress: boolean;
  onBack(): void;
  onEmailChanged(text: string): void;
  onEmailInputFocused(): void;
  /**
   * Called by both the button and the keyboard's send key. The button is not disabled during a
   * reset, so the receiver has to ignore a repeated call.
   */
  onResetPassword(): void;
};

export class KinetraForgotPasswordView extends PureComponent<KinetraForgotPasswordProps> {
  override render() {
    const { props } = this;
    this.componentWillRender();
    return (
      <View style={Theme.styles.page}>
        <KinetraHeader title={props.title} onBack={props.onBack} />
        <View style={styles.column}>
          <KinetraLabel look="body" style={styles.instruction}>
            {props.instruction}
          </KinetraLabel>
          <KinetraValidatingInput
            type="email"
            testID="Email"
            autoComplete="username"
            placeholder={props.emailHintString}
            editable={!props.isResetInProgress}
            focus={props.isEmailInputFocused}
            isErrorState={props.isEmailInputError}
            errorInfo={props.isEmailInputError ? props.emailInputErrorMessage : null}
            returnKeyType="send"
            onChangeText={props.onEmailChanged}
            onFocus={props.onEmailInputFocused}
            onSubmitEditing={props.onResetPassword}
            style={styles.input}
          />
          <KinetraButton
            testID="Reset password"
            fontSize={14}
            onPress={props.onResetPassword}
            style={[Theme.styles.buttonTextPrimary, styles.send]}
          >
            {props.resetButtonText}
          </KinetraButton>
        </View>
        {props.isResetInProgress && <KinetraInProgressOverlay inProgressText={props.resetInProgressText} />}
      </View>
    );
  }
}

/**
 * The column centres its children, which would leave them at their natural width; `stretch` gives
 * the input the full width instead. With 8% padding on each side, a parent 400 points wide leaves
 * 336 for it.
 */
const styles = StyleSheet.create({
  column: { alignItems: "center", paddingTop: 32, paddingHorizontal: "8%" },
  instruction: { textAlign: "center" },
  input: { alignSelf: "stretch", marginVertical: 24 },
  send: { minWidth: 200 },
});
