/*
 * Shows a date as a row of wheels, one for each column that `getDateColumns` gives for the
 * language and the limits. It keeps no date of its own: a turned wheel reports a new date, and the
 * parent has to pass that back as `date`.
 */
import { View } from "react-native";
import { formatLanguage } from "../formatLanguage";
import { clampDate, type DateLimits, getDateColumns, turnDate } from "./dateParts";
import { Wheel } from "./Wheel";

type DateWheelProps = DateLimits & { date: Date; onDateChange(date: Date): void; testID?: string };

/** Reports each day on which the wheels stop. */
export function DateWheel({ date, onDateChange, testID, ...limits }: DateWheelProps) {
  // A date outside the limits is shown clamped, but the parent hears of it only when a wheel is
  // turned. The turned date is clamped again, as changing one part can leave the limits.
  const shown = clampDate(date, limits);
  const names = new Intl.DisplayNames(formatLanguage(), { type: "dateTimeField" });
  return (
    <View testID={testID} style={{ flexDirection: "row" }}>
      {getDateColumns(shown, limits, formatLanguage()).map(({ part, values, labels, selected }) => (
        <View key={part} style={{ flexGrow: 1, flexShrink: 1 }}>
          <Wheel
            accessibilityLabel={names.of(part)}
            labels={labels}
            selected={selected}
            onSelect={(index) => onDateChange(clampDate(turnDate(shown, part, values[index]), limits))}
          />
        </View>
      ))}
    </View>
  );
}
