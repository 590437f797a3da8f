import { View } from "react-native";
import { formatLanguage } from "../formatLanguage";
import { clampDate, type DateLimits, type DatePart, getDateColumns, turnDate } from "./dateParts";
import { Wheel } from "./Wheel";

type DateWheelProps = DateLimits & { date: Date; onDateChange(date: Date): void; testID?: string };

const NAMES: Record<DatePart, string> = { day: "Day", month: "Month", year: "Year" };

/** Shows a date without its time; every turn that ends on another day is reported. */
export function DateWheel({ date, onDateChange, testID, ...limits }: DateWheelProps) {
  const shown = clampDate(date, limits);
  return (
    <View testID={testID} style={{ flexDirection: "row" }}>
      {getDateColumns(shown, limits, formatLanguage()).map(({ part, values, labels, selected }) => (
        <View key={part} style={{ flex: 1 }}>
          <Wheel
            accessibilityLabel={NAMES[part]}
            labels={labels}
            selected={selected}
            onSelect={(index) => onDateChange(clampDate(turnDate(shown, part, values[index]), limits))}
          />
        </View>
      ))}
    </View>
  );
}
