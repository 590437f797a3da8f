/*
 * Lays out a set of choices as a wrapping grid of radio buttons, each drawn as a round badge with
 * its name. No selection is kept here: a tap hands the tile's type to onSelect, and the caller has
 * to pass new tiles with changed `selected` flags before anything looks different.
 */
import { testProps } from "@ui/Binding/testProps";
import { Theme } from "@ui/Theme/Theme";
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from "react-native";
import { type ActivityIcons, KinetraActivityTypeView } from "./KinetraActivityTypeView";

export type TypeTile<Type extends string | number> = {
  /**
   * Also serves as the React key, so it must be unique among the tiles.
   */
  type: Type;
  name: string;
  assets: ActivityIcons;
  selected: boolean;
};

type TypeTilesProps<Type extends string | number> = {
  tiles: TypeTile<Type>[];
  /** Part of the tiles' test ids. */
  subject: "Metric" | "Activity";
  /** Test id of all tiles together. */
  testID: string;
  /**
   * Defaults to true. When false, the tiles ignore taps but still show which one is selected.
   */
  isOn?: boolean;
  onSelect(type: Type): void;
  style?: StyleProp<ViewStyle>;
};

/**
 * An unselected tile looks the same whether the group is on or off. Just the selected one changes,
 * from "highlighted" to "highlightedDisabled", which keeps its bold caption.
 */
function lookOf(selected: boolean, isOn: boolean) {
  if (!selected) return "disabled";
  return isOn ? "highlighted" : "highlightedDisabled";
}

/** One of several sports or metrics is chosen. */
export const TypeTiles = <Type extends string | number>(props: TypeTilesProps<Type>) => {
  const { tiles, subject, testID, isOn = true, onSelect, style } = props;
  // The width is a share of the row: with 4 tiles per row each gets 25%, and a fifth wraps to the
  // next line. The test id contains the selection, as in "Activity Type Run not selected", so it
  // changes when the tile is chosen.
  return (
    <View {...testProps(testID)} role="radiogroup" style={[styles.tiles, style]}>
      {tiles.map(({ type, name, assets, selected }) => (
        <TouchableOpacity
          {...testProps(`${subject} Type ${name} ${selected ? "selected" : "not selected"}`)}
          key={type}
          role="radio"
          aria-label={name}
          aria-checked={selected}
          disabled={!isOn}
          onPress={() => onSelect(type)}
          style={[styles.tile, { width: `${100 / Theme.tilesPerRow(4)}%` }]}
        >
          <KinetraActivityTypeView
            category="navigation"
            usage={lookOf(selected, isOn)}
            text={name}
            assets={assets}
            darkText
          />
        </TouchableOpacity>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  tiles: { alignSelf: "stretch", flexDirection: "row", flexWrap: "wrap", paddingHorizontal: 8 },
  tile: { paddingHorizontal: 1, paddingBottom: 24, alignItems: "center" },
});
