/*
 * Draws a coloured dot inside a round ring and reports the dot's colour when it is pressed. The
 * owner keeps the choice and passes it back as `isSelectedColor`. The ring takes up its space
 * whether selected or not, so a change of choice moves nothing.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, TouchableOpacity, View } from "react-native";

export type KinetraColorTemplateProps = {
  backgroundColor: string;
  /** For screen readers. */
  name?: string;
  isSelectedColor?: boolean;
  onTextColorChanged(color: string): void;
  marginLeft?: number;
  marginRight?: number;
  /** Width of the ring. */
  backgroundWidth: number;
  templateWidth: number;
  templateHeight: number;
};

/** One of several colours to choose from. */
export class KinetraColorTemplate extends PureComponent<KinetraColorTemplateProps> {
  override render() {
    const { backgroundColor, name, isSelectedColor, onTextColorChanged, marginLeft, marginRight } =
      this.props;
    const { backgroundWidth: ring, templateWidth: width, templateHeight: height } = this.props;
    // Makes the touch area at least 44 in both directions. A dot of 24 by 30 gets (44 - 24) / 2 =
    // 10 on each side, which makes 44 by 50; from 44 up, the result is 0.
    const slop = Math.max(0, (44 - Math.min(width, height)) / 2);
    return (
      <View
        style={[
          styles.ring,
          { marginLeft, marginRight, width: ring, height: ring, borderRadius: ring / 2 },
          isSelectedColor && styles.selected,
        ]}
      >
        <TouchableOpacity
          {...testProps(`ColorOption_${backgroundColor}`)}
          role="radio"
          aria-checked={isSelectedColor ?? false}
          aria-label={name ?? backgroundColor}
          hitSlop={slop}
          onPress={() => onTextColorChanged(backgroundColor)}
          style={[
            { width, height, borderRadius: width / 2, backgroundColor },
            backgroundColor === "#FFFFFF" && styles.white,
          ]}
        />
      </View>
    );
  }
}

/**
 * `white` gives the dot an outline that sets it off from a light ring. It applies to the exact
 * text `#FFFFFF`.
 */
const styles = StyleSheet.create({
  ring: { alignItems: "center", justifyContent: "center", backgroundColor: Theme.colors.common.surface },
  selected: { backgroundColor: Theme.colors.common.control },
  white: { borderWidth: 1, borderColor: "#aaaaaa" },
});
