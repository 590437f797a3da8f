import type { AppImpl, Insight } from "@framework";
import { CardSharing } from "@ui/Sharing/CardSharing";
import { cardMenu, dismissEntry, shareEntry } from "@ui/Sharing/cardMenu";
import type { ShareableCardProps } from "@ui/Sharing/ShareableCard";
import { type CompactInsightProps, CompactInsightTilePresenter } from "./CompactInsightTilePresenter";
import { dismissInsight } from "./dismissInsight";

/** The same as a card of the feed, with a menu. */
export class CompactInsightCardPresenter extends CompactInsightTilePresenter<
  CompactInsightProps & ShareableCardProps
> {
  private readonly sharing: CardSharing;
  private readonly menu: Pick<ShareableCardProps, "contextMenuItems" | "onContextMenuItemSelected">;

  constructor(parts: { app: AppImpl; insight: Insight }) {
    super(parts);
    const { app, insight } = parts;
    this.sharing = new CardSharing(app, this.push);
    this.menu = cardMenu([
      shareEntry(app, () => this.sharing.share(`${insight.type} TrendCard`)),
      dismissEntry(app, () => dismissInsight(app, insight)),
    ]);
  }

  override presentedData() {
    return { ...super.presentedData(), ...this.menu, ...this.sharing.presentedData() };
  }
}
