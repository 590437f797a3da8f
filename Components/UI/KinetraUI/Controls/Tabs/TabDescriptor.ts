import { Children, type ComponentType, isValidElement, type ReactElement, type ReactNode } from "react";
import type { Animated, ImageSourcePropType, StyleProp, ViewStyle } from "react-native";

type Opacity = Animated.AnimatedInterpolation<number>;

/** How much a tab is drawn as the selected one, and as another one. */
export type TabOpacities = { activeOpacity: Opacity; inactiveOpacity: Opacity };

/** The `tabLabel` of a page. */
export type TabDescriptor = {
  name: string;
  /** What a screen reader calls a tab without a name. */
  "aria-label"?: string;
  testID?: string;
  /** On the image bar an answer of true keeps the current page. */
  onPress?(index: number): unknown;
  icon?: ImageSourcePropType;
  activeIcon?: ImageSourcePropType;
  /** Drawn by the image bar in place of icon and name; takes `TabOpacities` as well. */
  // biome-ignore lint/suspicious/noExplicitAny: the bar draws any view and looks at none of its properties
  component?: ComponentType<any>;
  componentProps?: object;
};

/** What the tab view gives its bar. */
export type TabBarProps = {
  goToPage(index: number): void;
  tabs: TabDescriptor[];
  /** The position of the pages, shared with the row of pages. */
  scrollValue: Animated.Value;
  containerWidth: number;
  style?: StyleProp<ViewStyle>;
};

export type TabPage = ReactElement<{ tabLabel: TabDescriptor }>;

export const getPages = (children: ReactNode) =>
  Children.toArray(children).filter((child): child is TabPage => isValidElement(child));

export function getTabOpacities(position: Animated.Value, index: number): TabOpacities {
  const inputRange = [index - 0.5, index, index + 0.5];
  return {
    activeOpacity: position.interpolate({ inputRange, outputRange: [0, 1, 0] }),
    inactiveOpacity: position.interpolate({ inputRange, outputRange: [1, 0, 1] }),
  };
}
