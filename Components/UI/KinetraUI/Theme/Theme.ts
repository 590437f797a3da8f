import type { AppImpl } from "@framework";
import { Dimensions, StatusBar, type ViewStyle } from "react-native";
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
  /** For the sign that the home screen's pages show when they are pulled. */
  refreshColors: {
    tintColor: colors.highlight,
    colors: [colors.dark.text],
    progressBackgroundColor: colors.highlight,
  },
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

  /*
   * The current window size and what follows from it. Read these in `render`, never into a constant: views are
   * redrawn when the size changes, see `WindowSize`.
   */
  get realScreenWidth(): number {
    return Dimensions.get("window").width;
  },
  get realScreenHeight(): number {
    return Dimensions.get("window").height;
  },
  get allAroundScreenMargin(): number {
    return layout.isTablet ? (Theme.realScreenWidth * 100) / 768 : 0;
  },
  /** How many tiles with a word each are side by side. */
  tilesPerRow: (usual: number): number => Math.max(1, Math.floor(usual / Theme.textScale())),
  /** The screen's width for texts: half as wide for texts of twice the size. */
  roomForTexts: (): number => Theme.screenWidth() / Theme.textScale(),
  /** How much larger than usual the user wants texts. */
  textScale: (): number => Dimensions.get("window").fontScale,
  screenWidth: (): number => Theme.realScreenWidth - 2 * Theme.allAroundScreenMargin,
  screenHeight: (): number =>
    Theme.realScreenHeight -
    2 * Theme.allAroundScreenMargin -
    (StatusBar.currentHeight ?? Theme.contentVerticalOffset),
  /** Width of a column of cards. Limited if the screen is low, so that a card's picture is not higher than it. */
  columnWidth: () => Math.min(Theme.screenWidth(), 1.5 * Theme.screenHeight()),
  /** True if the screen is low and wide. Pages then show their two halves side by side. */
  isTurnedAside: () => Theme.screenHeight() < Math.min(500, Theme.screenWidth()),
  /** True for small or low screens. Pages then leave less room above their titles. */
  isScreenSmall: () => Theme.screenWidth() < 375 || Theme.screenHeight() < 500,
  tabletContentHorizontalPadding: (): number => Theme.allAroundScreenMargin,
  tabletContentVerticalPadding: (): number => Theme.allAroundScreenMargin,

  tabletPaddedContentStyle: (): ViewStyle => ({
    position: "absolute",
    top: 0,
    left: 0,
    width: Theme.screenWidth(),
    height: Theme.screenHeight(),
    margin: Theme.allAroundScreenMargin,
  }),

  async measureBars() {
    const { top, bottom } = await getSafeAreaInsets();
    Theme.contentVerticalOffset = top;
    Theme.homeBarHeight = bottom;
  },

  async initialise(app: AppImpl) {
    void Theme.measureBars();
    await readStoredColors(app);
  },
};
