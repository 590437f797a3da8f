/*
 * Joins the comparison tile's data with that of a card menu, whose props win on equal names.
 */
import type { AppImpl, Insight } from "@framework";
import type { ShareableCardProps } from "@ui/SocialShare/ShareableCard";
import {
  type ComparisonInsightProps,
  ComparisonInsightTilePresenter,
} from "./ComparisonInsightTilePresenter";
import { InsightCardMenu } from "./InsightCardMenu";

export class ComparisonInsightCardPresenter extends ComparisonInsightTilePresenter<
  ComparisonInsightProps & ShareableCardProps
> {
  private readonly menu: InsightCardMenu;

  constructor(parts: { app: AppImpl; insight: Insight }) {
    super(parts);
    // Asks for a menu without dismissal, unlike the compact card, which passes no options.
    this.menu = new InsightCardMenu(parts, this.present, { canDismiss: false });
  }

  override presentedData() {
    return { ...super.presentedData(), ...this.menu.presentedData() };
  }
}
