/*
 * Draws the title bar above a section's rows and reports the section's index after mounting. The
 * height grows with the text scale, whereas itemOffsets counts with the unscaled 49.
 */
import { testProps } from "@ui/Binding/testProps";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { SECTION_HEADER_HEIGHT } from "./itemOffsets";

type Props = { title: string; index: number; onShown?(index: number): void };

export function SectionHeader({ title, index, onShown }: Props) {
  // Runs again when onShown changes, so a callback made anew in each render would report the same
  // index repeatedly.
  useEffect(() => onShown?.(index), [onShown, index]);
  return (
    <View
      {...testProps(`SectionHeader${index}`)}
      style={[styles.bar, { height: SECTION_HEADER_HEIGHT * Theme.textScale() }, index === 0 && styles.first]}
    >
      <KinetraLabel role={title ? "heading" : undefined} look="strong">
        {title}
      </KinetraLabel>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: Theme.colors.common.gray,
  },
  first: { borderTopLeftRadius: 4, borderTopRightRadius: 4 },
});
