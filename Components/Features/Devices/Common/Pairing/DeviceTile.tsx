/*
 * Provides the square tiles of the pairing pages and the grid that holds them two to a row. Tiles
 * and grid take their widths from the same calculation, so they must change together or the rows
 * will break differently.
 */
import type { Picture } from "@framework";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import type { ReactNode } from "react";
import { Image, StyleSheet, View } from "react-native";

const GAP = 16;
/**
 * Two tiles share the column with three gaps: left, middle and right. A column of 375 gives (375 -
 * 48) / 2 = 163.5, and from 480 upwards a tile stays at 216. It is a function so that each render
 * uses the current column width.
 */
const getTileSize = () => (Math.min(Theme.columnWidth(), 480) - 3 * GAP) / 2;

/**
 * Exactly as wide as two tiles and the gap between them, for example 2 * 216 + 16 = 448, so a
 * third tile wraps to the next row.
 */
export const TileGrid = ({ children }: { children: ReactNode }) => (
  <View style={[styles.grid, { width: 2 * getTileSize() + GAP }]}>{children}</View>
);

type Props = { color: string; picture?: Picture; label: string; testID: string; onPress(): void };

/**
 * The label serves twice: as the visible text, cut after two lines, and as the aria-label, which
 * keeps its full length for screen readers. Without a picture the plate with the label is centred
 * alone.
 */
export const DeviceTile = ({ color, picture, label, testID, onPress }: Props) => (
  <KinetraButton
    testID={testID}
    aria-label={label}
    highlight="opacity"
    onPress={onPress}
    style={[styles.tile, { width: getTileSize(), backgroundColor: color }]}
  >
    {picture && <Image source={picture} />}
    <View style={styles.plate}>
      <KinetraLabel numberOfLines={2} look="smallTitle" style={styles.label}>
        {label}
      </KinetraLabel>
    </View>
  </KinetraButton>
);

/** A tile that cannot be pressed. */
export const QuietTile = ({ children }: { children?: ReactNode }) => (
  <View style={[styles.tile, styles.quiet, { width: getTileSize() }]}>{children}</View>
);

/**
 * Heights are not set: aspectRatio makes each tile as high as the width given at render time.
 */
const styles = StyleSheet.create({
  grid: {
    alignSelf: "center",
    marginVertical: GAP,
    flexDirection: "row",
    flexWrap: "wrap",
    gap: GAP,
  },
  tile: {
    aspectRatio: 1,
    borderRadius: 8,
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
  },
  quiet: { backgroundColor: "#f7f7f7" },
  plate: {
    maxWidth: "90%",
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 10,
    backgroundColor: Theme.colors.common.surface,
  },
  label: { lineHeight: 16, textAlign: "center" },
});
