/*
 * Draws one row of a list of people as a single button, with the avatar on the left and the title
 * above the subtitle.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraAvatarView } from "@ui/Controls/Images/KinetraAvatarView";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";

type Props = { title?: string; subtitle: string; opaqueId: string; onPress(): void };

export class KinetraSocialListItem extends PureComponent<Props> {
  override render() {
    // The spoken label skips empty parts: "Ann" and "Oslo" give "Ann, Oslo", while a missing title
    // gives just "Oslo" without a stray comma.
    const { title, subtitle, opaqueId, onPress } = this.props;
    return (
      <KinetraButton
        highlight="none"
        hitSlop={0}
        aria-label={[title, subtitle].filter(Boolean).join(", ")}
        onPress={onPress}
        style={styles.row}
      >
        <KinetraAvatarView size={40} opaqueId={opaqueId} />
        <View style={styles.texts}>
          <KinetraLabel numberOfLines={1} look="title">
            {title}
          </KinetraLabel>
          <KinetraLabel numberOfLines={1} look="caption">
            {subtitle}
          </KinetraLabel>
        </View>
      </KinetraButton>
    );
  }
}

/**
 * `flex: 1` gives the texts the width left beside the avatar, so a long name is cut to its one
 * line.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 16,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: Theme.colors.common.gray,
  },
  texts: { flex: 1, gap: 2 },
});
