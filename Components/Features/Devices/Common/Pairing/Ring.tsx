/*
 * Centres its children in a square of fixed size and draws a spinner, a plain circle or nothing
 * around them, depending on state.
 */
import { KinetraPulsatingSpinner } from "@ui/Controls/Loaders/KinetraPulsatingSpinner";
import { Theme } from "@ui/Theme/Theme";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";

type Props = { state: "turning" | "still" | "none"; children: ReactNode };

/** A device inside a ring that turns while something is in progress. */
export const Ring = ({ state, children }: Props) => (
  <View style={styles.ring}>
    {state === "turning" && <KinetraPulsatingSpinner size="large" style={StyleSheet.absoluteFill} />}
    {state === "still" && <View style={styles.still} />}
    {children}
  </View>
);

/**
 * The still ring is 200 wide, 224 less 12 on both sides, so a radius of 100 makes it a circle.
 * Change these numbers together.
 */
const styles = StyleSheet.create({
  still: {
    position: "absolute",
    inset: 12,
    borderRadius: 100,
    borderWidth: 2,
    borderColor: Theme.colors.common.border,
  },
  ring: { alignSelf: "center", width: 224, height: 224, alignItems: "center", justifyContent: "center" },
});
