/*
 * Draws a ring for each side that has a colour, halfway down the picker, on a layer that lets
 * touches through.
 */
import { StyleSheet, View } from "react-native";
import { PICKER_HEIGHT } from "./rowPlaces";

type PickerRingsProps = { left?: string; right?: string };

/**
 * The ring's centre is 13 + 46 / 2 = 36 from the edge, like that of a `PickerRow` icon, which has
 * 24 of padding and half of its 24 width before it.
 */
const SIZE = 46;
const ASIDE = 13;

/** Rings around the two chosen icons. */
export const PickerRings = ({ left, right }: PickerRingsProps) => (
  <View style={styles.layer}>
    {left && <View style={[styles.ring, { left: ASIDE, borderColor: left }]} />}
    {right && <View style={[styles.ring, { right: ASIDE, borderColor: right }]} />}
  </View>
);

const styles = StyleSheet.create({
  layer: { position: "absolute", top: 0, left: 0, right: 0, bottom: 0, pointerEvents: "none" },
  ring: {
    position: "absolute",
    top: (PICKER_HEIGHT - SIZE) / 2,
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    borderWidth: 2,
  },
});
