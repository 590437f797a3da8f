/*
 * Lets the user choose one of the row's options, on iOS with a wheel below the row and elsewhere
 * in a list dialog. Either way the owner gets the text of the option, not its index.
 */
import { showListPicker } from "@ui/Controls/Lists/showListPicker";
import { Wheel } from "#phone/pickers";
import { getPlatform } from "#phone/platform";
import type { FormRowOf, RowProps } from "../FormRow";
import { ValueRow } from "./ValueRow";

export function PickerRow(props: RowProps<FormRowOf<"picker">>) {
  const { row, value, isEnabled, isEditing, onChange, onEdit } = props;
  const { text = "", options = [] } = row;
  // A value that is not among the options gives -1, which becomes 0: the first option is
  // preselected, but not reported.
  const selected = Math.max(0, options.indexOf(value));

  if (getPlatform() === "ios") {
    const editor = isEnabled && isEditing && (
      <Wheel
        accessibilityLabel={text}
        labels={options}
        selected={selected}
        onSelect={(index) => onChange(options[index])}
      />
    );
    return <ValueRow {...props} onPress={onEdit} editor={editor} />;
  }

  const { doneButtonText = "", cancelButtonText = "" } = props;
  const items = options.map((label) => ({ label, value: label }));
  const openDialog = () =>
    showListPicker(text, doneButtonText, cancelButtonText, items, options[selected], onChange);
  return <ValueRow {...props} onPress={openDialog} />;
}
