import { KinetraInputNumber } from "@ui/Controls/Numbers/KinetraInputNumber";
import { StyleSheet } from "react-native";
import type { FormRowOf, RowProps } from "../FormRow";
import { ValueRow } from "./ValueRow";

export function NumberRow(props: RowProps<FormRowOf<"numberInput">>) {
  const { row, reference, isEnabled, isEditing, onChange, onEdit } = props;
  const editor = isEnabled && isEditing && (
    <KinetraInputNumber
      mode="formMode"
      testID={`${reference}_input`}
      autoFocus={false}
      value={row.value}
      unit={row.unit}
      formatter={row.formatter}
      step={row.step || 0.1}
      minValue={row.minValue ?? 0}
      maxValue={row.maxValue || 100}
      onChangeValue={(value) => onChange(String(value))}
      style={styles.editor}
    />
  );
  return <ValueRow {...props} onPress={onEdit} editor={editor} />;
}

const styles = StyleSheet.create({ editor: { marginVertical: 8 } });
