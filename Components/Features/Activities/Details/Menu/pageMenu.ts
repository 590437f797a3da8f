/*
 * Builds the context menu of the details page. Small functions make one entry each and take the
 * action as a parameter or build it from the app and the activity, and getPageMenu puts them in
 * order. Entries that don't apply are null until menuOf removes them and sets the remaining texts
 * in capitals.
 */
import type { MapState } from "@features/Activities/Common/RouteMap/RouteMapAccess";
import { type ActivityRecord, type AppImpl, LinkProvider, type Picture } from "@framework";
import type { MapType } from "@ui/ActivityFeature";
import { shareEntry } from "@ui/SocialShare/cardMenu";
import { detailsPictures } from "../Pictures/detailsPictures";
import { deleteActivity } from "./deleteActivity";
import { shareActivity, shareAddress } from "./shareActivity";

export type PageMenuEntry = { text: string; icon: Picture; testID: string; choose(): unknown };

type PageMenuParts = {
  app: AppImpl;
  activity: ActivityRecord;
  mapState: MapState;
  mapType: MapType;
  isOwn: boolean;
  onToggleMap(): void;
  onDeleted(): void;
};

/** Switches between map and satellite picture. */
export function getToggleMapEntry(app: AppImpl, mapType: MapType, onToggleMap: () => void): PageMenuEntry {
  const strings = app.strings();
  // The entry names the picture to switch to, not the one on screen: while the satellite picture
  // is shown, it offers the map.
  const [text, icon, testID] =
    mapType === "satellite"
      ? [strings.activity__context_menu__map, detailsPictures.ic_map_gray, "ContextMenuItemMap"]
      : [
          strings.activity__context_menu__satellite,
          detailsPictures.ic_satellite_gray,
          "ContextMenuItemSatellite",
        ];
  return { text, icon, testID, choose: onToggleMap };
}

/** For phones without maps. */
export const getMapOnlineEntry = (app: AppImpl, activity: ActivityRecord): PageMenuEntry => ({
  text: app.strings().activity__context_menu__view_map_online,
  icon: detailsPictures.ic_map_gray,
  testID: "ContextMenuItemViewMapOnWeb",
  // The address is asked for only when the entry is chosen, not when the menu is built.
  choose: () => LinkProvider.openURL(app.getWebConnector().getActivityWebUrl(activity)),
});

/**
 * Null if the activity has no share link, as there would be nothing to pass on.
 */
export const getShareLinkEntry = (
  app: AppImpl,
  activity: ActivityRecord,
  choose: () => unknown,
): PageMenuEntry | null =>
  activity.links.share
    ? {
        text: app.strings().activity__context_menu__share_url,
        icon: detailsPictures.ic_link_gray,
        testID: "ContextMenuItemShareURL",
        choose,
      }
    : null;

export const getDeleteEntry = (app: AppImpl, choose: () => unknown): PageMenuEntry => ({
  text: app.strings().activity__context_menu__delete,
  icon: detailsPictures.ic_delete_gray24,
  testID: "ContextMenuItemDelete",
  choose,
});

/**
 * Works on copies, so the entries passed in keep their own spelling.
 */
export const menuOf = (entries: (PageMenuEntry | null)[]) =>
  entries.filter((entry) => entry !== null).map((entry) => ({ ...entry, text: entry.text.toUpperCase() }));

/**
 * In any state other than "unavailable" and "ready" the menu has no entry for the map.
 */
function getMapEntry({ app, activity, mapState, mapType, onToggleMap }: PageMenuParts): PageMenuEntry | null {
  if (mapState === "unavailable") return getMapOnlineEntry(app, activity);
  return mapState === "ready" ? getToggleMapEntry(app, mapType, onToggleMap) : null;
}

function deleteFromPage({ app, activity, onDeleted }: PageMenuParts) {
  const analytics = app.getAnalytics();
  deleteActivity(app, activity, {
    // Tracked once the user has confirmed, so a cancelled deletion is not counted. It is counted
    // even if the request fails afterwards.
    onStart: () => analytics.trackEventDetails("ActivityDetails", "Delete", { label: "Activity", value: 0 }),
    onDeleted,
  });
}

/**
 * Everything can be shared, but only the user's own activity gets the entry for deletion. The menu
 * depends on the map's state and type, so it has to be built anew when either changes.
 */
export function getPageMenu(parts: PageMenuParts): PageMenuEntry[] {
  const { app, activity, isOwn } = parts;
  return menuOf([
    getMapEntry(parts),
    { ...shareEntry(app, () => shareActivity(app, activity)), testID: "ContextMenuItemShare" },
    getShareLinkEntry(app, activity, () => shareAddress(app, activity)),
    isOwn ? getDeleteEntry(app, () => deleteFromPage(parts)) : null,
  ]);
}
