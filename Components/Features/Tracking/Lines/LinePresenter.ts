import type { AppImpl, RelativeTimeSession } from "@framework";
import type { Presenter, ViewBinding } from "@ui/Binding/Presenter";

/** A line that names a day, and keeps the name true. */
export abstract class LinePresenter<Props extends object> implements Presenter<Props> {
  protected readonly session: RelativeTimeSession;

  constructor(protected readonly app: AppImpl) {
    this.session = app.getRelativeTime().session();
  }

  abstract presentedData(): Props;

  viewWillUpdate(view: ViewBinding<Props>) {
    this.session.observe(() => view.updatePresentedData(this.presentedData()));
  }

  viewWillNotUpdate() {
    this.session.close();
  }
}
