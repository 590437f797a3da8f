/*
 * Keeps the props of the cover that blocks the app while it waits. They change through explicit
 * show and hide calls and through the login state of the user. A sign-out with an error counts as
 * forced and has priority: while it lasts, the explicit calls are ignored.
 */
import { isEqual, type LoginState, type UserRecord } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";

export type RootOverlayProps = {
  isOverlayShown: boolean;
  overlayMode: "solid" | "transparent";
  showLoader: boolean;
  messageLabel: string | null;
  showDialog: boolean;
  dialogButtonText: string | null;
  onDialogPressed(): void;
};

/**
 * Has no overlayMode, so hiding keeps the last one, and so does showing without naming one.
 */
const HIDDEN = {
  isOverlayShown: false,
  showLoader: false,
  messageLabel: null,
  showDialog: false,
  dialogButtonText: null,
  onDialogPressed() {},
};

/** Covers the app while the user has to wait, for example during a sign-out. */
export class KinetraRootOverlayPresenter extends BasePresenter<RootOverlayProps> {
  private props: RootOverlayProps = { ...HIDDEN, overlayMode: "transparent" };
  /** That the user was signed out stays until it has been read, whatever else begins or ends. */
  private isForcedSignOut = false;
  private user: UserRecord | null = null;

  presentedData() {
    return this.props;
  }

  protected override onBound() {
    this.queries.follow(this.app.getUserManager().query(), (user) => this.takeUser(user));
  }

  showOverlay(props: Partial<RootOverlayProps>) {
    // Starting from the hidden values clears a message or dialog left by an earlier call.
    if (!this.isForcedSignOut) this.change({ ...HIDDEN, ...props, isOverlayShown: true });
  }

  resetAndHideOverlay() {
    if (!this.isForcedSignOut) this.change(HIDDEN);
  }

  private change(props: Partial<RootOverlayProps>) {
    this.props = { ...this.props, ...props };
    this.present();
  }

  /** The same record comes again at each step of a sync. Then the overlay must stay. */
  private takeUser(user: UserRecord) {
    if (isEqual(user, this.user)) return;
    this.user = user;
    this.followSignOut(user.loginState);
  }

  private followSignOut({ status, error }: LoginState) {
    const strings = this.app.strings();
    // The forced sign-out is done. The message and solid background stay, and a button replaces
    // the loader.
    if (status === "loggedOut" && this.isForcedSignOut && this.props.isOverlayShown)
      return this.change({
        showLoader: false,
        showDialog: true,
        dialogButtonText: strings.ok_button,
        onDialogPressed: () => this.endForcedSignOut(),
      });
    const isSigningOut = status === "loggingOut";
    // Has to be set before the next line: a status other than loggingOut clears the flag, and only
    // then can the overlay be hidden.
    this.isForcedSignOut = isSigningOut && Boolean(error);
    if (!isSigningOut) return this.resetAndHideOverlay();
    this.change({
      ...HIDDEN,
      isOverlayShown: true,
      showLoader: true,
      overlayMode: this.isForcedSignOut ? "solid" : "transparent",
      messageLabel: this.isForcedSignOut
        ? strings.main_overlay__signout_with_error_in_progress_text
        : strings.main_overlay__signout_in_progress_text,
    });
  }

  private endForcedSignOut() {
    // Comes first, as hiding does nothing while the flag is set.
    this.isForcedSignOut = false;
    this.resetAndHideOverlay();
  }
}
