import type { AppImpl } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { CardSharing } from "@ui/SocialShare/CardSharing";

/** A card that says how old its data are, in the user's units, and of which a picture can be sent. */
export abstract class SharedCardPresenter<Props extends object> extends BasePresenter<Props> {
  protected readonly session;
  protected readonly sharing;

  constructor(protected readonly app: AppImpl) {
    super();
    this.session = app.getRelativeTime().session();
    this.sharing = new CardSharing(app, this.present);
  }

  protected override onBound() {
    const known = this.app.getUserPreferences();
    this.queries.followTime(this.session, this.present);
    this.queries.follow(this.app.getUserPreferencesQuery(), (preferences) => {
      if (preferences !== known) this.present();
    });
  }
}
