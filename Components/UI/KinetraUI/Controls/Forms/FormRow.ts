type Reference = { reference?: string };

type ValueRow = Reference & {
  /** Caption below the value. */
  text?: string;
  /** Shown in place of the caption. */
  error?: string | null;
  isUpdating?: boolean;
};

type TextInputRow = ValueRow & {
  type: "textInput";
  autoCorrect?: boolean;
  inputType?: "email" | "password";
  maxLength?: number;
};

type NumberInputRow = ValueRow & {
  type: "numberInput";
  value?: number | null;
  unit: string;
  step?: number;
  minValue?: number;
  maxValue?: number;
  formatter(value: number): string;
};

type DatePickerRow = ValueRow & {
  type: "datePicker";
  minimumDate?: Date;
  maximumDate?: Date;
  /** Format in which the form's owner writes the date. */
  dateFormat?: string;
};

type PickerRow = ValueRow & { type: "picker"; options?: string[] };
type AutofillRow = ValueRow & { type: "autofillWithAlert" };
export type ActionRow = Reference & { type: "actionLine" | "actionLineNoArrow" };
type DividerRow = { type: "sectionDivider" };

export type ValueFormRow = TextInputRow | NumberInputRow | DatePickerRow | PickerRow | AutofillRow;
export type FormRow = ValueFormRow | ActionRow | DividerRow;
export type FormRowOf<Type extends FormRow["type"]> = Extract<FormRow, { type: Type }>;

/** What the form passes to each of its rows. */
export type RowProps<Row extends FormRow = FormRow> = {
  row: Row;
  reference: string;
  /** The value as text, written by the form's owner. */
  value: string;
  isEnabled: boolean;
  /** The row should open its editor, or focus its field. */
  isEditing: boolean;
  isUpdating: boolean;
  doneButtonText?: string;
  cancelButtonText?: string;
  /** Reports the new value to the owner, and then draws the owner's rows again. */
  onChange(value: string): void;
  onAction(): void;
  onEdit(): void;
  onUpdate?(): void;
  onOpenAlert(): void;
};
