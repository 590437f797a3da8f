/*
 * Shows a titled row of colour samples that scrolls sideways, and reports the chosen colour to its
 * owner. It keeps no selection itself: the mark follows `textColor` from the props.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraColorTemplate } from "@ui/Controls/Images/KinetraColorTemplate";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { spoken } from "@ui/Controls/spoken";
import { ScrollView, StyleSheet, View } from "react-native";
import { getScale } from "../Canvas/canvasLayout";
import { COLOR_NAMES } from "./choices";
import { section } from "./section";

type Props = {
  title: string;
  /**
   * Limited to the keys of `COLOR_NAMES`, so that each sample has a name to look up for screen
   * readers.
   */
  arrayColor: (keyof typeof COLOR_NAMES)[];
  textColor: string;
  onTextColorChanged(color: string): void;
};

export class TextColors extends PureComponent<Props> {
  override render() {
    const { title, arrayColor, textColor, onTextColorChanged } = this.props;
    // Sizes and gaps grow with the canvas. A scale of 1.5 gives a background 45 wide, a template
    // of 37.5 and gaps of 18.
    const scale = getScale();
    return (
      <View style={[section.frame, styles.frame]}>
        <KinetraLabel look="note" style={[section.title, styles.title]}>
          {title}
        </KinetraLabel>
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={[styles.row, { gap: 12 * scale }]}
        >
          {arrayColor.map((color) => (
            <KinetraColorTemplate
              key={color}
              backgroundColor={color}
              name={spoken[COLOR_NAMES[color]]}
              isSelectedColor={color === textColor}
              onTextColorChanged={onTextColorChanged}
              backgroundWidth={30 * scale}
              templateWidth={25 * scale}
              templateHeight={25 * scale}
            />
          ))}
        </ScrollView>
      </View>
    );
  }
}

/**
 * Removes the side padding of `section.frame`, so that the samples can scroll to the edges of the
 * screen. Title and row bring their own 16 instead.
 */
const styles = StyleSheet.create({
  frame: { paddingHorizontal: 0 },
  title: { marginHorizontal: 16, marginBottom: 8 },
  row: { paddingHorizontal: 16 },
});
