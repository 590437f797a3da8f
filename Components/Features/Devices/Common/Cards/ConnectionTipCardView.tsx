/*
 * Shows a tip as a row of image, title and text, either as a card or as a plain block on a page.
 * `cardMode` decides on both the box and the menu, and a menu choice goes to the handler in the
 * props.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { cardBox } from "@ui/Controls/Cards/cardBox";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraContextMenu } from "@ui/Controls/Menus/KinetraContextMenu";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, View } from "react-native";
import type { ConnectionTipProps } from "./ConnectionTipCardPresenter";

export class ConnectionTipCardView extends PureComponent<ConnectionTipProps> {
  override render() {
    const { title, text, image, cardMode, contextMenuItems, onContextMenuItemSelected } = this.props;
    // A menu needs both: entries without `cardMode` are not shown, and an undefined `cardMode`
    // counts as false. When both are given, `menu` holds the entries themselves.
    const menu = cardMode && contextMenuItems;
    this.componentWillRender();
    // React Native ignores falsy entries in a style array, so conditions can stand there directly.
    return (
      <View {...testProps("cardContainer")} style={[styles.row, cardMode && cardBox]}>
        {image && <Image {...testProps("image")} source={image} resizeMode="contain" style={styles.image} />}
        <View style={[styles.texts, menu && styles.besideMenu]}>
          <KinetraLabel testID="title" look="smallTitle" style={styles.title}>
            {title}
          </KinetraLabel>
          <KinetraLabel testID="text" style={styles.text}>
            {text}
          </KinetraLabel>
        </View>
        {menu && (
          <KinetraContextMenu
            testID="contextMenu"
            items={menu}
            onItemSelected={(index) => onContextMenuItemSelected?.(index)}
            style={styles.menu}
          />
        )}
      </View>
    );
  }
}

const fonts = KinetraFonts.getDefault();

/**
 * `menu` is positioned absolutely and takes no room in the row, so `besideMenu` keeps the texts
 * clear of it with padding on the right. Moving or resizing the menu calls for a matching change
 * there.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 16,
    padding: 16,
    backgroundColor: Theme.colors.common.surface,
  },
  image: { width: 96, height: 72 },
  texts: { flex: 1, gap: 6 },
  besideMenu: { paddingRight: Theme.roundButtonsSize - 8 },
  title: { lineHeight: 16, color: Theme.colors.common.quietText },
  text: { fontFamily: fonts.book, fontSize: 13, lineHeight: 18, color: Theme.colors.common.text },
  menu: { position: "absolute", top: 8, right: 8 },
});
