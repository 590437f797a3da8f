/*
 * Shows a workout's goal and name, the column titles and a row for each step. The header stands
 * outside the scroll view, so it stays in place while the rows move. A tap on a row reports its
 * position to onSelectWorkoutRow.
 */
import type { StringTable } from "@framework";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { ScrollView, StyleSheet, View } from "react-native";
import type { WorkoutItem } from "./createWorkoutItemData";
import { WorkoutListItemView } from "./WorkoutListItemView";

export type WorkoutProps = {
  /**
   * Shown in this order. Each index must be unique, since it is the React key.
   */
  workoutItems: WorkoutItem[];
  workoutInfo: { name?: string; goal?: string };
  /** `row` counts from 0. */
  onSelectWorkoutRow(row: number): void;
};

/**
 * The first row has no line up and the last has none down, so a single step has neither. A tap on
 * the step numbered 1 reports row 0.
 */
export const WorkoutPage = ({
  strings,
  workoutItems,
  workoutInfo,
  onSelectWorkoutRow,
}: WorkoutProps & { strings: StringTable }) => (
  <>
    <View style={styles.header}>
      <KinetraLabel look="largeBody" style={styles.goal}>
        {workoutInfo.goal} <KinetraLabel style={styles.name}>{workoutInfo.name}</KinetraLabel>
      </KinetraLabel>
      <View style={styles.titles}>
        <KinetraLabel look="caption" style={styles.step}>
          {strings.workouts__result_header_step}
        </KinetraLabel>
        <KinetraLabel look="caption" style={styles.result}>
          {strings.workouts__result_header_result}
        </KinetraLabel>
      </View>
    </View>
    <ScrollView>
      {workoutItems.map((item, row) => (
        <WorkoutListItemView
          key={item.index}
          workoutItem={item}
          hierarchyUp={row > 0}
          hierarchyDown={row < workoutItems.length - 1}
          onPress={() => onSelectWorkoutRow(row)}
        />
      ))}
    </ScrollView>
  </>
);

const { text, gray } = Theme.colors.common;

/**
 * The step title fills what the 33% of the result title leaves, as the texts do in a row.
 */
const styles = StyleSheet.create({
  header: { paddingTop: 16, borderBottomWidth: 1, borderColor: gray },
  goal: { paddingHorizontal: 16 },
  name: { fontFamily: KinetraFonts.getDefault().bold, color: text },
  titles: { flexDirection: "row", paddingVertical: 8 },
  step: { flex: 1, paddingLeft: 16 },
  result: { width: "33%", textAlign: "center" },
});
