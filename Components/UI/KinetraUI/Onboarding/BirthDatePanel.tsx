/*
 * Holds what the app needs to ask for a birth date: the permitted range, the written format, and a
 * panel with a date wheel under two buttons. A turn of the wheel is reported at once as formatted
 * text, while the buttons only call back, so the owner decides what confirming or cancelling
 * means.
 */
import { StyleSheet, TouchableOpacity, View } from "react-native";
import { DateWheel } from "#phone/pickers";
import { BirthDateHelper, dayjs } from "../../../Frameworks";
import { testProps } from "../Binding/testProps";
import { KinetraLabel } from "../Controls/Labels/KinetraLabel";
import { Theme } from "../Theme/Theme";

/**
 * Worked out once at load, and exported so that other date dialogs can offer the same range as the
 * wheel.
 */
export const birthDateLimits = {
  minimumDate: BirthDateHelper.MINIMUM_DATE.toDate(),
  maximumDate: BirthDateHelper.MAXIMUM_DATE.toDate(),
};

/**
 * Whoever reports a birth date should write it with this function, so that wheel and dialog
 * deliver the same format.
 */
export const writeBirthDate = (date: Date) => dayjs(date).format(BirthDateHelper.BIRTHDATE_FORMAT);

/**
 * The date arrives as a Date but is reported as text. As onDateChanged runs before either button
 * is pressed, the owner has to keep the turned date apart from the confirmed one.
 */
type Props = {
  date: Date;
  okLabel: string;
  cancelLabel: string;
  onDateChanged(date: string): void;
  onOk(): void;
  onCancel(): void;
};

/** The date wheel that iOS screens slide up from the bottom. */
export const BirthDatePanel = ({ date, okLabel, cancelLabel, onDateChanged, onOk, onCancel }: Props) => (
  <View style={styles.panel}>
    <View style={styles.bar}>
      <TouchableOpacity onPress={onCancel} style={styles.button}>
        <KinetraLabel style={styles.label}>{cancelLabel}</KinetraLabel>
      </TouchableOpacity>
      <TouchableOpacity {...testProps("Ok")} onPress={onOk} style={styles.button}>
        <KinetraLabel style={styles.label}>{okLabel}</KinetraLabel>
      </TouchableOpacity>
    </View>
    <DateWheel
      testID="IOS Date Picker"
      date={date}
      onDateChange={(picked) => onDateChanged(writeBirthDate(picked))}
      {...birthDateLimits}
    />
  </View>
);

/**
 * The panel lies over the bottom of its parent and takes no room in the layout, so the content
 * behind it needs its own padding. Its width is read once, when the module loads.
 */
const styles = StyleSheet.create({
  panel: {
    position: "absolute",
    bottom: 0,
    width: Theme.screenWidth(),
    paddingBottom: 16,
    backgroundColor: "#ffffff",
    boxShadow: "0 0 12px #00000033",
  },
  bar: { minHeight: 48, flexDirection: "row", justifyContent: "space-between" },
  button: { padding: 16, flexShrink: 1 },
  label: { color: "#444444", fontSize: 14, lineHeight: 16 },
});
