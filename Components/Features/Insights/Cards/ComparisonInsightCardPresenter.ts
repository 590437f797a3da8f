import type { AppImpl, Insight } from "@framework";
import { CardSharing } from "@ui/Sharing/CardSharing";
import { cardMenu, shareEntry } from "@ui/Sharing/cardMenu";
import type { ShareableCardProps } from "@ui/Sharing/ShareableCard";
import {
  type ComparisonInsightProps,
  ComparisonInsightTilePresenter,
} from "./ComparisonInsightTilePresenter";

export class ComparisonInsightCardPresenter extends ComparisonInsightTilePresenter<
  ComparisonInsightProps & ShareableCardProps
> {
  private readonly sharing: CardSharing;
  private readonly menu: Pick<ShareableCardProps, "contextMenuItems" | "onContextMenuItemSelected">;

  constructor(parts: { app: AppImpl; insight: Insight }) {
    super(parts);
    const { app, insight } = parts;
    this.sharing = new CardSharing(app, this.push);
    this.menu = cardMenu([shareEntry(app, () => this.sharing.share(`${insight.type} TrendCard`))]);
  }

  override presentedData() {
    return { ...super.presentedData(), ...this.menu, ...this.sharing.presentedData() };
  }
}
