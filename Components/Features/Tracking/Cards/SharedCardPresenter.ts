import type { AppImpl } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { CardSharing } from "@ui/SocialShare/CardSharing";

/** For cards that can be shared as a picture. They also say how old their data are and follow the user's units. */
export abstract class SharedCardPresenter<Props extends object> extends BasePresenter<Props> {
  protected readonly session;
  protected readonly sharing;

  constructor({ app }: { app: AppImpl }) {
    super({ app });
    this.session = app.getRelativeTime().session();
    this.sharing = new CardSharing(app, this.present);
  }

  protected override onBound() {
    this.queries.followTime(this.session, this.present);
    this.queries.followPreferences(this.app, this.present);
  }
}
