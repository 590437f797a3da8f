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

/** The numbers, colours and styles that all screens agree on. */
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

  /** Space above the content for the phone's status bar. */
  contentVerticalOffset: getPlatform() === "ios" ? 20 : 0,

  /** Below the tab bar, for the phone's home bar. */
  homeBarHeight: 0,

  /** What a page of the home screen leaves free below its content. */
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
