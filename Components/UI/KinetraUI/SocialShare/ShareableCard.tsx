/*
 * Lays a context menu and a logo banner over a card's content. The owner receives the outer view
 * through `onViewTagSet`, and can hide the menu and show the banner with two flags, so that a
 * picture of that view differs from what the screen usually shows.
 */
import { cardBox } from "@ui/Controls/Cards/cardBox";
import { KinetraCardLogoBanner } from "@ui/Controls/Cards/KinetraCardLogoBanner";
import { type ContextMenuEntry, KinetraContextMenu } from "@ui/Controls/Menus/KinetraContextMenu";
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

export type ShareableCardProps = {
  contextMenuItems: ContextMenuEntry[];
  onContextMenuItemSelected(index: number): void;
  /**
   * Makes the menu transparent but leaves it mounted.
   */
  hideMenu: boolean;
  showLogoBanner: boolean;
  /**
   * Serves as the ref of the outer view, so React also calls it with null on unmounting. That view
   * sets `collapsable` to false, because React Native may otherwise flatten it away and leave no
   * native view to capture.
   */
  onViewTagSet(view: unknown): void;
  menuTestID?: string;
};

/** A card that can be shared as a picture. */
export const ShareableCard = ({
  contextMenuItems,
  onContextMenuItemSelected,
  hideMenu,
  showLogoBanner,
  onViewTagSet,
  menuTestID,
  children,
  style,
}: ShareableCardProps & { children: ReactNode; style?: StyleProp<ViewStyle> }) => (
  <View ref={onViewTagSet} collapsable={false} style={[cardBox, style]}>
    {children}
    <KinetraContextMenu
      items={contextMenuItems}
      onItemSelected={onContextMenuItemSelected}
      testID={menuTestID}
      style={[styles.menu, hideMenu && { opacity: 0 }]}
    />
    <KinetraCardLogoBanner visible={showLogoBanner} />
  </View>
);

const styles = StyleSheet.create({ menu: { position: "absolute", top: 16, right: 16 } });
