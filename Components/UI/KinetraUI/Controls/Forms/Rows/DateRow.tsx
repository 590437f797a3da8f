/*
 * Shows a date and lets the user change it, on iOS with a wheel below the row and elsewhere in a
 * dialog. Both report the date as `YYYY-MM-DD`, whatever format the row shows.
 */
import { dayjs } from "@framework";
import { DateWheel, pickDate } from "#phone/pickers";
import { getPlatform } from "#phone/platform";
import type { FormRowOf, RowProps } from "../FormRow";
import { ValueRow } from "./ValueRow";

function readDate(text: string, format = "") {
  const date = dayjs(text, format === "MM/DD/YY" ? "MM/DD/YYYY" : format);
  // Text that is no valid date starts the picker at the present moment.
  return date.isValid() ? date.toDate() : new Date();
}

export function DateRow(props: RowProps<FormRowOf<"datePicker">>) {
  const { row, value, isEnabled, isEditing, doneButtonText, cancelButtonText, onChange, onEdit } = props;
  const { minimumDate, maximumDate } = row;
  const wheel = { date: readDate(value, row.dateFormat), minimumDate, maximumDate };
  const report = (date: Date) => onChange(dayjs(date).format("YYYY-MM-DD"));

  if (getPlatform() === "ios") {
    const editor = isEnabled && isEditing && <DateWheel {...wheel} onDateChange={report} />;
    return <ValueRow {...props} onPress={onEdit} editor={editor} />;
  }

  async function openDialog() {
    const date = await pickDate({ ...wheel, okText: doneButtonText, cancelText: cancelButtonText });
    // A dialog that closes without a date reports nothing, so the owner's value stays.
    if (date) report(date);
  }
  return <ValueRow {...props} onPress={openDialog} />;
}
