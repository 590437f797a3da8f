/*
 * Extends the compact tile's data with that of a menu, so that one set of props feeds both the
 * content and the shareable card around it.
 */
import type { AppImpl, Insight } from "@framework";
import type { ShareableCardProps } from "@ui/SocialShare/ShareableCard";
import { type CompactInsightProps, CompactInsightTilePresenter } from "./CompactInsightTilePresenter";
import { InsightCardMenu } from "./InsightCardMenu";

/** Adds a menu to the tile, for the feed. */
export class CompactInsightCardPresenter extends CompactInsightTilePresenter<
  CompactInsightProps & ShareableCardProps
> {
  private readonly menu: InsightCardMenu;

  constructor(parts: { app: AppImpl; insight: Insight }) {
    super(parts);
    this.menu = new InsightCardMenu(parts, this.present);
  }

  override presentedData() {
    // The menu is spread last, so its props win over the tile's on equal names.
    return { ...super.presentedData(), ...this.menu.presentedData() };
  }
}
