/*
 * Makes the friend request card from a social document and, on a tap, opens a profile; other
 * documents give null for the card and false for the tap.
 */
import { CardFeature } from "@features/Common/CardFeature";
import { type ComponentParts, dismissOnly, type FeedDocument } from "@framework";
import { newAssistiveCard } from "@ui/Assistive";
import { getUi } from "@ui/getUi";

/** The card for friend requests. It opens the profile of the first person who asked. */
export class SocialFeature extends CardFeature {
  newCard({ type, data }: FeedDocument) {
    if (type !== "social") return null;
    const app = this.getApp();
    const strings = app.strings();
    return newAssistiveCard(app, "NoIcon", {
      title: strings.social__friend_request_notification_card_title,
      text: app
        .getLocalizer()
        .substituteKey(strings.social__friend_request_notification_card_description, "user", ""),
      // The requests are stored along with the dismissal, so the entry tells which ones it was
      // about.
      onCardDismissed: () => dismissOnly(app, { types: "social", friendRequests: data.friendRequests }),
    });
  }

  openDetailsPage({ type, data }: FeedDocument) {
    // Another type and an empty list both leave user undefined, so the one check below covers
    // them. Of several requests, only the first is used.
    const [user] = type === "social" ? data.friendRequests : [];
    if (!user) return false;
    getUi(this.getApp()).startScreen("KinetraSocialProfileOtherView", { user, opaqueId: "" });
    return true;
  }
}

export const newSocialFeature = ({ app }: Pick<ComponentParts, "app">) =>
  new SocialFeature({ app, identifier: "socialfeature" });
