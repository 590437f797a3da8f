import type { AppImpl, RelativeTimeSession } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";

/** A line that names a day, and keeps the name true. */
export abstract class LinePresenter<Props extends object> extends BasePresenter<Props> {
  protected readonly session: RelativeTimeSession;

  constructor(protected readonly app: AppImpl) {
    super();
    this.session = app.getRelativeTime().session();
  }

  protected override onBound() {
    this.queries.followTime(this.session, this.present);
  }
}
