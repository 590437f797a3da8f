/*
 * Shows a bar above the keyboard with four text alignments and a button that ends typing. It has
 * no state of its own: the owner passes in the present `alignment` and is told of a choice through
 * `onAligned`. What it gets there is the whole text position, not just the horizontal part that is
 * compared here.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { spoken } from "@ui/Controls/spoken";
import { Theme } from "@ui/Theme/Theme";
import { Image, Keyboard, StyleSheet, View } from "react-native";
import { leavesFocus } from "#phone/touch";
import { POSITION, type TextPosition } from "./choices";
import { sharePictures } from "./sharePictures";

type Props = {
  /** Height of the keyboard. The bar stands on it. */
  keyboard: number;
  /**
   * Names the button that dismisses the keyboard. Dismissing takes the focus from the text field,
   * whose own blur handler reports the end of typing, so no callback is needed here.
   */
  doneText: string;
  alignment: TextPosition["position"];
  onAligned(position: TextPosition): void;
};

/**
 * Each `name` serves as React key and as key into `spoken`, so it must be unique and exist there;
 * `as const` keeps the names as literals for that look-up.
 */
const ENTRIES = [
  { icon: sharePictures.ic_align_left, position: POSITION.LEFT, name: "left" },
  { icon: sharePictures.ic_align_centre, position: POSITION.CENTER, name: "centre" },
  { icon: sharePictures.ic_align_right, position: POSITION.RIGHT, name: "right" },
  { icon: sharePictures.ic_align_even, position: POSITION.EVEN, name: "justified" },
] as const;

export class AlignmentBar extends PureComponent<Props> {
  /**
   * An entry is chosen if its `position.position` equals `alignment`: with "justify", the last one
   * is both checked and coloured.
   */
  override render() {
    const { keyboard, doneText, alignment, onAligned } = this.props;
    return (
      <View {...leavesFocus} style={[styles.bar, { marginBottom: keyboard }]}>
        {ENTRIES.map(({ icon, position, name }) => (
          <KinetraButton
            key={name}
            highlight="opacity"
            role="radio"
            aria-label={spoken[name]}
            aria-checked={position.position === alignment}
            onPress={() => onAligned(position)}
            style={[styles.entry, position.position === alignment && styles.chosen]}
          >
            <Image source={icon} style={styles.icon} />
          </KinetraButton>
        ))}
        <KinetraButton highlight="opacity" onPress={() => Keyboard.dismiss()} style={styles.done}>
          <KinetraLabel numberOfLines={1} look="title">
            {doneText}
          </KinetraLabel>
        </KinetraButton>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    alignItems: "center",
    height: 48,
    borderTopWidth: 1,
    borderTopColor: Theme.colors.common.border,
    backgroundColor: Theme.colors.common.surface,
  },
  entry: { width: 48, height: 40, borderRadius: 4, alignItems: "center", justifyContent: "center" },
  chosen: { backgroundColor: Theme.colors.common.gray },
  icon: { width: 24, height: 24 },
  done: { marginLeft: "auto", minHeight: 44, paddingHorizontal: 16, justifyContent: "center" },
});
