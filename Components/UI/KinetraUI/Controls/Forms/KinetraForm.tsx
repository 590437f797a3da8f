/*
 * Turns a list of row descriptions into a scrolling form. A draw asks the owner for its rows
 * through `formContents`, looks up the view for a row's type in a table and hands it props built
 * from the owner's callbacks. Values are read by reference through `delegate` and go back through
 * `onValueChange`, so the form itself stores none. After a change the form redraws itself, since
 * the owner need not pass new props.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { Theme } from "@ui/Theme/Theme";
import type { ComponentType } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { getPlatform } from "#phone/platform";
import type { FormRow, FormRowOf, RowProps } from "./FormRow";
import { ActionLine } from "./Rows/ActionLine";
import { AutofillRow } from "./Rows/AutofillRow";
import { DateRow } from "./Rows/DateRow";
import { NumberRow } from "./Rows/NumberRow";
import { PickerRow } from "./Rows/PickerRow";
import { SectionDivider } from "./Rows/SectionDivider";
import { TextRow } from "./Rows/TextRow";

export type KinetraFormProps = {
  formContents(): FormRow[];
  delegate: { get(reference: string): string | undefined };
  onValueChange(reference: string, value: string): void;
  /** Reference of the row that is being edited. */
  controlEditingMode?: string;
  onControlEditModeChange?(reference: string): void;
  isEditingEnabled?: boolean;
  isUpdating?: boolean;
  onUpdate?(): void;
  onOpenAlert?(reload: () => void): void;
  doneButtonText?: string;
  cancelButtonText?: string;
};

/**
 * The mapped type demands a view for each row type, so a type added to `FormRow` does not compile
 * until it has an entry here.
 */
const rowViews: { [Type in FormRow["type"]]: ComponentType<RowProps<FormRowOf<Type>>> } = {
  textInput: TextRow,
  numberInput: NumberRow,
  datePicker: DateRow,
  picker: PickerRow,
  autofillWithAlert: AutofillRow,
  actionLine: ActionLine,
  actionLineNoArrow: ActionLine,
  sectionDivider: SectionDivider,
};

/** Draws the rows that its owner describes. The values stay with the owner. */
export class KinetraForm extends PureComponent<KinetraFormProps> {
  /** Always redraws: the owner's values can change without a change of props. */
  override shouldComponentUpdate() {
    return true;
  }

  private reload = () => this.forceUpdate();

  private getRowProps(row: FormRow): RowProps {
    const { delegate, controlEditingMode = "", isEditingEnabled = true, isUpdating, ...owner } = this.props;
    const { reference = "" } = row as { reference?: string };
    return {
      row,
      reference,
      value: delegate.get(reference) ?? "",
      isEnabled: isEditingEnabled,
      isEditing: controlEditingMode === reference,
      isUpdating: Boolean(isUpdating && "isUpdating" in row && row.isUpdating),
      doneButtonText: owner.doneButtonText,
      cancelButtonText: owner.cancelButtonText,
      // The owner has to store the value first, because the redraw reads it back through
      // `delegate.get`.
      onChange: (value) => {
        owner.onValueChange(reference, value);
        this.reload();
      },
      // An action has no value to report, so the owner recognises the press by its reference and
      // gets an empty text.
      onAction: () => owner.onValueChange(reference, ""),
      onEdit: () => owner.onControlEditModeChange?.(reference),
      onUpdate: owner.onUpdate,
      // The owner keeps `reload` to redraw the form when the alert changes a value later on.
      onOpenAlert: () => owner.onOpenAlert?.(this.reload),
    };
  }

  override render() {
    this.componentWillRender();
    return (
      <ScrollView keyboardShouldPersistTaps="always" keyboardDismissMode="on-drag" style={styles.form}>
        {this.props.formContents().map((row, index) => {
          // A type that is unknown at run time gives no view; its wrapper then stays empty and the
          // other rows are still drawn.
          const Row = rowViews[row.type] as ComponentType<RowProps> | undefined;
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: dividers have no reference
            <View key={index} style={[styles.row, index > 0 && styles.separated]}>
              {Row && <Row {...this.getRowProps(row)} />}
            </View>
          );
        })}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  form: { flex: 1 },
  row: { overflow: getPlatform() === "ios" ? "hidden" : "visible" },
  separated: { borderTopWidth: 1, borderColor: Theme.colors.common.control },
});
