type Reference = { reference?: string };

type ValueRow = Reference & {
  /** The caption under the value. */
  text?: string;
  /** Stands in the caption's place. */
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
  /** How the owner writes the date that the row shows. */
  dateFormat?: string;
};

type PickerRow = ValueRow & { type: "picker"; options?: string[] };
type AutofillRow = ValueRow & { type: "autofillWithAlert" };
export type ActionRow = Reference & { type: "actionLine" | "actionLineNoArrow" };
type DividerRow = { type: "sectionDivider" };

export type ValueFormRow = TextInputRow | NumberInputRow | DatePickerRow | PickerRow | AutofillRow;
export type FormRow = ValueFormRow | ActionRow | DividerRow;
export type FormRowOf<Type extends FormRow["type"]> = Extract<FormRow, { type: Type }>;

/** What the form gives each of its rows. */
export type RowProps<Row extends FormRow = FormRow> = {
  row: Row;
  reference: string;
  /** The value as its owner writes it. */
  value: string;
  isEnabled: boolean;
  /** The owner wants this row's editor open, or its field focused. */
  isEditing: boolean;
  isUpdating: boolean;
  doneButtonText?: string;
  cancelButtonText?: string;
  /** Reports a value, then takes the owner's rows anew. */
  onChange(value: string): void;
  onAction(): void;
  onEdit(): void;
  onUpdate?(): void;
  onOpenAlert(): void;
};
