/*
 * Hands the menu entries of a card and their handler to the context menu.
 */
import { KinetraContextMenu } from "@ui/Controls/Menus/KinetraContextMenu";
import type { StyleProp, ViewStyle } from "react-native";
import type { AssistiveCardProps } from "../AssistiveCardPresenter";

/**
 * Picked from the card props so that a layout can spread all its own props into the menu.
 */
type Props = Pick<AssistiveCardProps, "contextMenuItems" | "onContextMenuItemSelected"> & {
  style?: StyleProp<ViewStyle>;
};

export const CardMenu = ({ contextMenuItems, onContextMenuItemSelected, style }: Props) => (
  <KinetraContextMenu
    testID="contextMenu"
    items={contextMenuItems}
    onItemSelected={onContextMenuItemSelected}
    style={style}
  />
);
