import type { PresenterAndView } from "@ui/Binding/Presenter";
import type { PictureName } from "@ui/Pictures/pictures";
import type { ComponentType } from "react";

export type HomeTabId = "latest" | "activities" | "vantaro" | "insights" | "me";

/** This week's activity scores; the first is today's. */
export type WeekScores = { values: number[]; formattedValues: string[]; stars: number };

export type HomeTabEntry = {
  id: HomeTabId;
  /** Under which the page is counted. */
  name: string;
  tabLabel?: string;
  /** What a screen reader says of a tab that is drawn. */
  "aria-label"?: string;
  page: PresenterAndView;
  /** Drawn in place of icon and label. */
  // biome-ignore lint/suspicious/noExplicitAny: the tab bar draws any view and adds properties of its own
  tabComponent?: ComponentType<any>;
  tabProps?: WeekScores;
  /** True takes the tap: the page stays. */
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
