/*
 * Asks for one choice and reports it through a callback, translating values to list positions and
 * back.
 */
import { pickFromList } from "#phone/pickers";

type Item<Value> = { label: string; value: Value };

/** For Android: the phone's own dialog with a list. */
export async function showListPicker<Value>(
  title: string,
  okText: string,
  cancelText: string,
  items: Item<Value>[],
  selected: Value,
  onSelect: (value: Value) => void,
  onCancel?: () => void,
) {
  const labels = items.map(({ label }) => label);
  // A value that is not in the list gives -1, which becomes 0, the first item.
  const position = Math.max(
    0,
    items.findIndex(({ value }) => value === selected),
  );
  const picked = await pickFromList({ title, okText, cancelText, items: labels, selected: position });
  // Null or a position outside the list ends in `onCancel`.
  const item = picked === null ? undefined : items[picked];
  if (item) onSelect(item.value);
  else onCancel?.();
}
