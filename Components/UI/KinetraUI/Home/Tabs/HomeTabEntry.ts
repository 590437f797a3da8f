import type { PresenterAndView } from "@ui/Binding/Presenter";
import type { PictureName } from "@ui/Pictures/pictures";
import type { ComponentType } from "react";

export type HomeTabId = "latest" | "activities" | "vantaro" | "insights" | "me";

/** Today's fitness points, and the stars of the week. */
export type TodaysScore = { score: number; text: string; stars: number };

export type HomeTabEntry = {
  id: HomeTabId;
  /** The page's name in analytics. */
  name: string;
  tabLabel?: string;
  /** Read out by screen readers if the tab has no text. */
  "aria-label"?: string;
  page: PresenterAndView;
  /** Drawn in place of icon and label. */
  // biome-ignore lint/suspicious/noExplicitAny: the tab bar draws any view and adds properties of its own
  tabComponent?: ComponentType<any>;
  tabProps?: TodaysScore;
  /** Return true to stay on the current page. */
  onPress?(): boolean;
};

type TabLook = { testID: string; icon?: PictureName; activeIcon?: PictureName };

export const tabLooks: Record<HomeTabId, TabLook> = {
  latest: { testID: "LatestTab", icon: "tab_ic_home", activeIcon: "tab_ic_home_active" },
  activities: { testID: "ActivitiesTab", icon: "tab_ic_activities", activeIcon: "tab_ic_activities_active" },
  vantaro: { testID: "VantaroTab" },
  insights: { testID: "InsightsTab", icon: "tab_ic_insights", activeIcon: "tab_ic_insights_active" },
  me: { testID: "MeTab", icon: "tab_ic_profile", activeIcon: "tab_ic_profile_active" },
};
