/*
 * Draws one row of the context menu, an icon with a caption, and reports a press with the row's
 * own id. It keeps no state: KinetraContextMenu decides when a row can be touched and what a
 * choice leads to.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { Theme } from "@ui/Theme/Theme";
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  TouchableWithoutFeedback,
  View,
  type ViewStyle,
} from "react-native";
import { KinetraLabel } from "../Labels/KinetraLabel";

export type KinetraContextMenuItemProps = {
  /**
   * Handed back unchanged to onPress. KinetraContextMenu passes the index of the entry, so one
   * handler can serve all rows.
   */
  id: number;
  text: string;
  icon: ImageSourcePropType;
  onPress(id: number): void;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

export class KinetraContextMenuItem extends PureComponent<KinetraContextMenuItemProps> {
  override render() {
    const { id, text, icon, onPress, testID, style } = this.props;
    this.componentWillRender();
    return (
      <TouchableWithoutFeedback role="menuitem" onPress={() => onPress(id)}>
        <View {...(testID && testProps(testID))} style={[styles.row, style]}>
          <Image source={icon} style={styles.icon} />
          <KinetraLabel look="caption" style={styles.text}>
            {text}
          </KinetraLabel>
        </View>
      </TouchableWithoutFeedback>
    );
  }
}

/**
 * A row is at least 48 high and grows with its text, which may shrink in width and wrap instead of
 * running out of the menu.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  icon: { width: 24, height: 24 },
  text: { flexShrink: 1, marginLeft: 12, color: Theme.colors.common.text },
});
