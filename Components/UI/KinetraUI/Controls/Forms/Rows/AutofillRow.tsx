/*
 * A value row whose press asks the owner to open its alert.
 */
import type { FormRowOf, RowProps } from "../FormRow";
import { ValueRow } from "./ValueRow";

export const AutofillRow = (props: RowProps<FormRowOf<"autofillWithAlert">>) => (
  <ValueRow {...props} onPress={props.onOpenAlert} />
);
