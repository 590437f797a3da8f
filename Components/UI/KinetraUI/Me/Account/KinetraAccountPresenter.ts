/*
 * Offers the lines for changing the email or password and for signing out, and opens the screen or
 * question that belongs to the chosen one. A line is known by its reference, which links its text
 * in formData, its row in newRows and its action in choose. Signing out waits for outstanding
 * changes, and two flags keep the user on the screen and show the overlay meanwhile. Taps on the
 * description are counted apart and can open the problem report.
 */
import { type AppImpl, NativeApp, taggedLog } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { FormRow } from "@ui/Controls/Forms/FormRow";
import { getUi } from "@ui/getUi";
import { tellFailedChange } from "@ui/tellFailedChange";
import { Alert } from "react-native";
import { settings } from "#phone/settings";
import { QuickTaps } from "../QuickTaps";
import type { KinetraAccountProps } from "./KinetraAccountView";

const PAUSE = 5000;
const { debug } = taggedLog("KinetraAccountPresenter");

/** What can be done with the account itself. */
export class KinetraAccountPresenter extends BasePresenter<KinetraAccountProps> {
  static override readonly missingApp = "KinetraAccountPresenterApp parameter is required";
  private readonly formData: Map<string, string>;
  private readonly taps = new QuickTaps(PAUSE, () => getUi(this.app).startScreen("ReportProblemView"));
  /**
   * Set once the user has confirmed and not taken back here, whereas isWaiting only covers the
   * wait for the last changes and drives the overlay.
   */
  private isSigningOut = false;
  private isWaiting = false;

  constructor({ app }: { app: AppImpl }) {
    super({ app });
    const strings = app.strings();
    // A new line needs its reference here, in newRows and in choose. The entry for deleteAccount
    // is present even where its row is left out.
    this.formData = new Map([
      ["email", strings.account_settings_page__change_email],
      ["password", strings.account_settings_page__change_password],
      ["signout", strings.account_settings_page__signout],
      ["deleteAccount", "Delete Account (TEST ONLY!!!)"],
    ]);
  }

  presentedData(): KinetraAccountProps {
    const strings = this.app.strings();
    return {
      title: strings.account_title.toUpperCase(),
      description: strings.account_settings_page__description,
      inProgressLabel: this.isWaiting ? strings.main_overlay__signout_in_progress_text : null,
      formData: this.formData,
      generateFormContents: this.newRows,
      onValueChange: this.choose,
      onReportProblemTapped: this.tap,
      onBack: () => getUi(this.app).exitScreen(),
    };
  }

  protected override onReleased() {
    this.taps.reset();
  }

  /** Nobody leaves while signing out: what is changed elsewhere meanwhile would be lost. */
  onHardwareBack() {
    // The result is true in both cases, also when the key press closes nothing.
    if (!this.isSigningOut) getUi(this.app).exitScreen();
    return true;
  }

  /**
   * The row for deleting the account appears only in builds that use test ids; its own divider
   * comes and goes with it.
   */
  private readonly newRows = (): FormRow[] => [
    { type: "sectionDivider" },
    { type: "actionLine", reference: "email" },
    { type: "actionLine", reference: "password" },
    { type: "sectionDivider" },
    { type: "actionLineNoArrow", reference: "signout" },
    { type: "sectionDivider" },
    ...(NativeApp.USE_TEST_IDS
      ? ([{ type: "actionLineNoArrow", reference: "deleteAccount" }, { type: "sectionDivider" }] as const)
      : []),
  ];

  private readonly tap = () => {
    const count = this.taps.tap();
    debug(`Taps on the description: ${count}`);
  };

  private readonly choose = (reference: string) => {
    if (reference === "email") getUi(this.app).startScreen("KinetraChangeEmailView");
    if (reference === "password") getUi(this.app).startScreen("KinetraChangePasswordView");
    // Once signing out has been confirmed, another tap on the line asks nothing.
    if (reference === "signout" && !this.isSigningOut) this.askToSignOut();
    if (reference === "deleteAccount") this.askToDelete();
  };

  /**
   * The ways out are closed before the wait begins: the flag stops the back key and the call below
   * stops the drag. Only then does the overlay appear.
   */
  private readonly signOut = async () => {
    this.isSigningOut = true;
    getUi(this.app).setDragBackEnabled(false);
    this.showWaiting(true);
    // One promise serves two ends: tellFailedChange gets it to report a failure, and the await
    // below keeps the overlay up until it settles.
    const lastChange = this.app.getUserManager().logoutAfterChanges();
    void tellFailedChange(this.app, lastChange);
    await lastChange;
    this.showWaiting(false); // from here on the whole app is covered
  };

  private showWaiting(isWaiting: boolean) {
    this.isWaiting = isWaiting;
    this.present();
  }

  private askToSignOut() {
    const strings = this.app.strings();
    Alert.alert(
      strings.account_settings_page__signout,
      strings.account_settings_page__signout_confirmation_message,
      [
        { text: strings.cancel_button },
        { text: strings.account_settings_page__signout, onPress: this.signOut },
      ],
    );
  }

  /**
   * Nothing is deleted before the second button is pressed, as the first has no handler. The
   * password comes from the settings and is not asked for.
   */
  private askToDelete() {
    const strings = this.app.strings();
    const remove = () => this.app.getUserManager().deleteAccount(settings.testAccountPassword);
    Alert.alert(
      "Delete account",
      "Delete your Halvex Pelora account? Please note that this action cannot be undone.",
      [{ text: strings.cancel_button }, { text: strings.ok_button, onPress: remove }],
    );
  }
}
