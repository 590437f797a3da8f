/*
 * Reports the width of the widest title through the label's layout event.
 */
import { StyleSheet } from "react-native";
import { KinetraLabel } from "../Labels/KinetraLabel";
import { tabTitle } from "./ImageTab";

type TitleRulerProps = { titles: string[]; containerWidth: number; onMeasure(widest: number): void };

/** Draws the titles invisibly, one below the other, to measure the widest. */
export const TitleRuler = ({ titles, containerWidth, onMeasure }: TitleRulerProps) => (
  <KinetraLabel
    aria-hidden
    style={[styles.column, { maxWidth: containerWidth }]}
    onLayout={({ nativeEvent }) => onMeasure(nativeEvent.layout.width)}
  >
    {titles.join("\n")}
  </KinetraLabel>
);

/**
 * Being absolute, the column takes no room from its neighbours and is as wide as its longest line,
 * up to `maxWidth`.
 */
const styles = StyleSheet.create({ column: { ...tabTitle, position: "absolute", opacity: 0 } });
