/*
 * Draws an assistive card as one row: an optional icon in a circle, then a column with the title
 * above the text. The content comes in as props and the view keeps no state of its own. The menu
 * is laid over the top right corner instead of taking part in the row, so the texts have to make
 * room for it themselves.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { cardBox } from "@ui/Controls/Cards/cardBox";
import { KinetraCircularBackground } from "@ui/Controls/Containers/KinetraCircularBackground";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, View } from "react-native";
import type { AssistiveCardViewProps } from "./AssistiveCardViewProps";
import { CardMenu } from "./CardMenu";

export class SimpleAssistiveCardView extends PureComponent<AssistiveCardViewProps> {
  override render() {
    const { title, text, icon, contextMenuItems, style } = this.props;
    // One flag decides on both the menu and the padding beside it, so they come and go together.
    // An empty list gives neither.
    const hasMenu = contextMenuItems.length > 0;
    // React does not call a method of this name by itself, so `render` has to do it. It writes a
    // log line if `Log.D` is set.
    this.componentWillRender();
    return (
      <View {...testProps("cardContainer")} style={[cardBox, styles.card, style]}>
        {icon && (
          <KinetraCircularBackground size={40} style={styles.circle}>
            <Image {...testProps("icon")} source={icon} resizeMode="contain" style={styles.icon} />
          </KinetraCircularBackground>
        )}
        <View style={[styles.texts, hasMenu && styles.besideMenu]}>
          <KinetraLabel testID="title" look="title" style={styles.title}>
            {title}
          </KinetraLabel>
          <KinetraLabel testID="text" look="body">
            {text}
          </KinetraLabel>
        </View>
        {hasMenu && <CardMenu {...this.props} style={styles.menu} />}
      </View>
    );
  }
}

/**
 * `menu` is absolute and takes no width in the row; without `besideMenu` a long title would run
 * beneath it.
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row", gap: 16, padding: 16 },
  circle: { alignSelf: "flex-start", borderWidth: 1, borderColor: Theme.colors.common.border },
  icon: { width: 24, height: 24 },
  texts: { flex: 1, gap: 8, paddingTop: 4 },
  title: { lineHeight: 20 },
  besideMenu: { paddingRight: Theme.roundButtonsSize },
  menu: { position: "absolute", top: 8, right: 8 },
});
