/*
 * Builds the context menu of an activity card from the state of the map, the platform and whether
 * the activity is the user's own. Entries that do not apply are passed to menuOf as null, so the
 * order in the list stays fixed.
 */
import { deleteActivity } from "@features/Activities/Details/Menu/deleteActivity";
import {
  getDeleteEntry,
  getMapOnlineEntry,
  getShareLinkEntry,
  menuOf,
} from "@features/Activities/Details/Menu/pageMenu";
import { shareAddress } from "@features/Activities/Details/Menu/shareActivity";
import type { ActivityRecord, AppImpl } from "@framework";
import { getUi } from "@ui/getUi";
import { shareEntry } from "@ui/SocialShare/cardMenu";
import type { MapState } from "../RouteMap/RouteMapAccess";
import { cardPictures } from "./cardPictures";

type Parts = {
  app: AppImpl;
  activity: ActivityRecord;
  mapState: MapState;
  isOwn: boolean;
  onSharePicture(): void;
};

const LABEL = "ActivityCard";

/**
 * The link entry of the menu uses this as well, so links shared from a card carry the same label.
 */
export const shareLinkOfCard = (app: AppImpl, activity: ActivityRecord) => shareAddress(app, activity, LABEL);

function shareActivity(app: AppImpl, activityRecord: ActivityRecord) {
  // Sent before the share screen starts, so it counts the choice of the entry and not a completed
  // share.
  app.getAnalytics().trackEventDetails("SocialSharing", "ShareActivity", { label: LABEL, value: 0 });
  getUi(app).startScreen("ShareView", { activityRecord });
}

export function getActivityCardMenu({ app, activity, mapState, isOwn, onSharePicture }: Parts) {
  return menuOf([
    mapState === "unavailable" ? getMapOnlineEntry(app, activity) : null,
    { ...shareEntry(app, () => shareActivity(app, activity)), testID: "ContextMenuItemShare" },
    app.getPlatform() === "ios"
      ? {
          text: app.strings().activity__context_menu__share_image,
          icon: cardPictures.ic_images_gray,
          testID: "ContextMenuItemShareImage",
          choose: onSharePicture,
        }
      : null,
    getShareLinkEntry(app, activity, () => shareLinkOfCard(app, activity)),
    isOwn ? getDeleteEntry(app, () => deleteActivity(app, activity)) : null,
  ]);
}
