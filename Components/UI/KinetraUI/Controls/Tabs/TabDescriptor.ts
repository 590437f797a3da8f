import { Children, type ComponentType, isValidElement, type ReactElement, type ReactNode } from "react";
import type { Animated, ImageSourcePropType, StyleProp, ViewStyle } from "react-native";

type Opacity = Animated.AnimatedInterpolation<number>;

/** Opacity of the tab's selected look and of its other look, while pages are being swiped. */
export type TabOpacities = { activeOpacity: Opacity; inactiveOpacity: Opacity };

/** Describes the tab of a page, in its prop `tabLabel`. */
export type TabDescriptor = {
  name: string;
  /** Read out by screen readers if the tab has no name. */
  "aria-label"?: string;
  testID?: string;
  /** For the image bar only: return true to stay on the current page. */
  onPress?(index: number): unknown;
  icon?: ImageSourcePropType;
  activeIcon?: ImageSourcePropType;
  /** Drawn by the image bar in place of icon and name. It also gets `TabOpacities`. */
  // biome-ignore lint/suspicious/noExplicitAny: the bar draws any view and looks at none of its properties
  component?: ComponentType<any>;
  componentProps?: object;
};

/** What the tab view passes to its bar. */
export type TabBarProps = {
  goToPage(index: number): void;
  tabs: TabDescriptor[];
  /** The position of the pages, which can lie between two of them. */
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
