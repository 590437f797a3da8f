/*
 * Edits a number in an input that opens below its row. A typed number waits in a ref and is
 * reported as text on blur, when the app goes to the background or when the editor is removed. A
 * change that was not typed is reported at once.
 */
import { KinetraInputNumber } from "@ui/Controls/Numbers/KinetraInputNumber";
import { useLayoutEffect, useRef } from "react";
import { AppState, StyleSheet } from "react-native";
import type { FormRowOf, RowProps } from "../FormRow";
import { ValueRow } from "./ValueRow";

type Props = RowProps<FormRowOf<"numberInput">>;

/** What is typed counts when the field or the app is left: 175 begins with 17. */
function NumberEditor({ row, reference, onChange }: Props) {
  // While this is `undefined`, nothing waits to be reported. `finish` clears it before reporting,
  // so a blur followed by removal reports a number once.
  const typed = useRef<number | null | undefined>(undefined);
  const report = useRef(onChange);
  // The effect below runs once and keeps the first `finish`; the ref leads that one to the latest
  // `onChange`.
  report.current = onChange;
  const finish = () => {
    const { current: value } = typed;
    typed.current = undefined;
    if (value !== undefined) report.current(String(value));
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: a field that goes away while one types is left, too
  useLayoutEffect(() => {
    const changes = AppState.addEventListener("change", (state) => state === "background" && finish());
    return () => {
      changes.remove();
      finish();
    };
  }, []);

  return (
    <KinetraInputNumber
      mode="formMode"
      testID={`${reference}_input`}
      aria-label={row.text}
      autoFocus={false}
      value={row.value}
      unit={row.unit}
      formatter={row.formatter}
      step={row.step || 0.1}
      minValue={row.minValue ?? 0}
      maxValue={row.maxValue || 100}
      onChangeValue={(value, isTyped) => {
        typed.current = value;
        if (!isTyped) finish();
      }}
      onBlur={finish}
      style={styles.editor}
    />
  );
}

export function NumberRow(props: Props) {
  const editor = props.isEnabled && props.isEditing && <NumberEditor {...props} />;
  return <ValueRow {...props} onPress={props.onEdit} editor={editor} />;
}

const styles = StyleSheet.create({ editor: { marginVertical: 8 } });
