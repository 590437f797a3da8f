import type { AppImpl } from "@framework";
import { OpenQueries } from "@ui/Binding/OpenQueries";
import type { Presenter, ViewBinding } from "@ui/Binding/Presenter";
import { CardSharing } from "@ui/SocialShare/CardSharing";

/** A card that says how old its data are, in the user's units, and of which a picture can be sent. */
export abstract class SharedCardPresenter<Props extends object> implements Presenter<Props> {
  protected readonly session;
  protected readonly sharing;
  protected readonly queries = new OpenQueries();
  private view: ViewBinding<Props> | null = null;

  constructor(protected readonly app: AppImpl) {
    this.session = app.getRelativeTime().session();
    this.sharing = new CardSharing(app, () => this.present());
  }

  abstract presentedData(): Props;

  viewWillUpdate(view: ViewBinding<Props>) {
    const known = this.app.getUserPreferences();
    this.view = view;
    this.session.observe(() => this.present());
    this.queries.follow(this.app.getUserPreferencesQuery(), (preferences) => {
      if (preferences !== known) this.present();
    });
  }

  viewWillNotUpdate(_view: ViewBinding<Props>) {
    this.view = null;
    this.session.close();
    this.queries.closeAll();
  }

  protected present() {
    this.view?.updatePresentedData(this.presentedData());
  }
}
