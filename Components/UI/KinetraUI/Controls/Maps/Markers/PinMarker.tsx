/*
 * Draws a pin picture with a short label over it, placed so that its foot is on the coordinate.
 */
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Image, StyleSheet, View } from "react-native";
import { Marker } from "#phone/map";
import type { MapPin } from "../MapPin";

/**
 * Fractions of the marker's size: half its width and its full height, so the middle of the bottom
 * edge marks the place.
 */
export const BOTTOM = { x: 0.5, y: 1 };

export const PinMarker = ({ coordinate, image, label }: MapPin) => (
  <Marker coordinate={coordinate} anchor={BOTTOM}>
    <View style={styles.pin}>
      <Image source={image} style={StyleSheet.absoluteFill} />
      <KinetraLabel allowFontScaling={false} style={styles.label}>
        {label}
      </KinetraLabel>
    </View>
  </Marker>
);

const styles = StyleSheet.create({
  pin: { width: 20, height: 28 },
  label: {
    marginTop: 3,
    fontFamily: KinetraFonts.getDefault().medium,
    fontSize: 10,
    color: "#333333",
    textAlign: "center",
  },
});
