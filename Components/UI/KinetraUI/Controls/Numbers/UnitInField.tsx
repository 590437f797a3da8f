/*
 * Shows the unit at the end of the number field, behind a dividing line. With onPress the label
 * sits in a touchable; without it the label stands alone.
 */
import { testProps } from "@ui/Binding/testProps";
import { StyleSheet, TouchableOpacity, View } from "react-native";
import { KinetraLabel } from "../Labels/KinetraLabel";
import { type NumberColors, styles as shared } from "./looks";

type UnitInFieldProps = { unit: string; colors: NumberColors; testID: string; onPress?(): void };

/**
 * Reaches out less to the left, 12 against 24, because the text field lies on that side and needs
 * its own touches.
 */
const SLOP = { top: 24, left: 12, bottom: 24, right: 24 };

export function UnitInField({ unit, colors, testID, onPress }: UnitInFieldProps) {
  const label = (
    <KinetraLabel testID={`${testID}_Unit`} numberOfLines={1} style={[shared.unit, { color: colors.text }]}>
      {unit}
    </KinetraLabel>
  );
  return (
    <View style={[styles.unit, { borderColor: colors.box.borderColor }]}>
      {onPress ? (
        <TouchableOpacity
          {...testProps(`${testID}_Unit_Touchable`)}
          activeOpacity={1}
          hitSlop={SLOP}
          onPress={onPress}
        >
          {label}
        </TouchableOpacity>
      ) : (
        label
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  unit: {
    flexShrink: 1,
    height: "100%",
    paddingHorizontal: 16,
    justifyContent: "center",
    borderLeftWidth: 1,
  },
});
