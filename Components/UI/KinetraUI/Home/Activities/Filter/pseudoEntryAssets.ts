/*
 * Gives the filter entries that are no sports a name and icons in the shape that activity types
 * use, so that a caller can draw both alike. A number without an entry in the table yields
 * undefined, not an error.
 */
import type { StringTable } from "@framework";
import type { ActivityAssets } from "@ui/ActivityFeature";
import { type PictureName, pictures } from "@ui/Pictures/pictures";
import { FILTER_ALL, FILTER_DAILY_ACTIVITY, FILTER_PERSONAL_BESTS } from "./filterEntries";

type Entry = { nameId: keyof StringTable; light: PictureName; dark: PictureName };

const ENTRIES: Partial<Record<number, Entry>> = {
  [FILTER_ALL]: {
    nameId: "filter_all",
    light: "ic_all_activities_gray24",
    dark: "ic_all_activities_dark_gray24",
  },
  [FILTER_PERSONAL_BESTS]: {
    nameId: "personal_best__filter",
    light: "ic_trophy_gray24",
    dark: "ic_trophy_dark_gray24",
  },
  [FILTER_DAILY_ACTIVITY]: {
    nameId: "daily_activity__filter",
    light: "ic_calendar_all_gray",
    dark: "ic_calendar_all_darkgray",
  },
};

export function pseudoEntryAssets(strings: StringTable, entry: number): ActivityAssets | undefined {
  // The ids of sports have no key here, so the lookup can fail for quite ordinary input.
  const found = ENTRIES[entry];
  if (!found) return undefined;
  const lightIcon = pictures[found.light];
  // There is no white picture of its own, so the light one is used for both.
  return { name: strings[found.nameId], whiteIcon: lightIcon, lightIcon, darkIcon: pictures[found.dark] };
}
