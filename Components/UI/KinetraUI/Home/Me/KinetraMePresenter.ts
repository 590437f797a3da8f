/*
 * Gives a view its title, its sign-out label and the handler that logs the user out. Nothing is
 * observed here.
 */
import type { AppImpl } from "@framework";
import type { Presenter } from "@ui/Binding/Presenter";
import type { KinetraMeProps } from "./KinetraMeView";

export class KinetraMePresenter implements Presenter<KinetraMeProps> {
  private readonly app: AppImpl;

  constructor({ app }: { app: AppImpl }) {
    if (!app) throw new Error("KinetraMePresenter: app parameter is required");
    this.app = app;
  }

  presentedData(): KinetraMeProps {
    const strings = this.app.strings();
    return {
      title: strings.home_page__manage_label,
      signOutLabel: strings.account_settings_page__signout,
      onSignOut: this.onSignOut,
    };
  }

  viewWillUpdate() {}

  viewWillNotUpdate() {}

  /**
   * An arrow field keeps its presenter when called as a bare callback, and stays the same function
   * between updates.
   */
  private onSignOut = () => this.app.getUserManager().logout();
}
