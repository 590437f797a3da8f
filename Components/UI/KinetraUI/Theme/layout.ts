/*
 * Holds the fixed sizes of the design, and the window's size as it was when the module was loaded.
 * `Theme` spreads this object and then replaces the entries that depend on the window with ones
 * that read the current size, so views should take those from `Theme`.
 */
import { NativeApp } from "@framework";
import { Dimensions } from "react-native";

const { width: realScreenWidth, height: realScreenHeight } = Dimensions.get("window");
const { isTablet } = NativeApp.getAppInfo().deviceInfo;
/**
 * Grows with a tablet's width: 100 at a width of 768, about 133 at 1024.
 */
const allAroundScreenMargin = isTablet ? (realScreenWidth * 100) / 768 : 0;

export const layout = {
  realScreenWidth,
  realScreenHeight,
  isTablet,
  allAroundScreenMargin,
  primaryTabsHeight: 50,
  secondaryTabsHeight: 45,
  tabsLabelMargin: 8,
  roundButtonsSize: 40,
  mapPathOutlineWidth: 6,
  mapPathWidth: 4,
  markerSize: 8,
  markerOutlineSize: 2,
  /** For numbers of one, two and three digits. */
  numberedMarkerSizes: [17, 21, 25],
  numberedMarkerOutlineSize: 1,
  iconMarkerSize: 22,
  activityListIconWidth: 80,
  activityListIconHeight: 80,
  activityListIconThickness: 3,
  traceIconWidth: 64,
  traceIconHeight: 64,
  sparkIconWidth: 80,
  sparkIconHeight: 32,
  buttonFontSizeNormal: 14,
  buttonFontSizeSmall: 12,
  kinetraBarHeight: 8,
  kinetraFooterImageSize: 40,
  lineViewMinimumScreenWidthForArrow: 350,
  cardBorderRadius: 4,
  // Leaves out the margin on both sides: a tablet 768 wide has 568 left.
  screenWidth: () => realScreenWidth - 2 * allAroundScreenMargin,
  tabletContentHorizontalPadding: () => allAroundScreenMargin,
  tabletContentVerticalPadding: () => allAroundScreenMargin,
};
