import type { AppImpl, FeedDocument } from "@framework";
import type { FeatureLine } from "@ui/FeatureComponent";
import { getUi } from "@ui/getUi";

/** What the features show for the documents of a list, each made when its document is first drawn. */
export class FeatureLines {
  private readonly heights = new Map<FeedDocument["type"], number>();
  private readonly lines = new Map<string, { document: FeedDocument; line?: FeatureLine }>();

  constructor(private readonly app: AppImpl) {}

  /** A line stays while its document says the same, so that its picture does not flicker. */
  readonly lineFor = (document: FeedDocument) => {
    const known = this.lines.get(document.id);
    if (known && !document.hasChanged(known.document, document)) return known.line;
    const line = this.resolver().resolveActivitiesLine(document);
    this.lines.set(document.id, { document, line });
    return line;
  };

  /** All lines of one type are of one height. */
  readonly heightFor = (document: FeedDocument) => {
    const known = this.heights.get(document.type);
    if (known !== undefined) return known;
    const height = this.resolver().resolveGetLineHeight(document) ?? 0;
    this.heights.set(document.type, height);
    return height;
  };

  renew() {
    for (const { line } of this.lines.values()) void line?.ui.presenter.onTabPageVisibility?.(true);
  }

  private resolver() {
    return getUi(this.app).getResolver();
  }
}
