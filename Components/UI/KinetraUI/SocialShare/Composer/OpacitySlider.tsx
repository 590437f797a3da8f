/*
 * Shows a slider under its title and its value in percent. The owner holds the value as a
 * fraction: 0.5 is passed to `formatPercentage` as 50, while the slider and `onChange` work with
 * the fraction itself.
 */
import { formatPercentage } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { StyleSheet, View } from "react-native";
import { Slider } from "#phone/slider";
import { section } from "./section";

/**
 * `title` is also the slider's accessibility label, so it has to make sense when heard alone.
 */
type Props = { title: string; value: number; onChange(value: number): void };

export class OpacitySlider extends PureComponent<Props> {
  override render() {
    const { title, value, onChange } = this.props;
    return (
      <View style={section.frame}>
        <View style={styles.heading}>
          <KinetraLabel look="note" style={section.title}>
            {title}
          </KinetraLabel>
          <KinetraLabel look="note" style={section.title}>
            {formatPercentage(100 * value)}
          </KinetraLabel>
        </View>
        <Slider value={value} onValueChange={onChange} accessibilityLabel={title} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  heading: { flexDirection: "row", justifyContent: "space-between", marginBottom: 8 },
});
