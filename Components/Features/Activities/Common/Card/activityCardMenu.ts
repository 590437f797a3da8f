import { deleteActivity } from "@features/Activities/Details/Menu/deleteActivity";
import {
  getDeleteEntry,
  getMapOnlineEntry,
  getShareLinkEntry,
  menuOf,
} from "@features/Activities/Details/Menu/pageMenu";
import { openShareSheet, shareLink } from "@features/Activities/Details/Menu/shareActivity";
import type { ActivityRecord, AppImpl } from "@framework";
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

export const shareLinkOfCard = (app: AppImpl, activity: ActivityRecord) => shareLink(app, activity, LABEL);

function shareActivity(app: AppImpl, activity: ActivityRecord) {
  app.getAnalytics().trackEventDetails("SocialSharing", "ShareActivity", { label: LABEL, value: 0 });
  return openShareSheet(app, activity);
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
