/*
 * Keeps the text and error marks of a sign-in form and turns them, with the user record, into the
 * props of a view. A press on sign-in starts a login on the user manager, and its outcome comes
 * back through the record that is followed from binding on, not through the login call. Typing is
 * only stored while no error message is shown; once there is one, each edit checks its field again
 * and presents.
 */
import type { StringTable, UserRecord, WebFailure, WebFailureCode } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { IS_TEST_MODE } from "@ui/Binding/testProps";
import { getUi } from "@ui/getUi";
import type { KinetraLoginProps } from "./KinetraLoginView";

/**
 * Both ends are allowed: 6 and 32 characters pass, 5 and 33 are marked as wrong.
 */
const PASSWORD_LENGTH = { min: 6, max: 32 };
const TAPS_FOR_DEV_OPTIONS = 5;
/**
 * Milliseconds without a further tap after which the count starts again at zero.
 */
const TAP_PAUSE = IS_TEST_MODE ? 10_000 : 3000;

type Reason = { text: keyof StringTable; marksFields?: boolean };

/**
 * Codes without an entry fall back to unknownReason.
 */
const reasons: Partial<Record<WebFailureCode, Reason>> = {
  "webfailure.failed": { text: "login__login_failed_connection_error_msg", marksFields: true },
  "webfailure.forbidden": { text: "login__wrong_username_password_msg", marksFields: true },
  "webfailure.timeout": { text: "login__timeout_msg" },
  "webfailure.unexpected": { text: "request_unknown_error" },
};
const mergedAccount: Reason = { text: "login_wrong_password_merge_account", marksFields: true };
const unknownReason: Reason = { text: "login__login_failed_msg" };

const isMergedAccount = ({ payload }: WebFailure) =>
  (payload as { mergePasswordWarning?: boolean } | undefined)?.mergePasswordWarning === true;

/**
 * The merged account is tested first, because its code also has an entry in the table, with a more
 * general text.
 */
const reasonFor = (failure: WebFailure) =>
  failure.code === "webfailure.forbidden" && isMergedAccount(failure)
    ? mergedAccount
    : (reasons[failure.code] ?? unknownReason);

export class KinetraLoginPresenter extends BasePresenter<KinetraLoginProps> {
  private email = "";
  private password = "";
  /**
   * Null until the first record arrives; until then onSignIn does nothing.
   */
  private status: UserRecord["loginState"]["status"] | null = null;
  private errorMessage: string | null = null;
  private isEmailError = false;
  private isPasswordError = false;
  private passwordErrorInfo: string | null = null;
  private taps = 0;
  private tapTimer?: ReturnType<typeof setTimeout>;

  presentedData(): KinetraLoginProps {
    const strings = this.app.strings();
    return {
      email: this.email,
      password: this.password,
      errorMessage: this.errorMessage,
      isLoggingIn: this.status === "loggingIn",
      isEmailError: this.isEmailError,
      isPasswordError: this.isPasswordError,
      passwordErrorInfo: this.passwordErrorInfo,
      emailLabelString: strings.login__email_label.toUpperCase(),
      passwordLabelString: strings.login__password_label.toUpperCase(),
      emailHintString: strings.login__email_hint,
      passwordHintString: strings.login__password_hint,
      signInString: strings.login__sign_in,
      createAccountString: strings.create_account,
      forgotPasswordString: strings.login__forgot_password,
      onEmailChanged: this.onEmailChanged,
      onChangePassword: this.onChangePassword,
      onSignIn: this.onSignIn,
      onCreateAccount: this.onCreateAccount,
      onForgotPassword: this.onForgotPassword,
      onDevOptionsTapped: this.onDevOptionsTapped,
    };
  }

  protected override onBound() {
    this.queries.follow(this.app.getUserManager().query(), (record) => this.onUserRecord(record));
  }

  protected override onReleased() {
    // Without this, a tap timer could still fire after the release.
    this.taps = 0;
    clearTimeout(this.tapTimer);
  }

  onHardwareBack() {
    return false;
  }

  private onUserRecord({ loginState, profileInfo }: UserRecord) {
    // A login error wins over a profile error if the record has both.
    const failure = loginState.error ?? profileInfo.error;
    const reason = failure && reasonFor(failure);
    this.errorMessage = reason && this.app.strings()[reason.text];
    // The marks are only set here. A later record without an error removes the message but leaves
    // them, until an edit or the next sign-in clears them.
    if (reason?.marksFields) {
      this.isEmailError = true;
      this.isPasswordError = true;
    }
    this.status = loginState.status;
    this.present();
  }

  private onEmailChanged = (email: string) => {
    this.email = email;
    if (!this.errorMessage) return;
    this.isEmailError = email === "";
    this.present();
  };

  private onChangePassword = (password: string) => {
    this.password = password;
    if (!this.errorMessage) return;
    const { min, max } = PASSWORD_LENGTH;
    this.isPasswordError = password.length < min || password.length > max;
    this.passwordErrorInfo = this.isPasswordError ? this.app.strings().login__password_length_invalid : null;
    this.present();
  };

  private onSignIn = () => {
    // Also keeps a second press from starting another login while one is running.
    if (this.status !== "loggedOut") return;
    this.isEmailError = false;
    this.isPasswordError = false;
    this.passwordErrorInfo = null;
    this.errorMessage = null;
    // Presented before the login starts, so that the old error is gone by the time a new outcome
    // arrives.
    this.present();
    this.app.getUserManager().login(this.email, this.password);
  };

  private onCreateAccount = () => getUi(this.app).startScreen("KinetraCreateAccountView");

  private onForgotPassword = () => getUi(this.app).startScreen("KinetraForgotPasswordView");

  private onDevOptionsTapped = () => {
    if (this.app.getAppInfo().buildFlavor === "production") return;
    // The pause is counted from the latest tap. The fifth tap leaves no timer behind, as it clears
    // the old one and starts none.
    clearTimeout(this.tapTimer);
    this.taps += 1;
    if (this.taps < TAPS_FOR_DEV_OPTIONS) {
      this.tapTimer = setTimeout(() => {
        this.taps = 0;
      }, TAP_PAUSE);
      return;
    }
    this.taps = 0;
    getUi(this.app).startScreen("KinetraDevOptionsView");
  };
}
