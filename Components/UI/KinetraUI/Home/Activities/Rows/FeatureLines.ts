import type { AppImpl, FeedDocument } from "@framework";
import { getUi } from "@ui/getUi";
import { keepByDocument } from "@ui/Home/keepByDocument";

/** The lines for a list's documents. Each is made by a feature when it is first drawn. */
export class FeatureLines {
  private readonly heights = new Map<FeedDocument["type"], number>();
  private readonly lines = keepByDocument((document) => this.resolver().resolveActivitiesLine(document));

  constructor(private readonly app: AppImpl) {}

  readonly lineFor = (document: FeedDocument) => this.lines.get(document);

  /** All documents of one type have lines of the same height. */
  readonly heightFor = (document: FeedDocument) => {
    const known = this.heights.get(document.type);
    if (known !== undefined) return known;
    const height = this.resolver().resolveGetLineHeight(document) ?? 0;
    this.heights.set(document.type, height);
    return height;
  };

  renew() {
    for (const line of this.lines.all()) void line?.ui.presenter.onTabPageVisibility?.(true);
  }

  private resolver() {
    return getUi(this.app).getResolver();
  }
}
