import type { AppImpl, RelativeTimeSession } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";

/** For lines with the name of a day, such as "Today", which changes at midnight. */
export abstract class LinePresenter<Props extends object> extends BasePresenter<Props> {
  protected readonly session: RelativeTimeSession;

  constructor({ app }: { app: AppImpl }) {
    super({ app });
    this.session = app.getRelativeTime().session();
  }

  protected override onBound() {
    this.queries.followTime(this.session, this.present);
  }
}
