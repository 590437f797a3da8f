/*
 * Joins a sharing helper and a menu of entries into the props that a shareable card takes.
 * Choosing the share entry runs the helper, which also gets the `changed` callback; the dismiss
 * entry hides the insight.
 */
import type { AppImpl, Insight } from "@framework";
import { CardSharing } from "@ui/SocialShare/CardSharing";
import { cardMenu, dismissEntry, shareEntry } from "@ui/SocialShare/cardMenu";
import type { ShareableCardProps } from "@ui/SocialShare/ShareableCard";
import { dismissInsight } from "./dismissInsight";

/** Lets the user share a picture of the card, and hide most cards. */
export class InsightCardMenu {
  private readonly sharing: CardSharing;
  private readonly menu;

  constructor(
    { app, insight }: { app: AppImpl; insight: Insight },
    changed: () => void,
    { canDismiss = true } = {},
  ) {
    this.sharing = new CardSharing(app, changed);
    const share = shareEntry(app, () => this.sharing.share(`${insight.type} TrendCard`));
    // Share stays first, so its index does not depend on `canDismiss`.
    this.menu = cardMenu(
      canDismiss ? [share, dismissEntry(app, () => dismissInsight(app, insight))] : [share],
    );
  }

  presentedData(): ShareableCardProps {
    // Sharing data is spread last, so it wins where both have the same key.
    return { ...this.menu, ...this.sharing.presentedData() };
  }
}
