/*
 * Draws a workout step as a row: a numbered circle coloured by the step's type, the texts of what
 * it asks for, and its result at the right. Lines above and below the circle join it to its
 * neighbours, so that a list of rows reads as a chain. The row keeps no state; the step and the
 * tap handler come from the props.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraCircularBackground } from "@ui/Controls/Containers/KinetraCircularBackground";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from "react-native";
import type { StepType, WorkoutItem } from "./createWorkoutItemData";

type WorkoutListItemProps = {
  workoutItem?: WorkoutItem;
  /**
   * Without it the row is disabled and is not an accessible element of its own.
   */
  onPress?(): void;
  /** Draw a line to the row above, or below. */
  hierarchyUp?: boolean;
  hierarchyDown?: boolean;
  style?: StyleProp<ViewStyle>;
};

/**
 * Keyed by StepType, so a new type does not compile until it has a colour here.
 */
const COLORS: Record<StepType, string> = {
  unknown: "#07AAFF",
  warmup: "#07AAFF",
  work: "#82D300",
  rest: "#FFB700",
  cooldown: "#07AAFF",
};

/**
 * A hidden connector still takes its share of the height, which keeps the circle in the middle
 * when one side has no neighbour.
 */
const Connector = ({ isShown = false }) => <View style={[styles.connector, isShown && styles.shown]} />;

/** One step: its number, its target and the result. */
export class WorkoutListItemView extends PureComponent<WorkoutListItemProps> {
  override render() {
    const { workoutItem, onPress, hierarchyUp, hierarchyDown, style } = this.props;
    // The item is optional, and without one there is nothing to read the type or metrics from.
    if (!workoutItem) return <View />;
    const { type, index, metrics, result } = workoutItem;
    return (
      <TouchableOpacity
        accessible={!!onPress}
        disabled={!onPress}
        onPress={onPress}
        style={[styles.row, style]}
      >
        <View style={styles.values}>
          <View style={styles.chain}>
            <Connector isShown={hierarchyUp} />
            <KinetraCircularBackground style={{ backgroundColor: COLORS[type] }}>
              <KinetraLabel look="strong" style={styles.index}>
                {index}
              </KinetraLabel>
            </KinetraCircularBackground>
            <Connector isShown={hierarchyDown} />
          </View>
          <View style={[styles.texts, styles.ruled]}>
            {metrics.map(({ value, description }, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: what ends a step comes first, its goal second
              <View key={place} style={styles.text}>
                <KinetraLabel numberOfLines={1} style={styles.value}>
                  {value}
                </KinetraLabel>
                <KinetraLabel numberOfLines={1} look="caption" style={styles.description}>
                  {description}
                </KinetraLabel>
              </View>
            ))}
          </View>
        </View>
        <View style={[styles.result, styles.ruled]}>
          <KinetraLabel look="strong" style={styles.resultText}>
            {result}
          </KinetraLabel>
        </View>
      </TouchableOpacity>
    );
  }
}

/**
 * Read once when the module loads, not at each render.
 */
const { medium } = KinetraFonts.getDefault();
const { text, gray } = Theme.colors.common;

/**
 * The result is 33% wide, like its title in WorkoutPage, and both have to change together to keep
 * the column aligned. The bottom rule is on the texts and the result but not on the chain, so it
 * does not cross the connectors.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", minHeight: 72 },
  values: { flex: 1, flexDirection: "row" },
  chain: { marginLeft: 16, width: 32, alignItems: "center" },
  connector: { flex: 1, width: 1 },
  shown: { backgroundColor: Theme.colors.common.control },
  index: { color: Theme.colors.dark.text },
  ruled: { borderBottomWidth: 1, borderColor: gray },
  texts: { flex: 1, justifyContent: "center", marginLeft: 16, paddingVertical: 8 },
  text: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: 4 },
  value: { fontFamily: medium, fontSize: 14, lineHeight: 20, color: text },
  description: { lineHeight: 20 },
  result: { width: "33%", justifyContent: "center", paddingHorizontal: 8 },
  resultText: { textAlign: "center" },
});
