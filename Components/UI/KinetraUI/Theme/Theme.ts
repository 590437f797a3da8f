import type { AppImpl } from "@framework";
import { StatusBar, type ViewStyle } from "react-native";
import { getPlatform } from "#phone/platform";
import { getSafeAreaInsets } from "#phone/safe-area";
import { colors, deviceColors, getTableMetricColor } from "./colors";
import { layout } from "./layout";
import {
  getDeviceColor,
  getProfileColor,
  readStoredColors,
  storeDeviceColor,
  storeProfileColor,
} from "./storedColors";
import { listItemBackgroundColor, styles } from "./styles";

/** Sizes, colours and styles for all screens. */
export const Theme = {
  ...layout,
  colors,
  styles,
  getTableMetricColor,
  listItemBackgroundColor,
  getDeviceColors: () => deviceColors,
  getDeviceColor,
  getProfileColor,
  storeDeviceColor,
  storeProfileColor,

  /** Room for the phone's status bar. */
  contentVerticalOffset: getPlatform() === "ios" ? 20 : 0,

  /** Height of the phone's home bar, below the tab bar. */
  homeBarHeight: 0,

  /** Pages of the home screen must leave this much room below their content. */
  tabBarHeight: () => layout.primaryTabsHeight + Theme.homeBarHeight,

  screenHeight: (): number =>
    layout.realScreenHeight -
    2 * layout.allAroundScreenMargin -
    (StatusBar.currentHeight ?? Theme.contentVerticalOffset),

  tabletPaddedContentStyle: (): ViewStyle => ({
    position: "absolute",
    top: 0,
    left: 0,
    width: layout.screenWidth(),
    height: Theme.screenHeight(),
    margin: layout.allAroundScreenMargin,
  }),

  async initialise(app: AppImpl) {
    void getSafeAreaInsets().then(({ top, bottom }) => {
      Theme.contentVerticalOffset = top;
      Theme.homeBarHeight = bottom;
    });
    await readStoredColors(app);
  },
};
