/*
 * Offers the limits and the written form of a birth date, and a panel with a date wheel that uses
 * both. The date comes in as a `Date`, but a picked one goes out as text in BIRTHDATE_FORMAT.
 */
import { BirthDateHelper, dayjs } from "@framework";
import { DateWheel } from "#phone/pickers";
import { PickerPanel, type PickerPanelProps } from "../Controls/Lists/PickerPanel";

export const birthDateLimits = {
  minimumDate: BirthDateHelper.MINIMUM_DATE.toDate(),
  maximumDate: BirthDateHelper.MAXIMUM_DATE.toDate(),
};

export const writeBirthDate = (date: Date) => dayjs(date).format(BirthDateHelper.BIRTHDATE_FORMAT);

type Props = PickerPanelProps & { date: Date; onDateChanged(date: string): void };

/** For iOS only. Other phones use the dialog `pickDate`. */
export const BirthDatePanel = ({ date, onDateChanged, ...panel }: Props) => (
  <PickerPanel {...panel}>
    <DateWheel
      testID="IOS Date Picker"
      date={date}
      onDateChange={(picked) => onDateChanged(writeBirthDate(picked))}
      {...birthDateLimits}
    />
  </PickerPanel>
);
