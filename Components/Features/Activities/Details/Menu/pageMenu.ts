import type { MapState } from "@features/Activities/Common/RouteMap/RouteMapAccess";
import { type ActivityRecord, type AppImpl, LinkProvider, type Picture } from "@framework";
import type { MapType } from "@ui/ActivityFeature";
import { shareEntry } from "@ui/Sharing/cardMenu";
import { detailsPictures } from "../Pictures/detailsPictures";
import { deleteActivity } from "./deleteActivity";
import { shareActivity, shareLink } from "./shareActivity";

export type PageMenuEntry = { text: string; icon: Picture; testID: string; choose(): unknown };

type PageMenuParts = {
  app: AppImpl;
  activity: ActivityRecord;
  mapState: MapState;
  mapType: MapType;
  onToggleMap(): void;
};

/** To the map's other look. */
export function getToggleMapEntry(app: AppImpl, mapType: MapType, onToggleMap: () => void): PageMenuEntry {
  const strings = app.strings();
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

function getMapEntry({ app, activity, mapState, mapType, onToggleMap }: PageMenuParts): PageMenuEntry | null {
  if (mapState === "unavailable")
    return {
      text: app.strings().activity__context_menu__view_map_online,
      icon: detailsPictures.ic_map_gray,
      testID: "ContextMenuItemViewMapOnWeb",
      choose: () => LinkProvider.openURL(app.getWebConnector().getActivityWebUrl(activity)),
    };
  return mapState === "ready" ? getToggleMapEntry(app, mapType, onToggleMap) : null;
}

/** What can be done with an activity. */
export function getPageMenu(parts: PageMenuParts): PageMenuEntry[] {
  const { app, activity } = parts;
  const strings = app.strings();
  const entries: (PageMenuEntry | null)[] = [
    getMapEntry(parts),
    { ...shareEntry(app, () => shareActivity(app, activity)), testID: "ContextMenuItemShare" },
    activity.links.share
      ? {
          text: strings.activity__context_menu__share_url,
          icon: detailsPictures.ic_link_gray,
          testID: "ContextMenuItemShareURL",
          choose: () => shareLink(app, activity),
        }
      : null,
    {
      text: strings.activity__context_menu__delete,
      icon: detailsPictures.ic_delete_gray24,
      testID: "ContextMenuItemDelete",
      choose: () => deleteActivity(app, activity),
    },
  ];
  return entries
    .filter((entry) => entry !== null)
    .map((entry) => ({ ...entry, text: entry.text.toUpperCase() }));
}
