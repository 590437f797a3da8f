import { Image, StyleSheet, TouchableWithoutFeedback, View } from "react-native";
import { IS_TEST_MODE, testProps } from "../../../Binding/testProps";
import { pictures } from "../../../Pictures/pictures";
import { KinetraFonts } from "../../../Theme/KinetraFonts";
import { Theme } from "../../../Theme/Theme";
import { KinetraLabel } from "../../Labels/KinetraLabel";
import type { ActionRow, RowProps } from "../FormRow";

export function ActionLine({ row, reference, value, isEnabled, onAction }: RowProps<ActionRow>) {
  return (
    <TouchableWithoutFeedback accessible={!IS_TEST_MODE} onPress={onAction}>
      <View {...testProps(reference)} style={styles.line}>
        <KinetraLabel style={[styles.text, !isEnabled && styles.disabled]}>{value}</KinetraLabel>
        {row.type === "actionLine" && <Image source={pictures.ic_arrow_grey} style={styles.arrow} />}
      </View>
    </TouchableWithoutFeedback>
  );
}

const styles = StyleSheet.create({
  line: { minHeight: 64, paddingHorizontal: 16, flexDirection: "row", alignItems: "center" },
  text: {
    flex: 1,
    fontFamily: KinetraFonts.getDefault().bold,
    fontSize: 14,
    color: Theme.colors.common.text,
  },
  disabled: { color: "#aaaaaa" },
  arrow: { width: 30, height: 30 },
});
