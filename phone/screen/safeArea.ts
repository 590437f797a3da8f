import { inBrowser } from "../inBrowser";
import { getPlatform } from "../platform";
import { getHomeBarHeight, getStatusBarHeight } from "../toolkit/places/screen";

export type Insets = { top: number; left: number; bottom: number; right: number };

/**
 * Room for the phone's own bars. On Android the app's page begins below the status bar, so there is nothing
 * at the top.
 */
export async function getSafeAreaInsets(): Promise<Insets> {
  if (!inBrowser) return { top: 0, left: 0, bottom: 0, right: 0 };
  const top = getPlatform() === "ios" ? getStatusBarHeight() : 0;
  return { top, left: 0, bottom: getHomeBarHeight(), right: 0 };
}
