/*
 * Draws the marker at the end of a split in one of four forms, chosen by whether splits are
 * numbered and whether this one is a personal best. Three of them are two discs, one inside the
 * other; the numbered best one shows an icon in place of its number.
 */
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { pictures } from "@ui/Pictures/pictures";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import type { ReactNode } from "react";
import { Image, StyleSheet, View, type ViewStyle } from "react-native";

type DiscProps = {
  size: number;
  outline: number;
  style: [outer: ViewStyle, inner: ViewStyle];
  children?: ReactNode;
};

/**
 * A radius of half the size makes the square a circle.
 */
const disc = (size: number): ViewStyle => ({ width: size, height: size, borderRadius: size / 2 });

/**
 * `outline` is added to the whole diameter, so the visible ring is half as wide: an outline of 4
 * gives a ring of 2 on each side.
 */
const Disc = ({ size, outline, style: [outer, inner], children }: DiscProps) => (
  <View style={[styles.centred, disc(size + outline), outer]}>
    <View style={[styles.centred, disc(size), inner]}>{children}</View>
  </View>
);

const NumberedMarker = ({ number }: { number: number }) => {
  const sizes = Theme.numberedMarkerSizes;
  // The size depends on the count of digits: 12 has two and takes `sizes[1]`. Numbers with more
  // digits than there are sizes take the last, so the index stays in range.
  const size = sizes[Math.min(String(number).length, sizes.length) - 1];
  return (
    <Disc size={size} outline={Theme.numberedMarkerOutlineSize} style={[styles.shadow, styles.white]}>
      <KinetraLabel allowFontScaling={false} style={styles.number}>
        {number}
      </KinetraLabel>
    </Disc>
  );
};

const BestMarker = ({ color }: { color?: string }) => (
  <View style={Theme.styles.iconMarkerBase}>
    <View style={[Theme.styles.iconMarker, { backgroundColor: color }]}>
      <Image source={pictures.ic_pb_white12} />
    </View>
  </View>
);

const plain = { size: Theme.markerSize, outline: Theme.markerOutlineSize };

type SplitMarkerProps = { number: number; isNumbered: boolean; isBest: boolean; color?: string };

/** Marks the end of a split. */
export function SplitMarker({ number, isNumbered, isBest, color }: SplitMarkerProps) {
  // Only the best markers use `color`; the others keep their fixed gray and white.
  if (isNumbered) return isBest ? <BestMarker color={color} /> : <NumberedMarker number={number} />;
  return isBest ? (
    <Disc {...plain} style={[styles.light, { backgroundColor: color }]} />
  ) : (
    <Disc {...plain} style={[styles.gray, styles.white]} />
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: "center", justifyContent: "center" },
  white: { backgroundColor: "#ffffff" },
  gray: { backgroundColor: "#aaaaaa" },
  light: { backgroundColor: Theme.colors.mapPathOutline },
  shadow: { backgroundColor: "rgba(68, 68, 68, 0.25)" },
  number: { fontFamily: KinetraFonts.getDefault().bold, fontSize: 10, color: "#999999" },
});
