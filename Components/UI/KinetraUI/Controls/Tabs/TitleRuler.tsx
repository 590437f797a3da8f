import { StyleSheet, View } from "react-native";
import { KinetraLabel } from "../Labels/KinetraLabel";
import { tabTitle } from "./ImageTab";

type TitleRulerProps = { titles: string[]; containerWidth: number; onMeasure(widest: number): void };

/** Draws the titles invisibly, to measure the widest. */
export function TitleRuler({ titles, containerWidth, onMeasure }: TitleRulerProps) {
  return (
    <View aria-hidden style={{ width: containerWidth }}>
      <View style={styles.column} onLayout={({ nativeEvent }) => onMeasure(nativeEvent.layout.width)}>
        {titles.map((title) => (
          <KinetraLabel key={title} numberOfLines={1} style={tabTitle}>
            {title}
          </KinetraLabel>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ column: { position: "absolute", opacity: 0 } });
