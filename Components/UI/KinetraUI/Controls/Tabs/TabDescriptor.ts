import { Children, type ComponentType, isValidElement, type ReactElement, type ReactNode } from "react";
import type { ImageSourcePropType, StyleProp, ViewStyle } from "react-native";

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
  /** Drawn by the image bar in place of icon and name. It also gets `isSelected`. */
  // biome-ignore lint/suspicious/noExplicitAny: the bar draws any view and looks at none of its properties
  component?: ComponentType<any>;
  componentProps?: object;
};

/** What the tab view passes to its bar. */
export type TabBarProps = {
  goToPage(index: number): void;
  tabs: TabDescriptor[];
  currentPage: number;
  style?: StyleProp<ViewStyle>;
};

export type TabPage = ReactElement<{ tabLabel: TabDescriptor }>;

export const getPages = (children: ReactNode) =>
  Children.toArray(children).filter((child): child is TabPage => isValidElement(child));
