/*
 * Holds the state of the password reset screen and turns it into props. An address typed by the
 * user goes to the web connector, and the answer comes back through the connector's state, which
 * `onBound` follows. The end of a reset is recognised by comparing the new status with the
 * remembered `isInProgress`, and is told in an alert. Each handler changes the fields first and
 * then calls `present`, so that the view gets the new values.
 */
import type { StringTable, WebConnectorState, WebFailure, WebFailureCode } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { Alert } from "react-native";
import type { KinetraForgotPasswordProps } from "./KinetraForgotPasswordView";

/**
 * A code without an entry gets the unknown error text in `tellOutcome`; "webfailure.notfound" is
 * one such code.
 */
const reasons: Partial<Record<WebFailureCode, keyof StringTable>> = {
  "webfailure.failed": "forgot_password_page__reset_fail_connection_error_msg",
  "webfailure.timeout": "forgot_password_page__reset_fail_connection_error_msg",
  "webfailure.forbidden": "forgot_password_page__reset_fail_non_exist_email_msg",
};

export class KinetraForgotPasswordPresenter extends BasePresenter<KinetraForgotPasswordProps> {
  private email = "";
  private isEmailError = false;
  private isFocused = false;
  /**
   * Copy of the last status from the connector. It blocks a second request and serves as the
   * "before" value in `onWebState`.
   */
  private isInProgress = false;

  presentedData(): KinetraForgotPasswordProps {
    const strings = this.app.strings();
    return {
      title: strings.forgot_password_page__title,
      instruction: strings.forgot_password_page__instruction,
      emailHintString: strings.login__email_hint,
      emailInputErrorMessage: strings.forgot_password_page__email_field_error,
      resetButtonText: strings.forgot_password_page__reset_button_text,
      resetInProgressText: strings.forgot_password_page__reset_in_progress,
      isEmailInputError: this.isEmailError,
      isEmailInputFocused: this.isFocused,
      isResetInProgress: this.isInProgress,
      onBack: this.onBack,
      onEmailChanged: this.onEmailChanged,
      onEmailInputFocused: this.onEmailInputFocused,
      onResetPassword: this.onResetPassword,
    };
  }

  protected override onBound() {
    this.queries.follow(this.app.getWebConnector().query(), (state) => this.onWebState(state));
  }

  private onWebState({ resetPasswordState: { status, error } }: WebConnectorState) {
    const wasInProgress = this.isInProgress;
    this.isInProgress = status === "inProgress";
    // The outcome is told on the step from running to idle. An old error in the first state, or a
    // repeated idle state, finds `wasInProgress` false and shows nothing.
    if (wasInProgress && !this.isInProgress) this.tellOutcome(error);
    this.present();
  }

  private tellOutcome(failure: WebFailure | null) {
    const strings = this.app.strings();
    const ok = [{ text: strings.ok_button }];
    if (!failure) {
      const { forgot_password_page__reset_success_title: title } = strings;
      Alert.alert(title, strings.forgot_password_page__reset_success_msg, ok);
      return;
    }
    const reason = reasons[failure.code] ?? "forgot_password_page__reset_fail_unknown_error_msg";
    Alert.alert(strings.forgot_password_page__reset_failed_title, strings[reason], ok);
  }

  /**
   * The handlers are arrow functions in fields, so they keep `this` when the view calls them and
   * stay the same objects from one presentation to the next.
   */
  private onBack = () => getUi(this.app).exitScreen();

  private onEmailChanged = (email: string) => {
    this.email = email;
    this.isFocused = true;
    // Typing can clear the mark but not set it: an emptied field is marked at the next press of
    // the button.
    if (email) this.isEmailError = false;
    this.present();
  };

  private onEmailInputFocused = () => {
    this.isFocused = true;
    this.present();
  };

  private onResetPassword = () => {
    if (this.isInProgress) return;
    // Emptiness is the whole check here, so "ida@example" is sent. Whether the address is known is
    // left to the answer, where "webfailure.forbidden" selects the text about an unknown email.
    this.isEmailError = !this.email;
    if (this.email) this.isFocused = false;
    // Presents before the request, so an empty address shows its mark even though nothing is sent.
    this.present();
    if (this.email) this.app.getWebConnector().resetPassword(this.email);
  };
}
