/*
 * Shows a set of types as a wrapping grid of tiles that behaves like a radio group. The selection
 * lives with the caller: a press only reports the type, and the highlight moves once new tiles
 * arrive with another one selected. While the goal is off, presses are disabled but the choice
 * stays visible.
 */
import { testProps } from "@ui/Binding/testProps";
import { KinetraActivityTypeView } from "@ui/Controls/Activities/KinetraActivityTypeView";
import { StyleSheet, TouchableOpacity, View } from "react-native";
import type { GoalTile } from "./newGoalTiles";

type GoalTilesProps = {
  tiles: GoalTile[];
  /** Part of the tiles' test ids. */
  subject: "Metric" | "Activity";
  isOn: boolean;
  onSelect(type: string): void;
};

/**
 * An unselected tile looks the same whether the goal is on or off. Only the selected one has a
 * separate look for each state.
 */
function lookOf(selected: boolean, isOn: boolean) {
  if (!selected) return "disabled";
  return isOn ? "highlighted" : "highlightedDisabled";
}

export const GoalTiles = ({ tiles, subject, isOn, onSelect }: GoalTilesProps) => (
  <View {...testProps(`${subject} List`)} role="radiogroup" style={styles.tiles}>
    {tiles.map(({ type, name, assets, selected }) => (
      <TouchableOpacity
        {...testProps(`${subject} Type ${name} ${selected ? "selected" : "not selected"}`)}
        key={type}
        role="radio"
        aria-label={name}
        aria-checked={selected}
        disabled={!isOn}
        onPress={() => onSelect(type)}
        style={styles.tile}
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

/**
 * At a width of 25%, four tiles fit in a row.
 */
const styles = StyleSheet.create({
  tiles: { alignSelf: "stretch", flexDirection: "row", flexWrap: "wrap", paddingHorizontal: 12 },
  tile: { width: "25%", paddingHorizontal: 4, paddingBottom: 24, alignItems: "center" },
});
