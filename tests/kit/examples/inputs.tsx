/*
 * Shows the text, number and label inputs in their various states. Field and Weight hold the state
 * that the controls leave to their parent, namely focus and value, so that the examples react to
 * the user. The editable labels get promises from later, one that succeeds and one that fails, to
 * show the waiting and the error text.
 */
import { KinetraEditableLabel } from "@ui/Controls/Inputs/KinetraEditableLabel";
import { KinetraInput } from "@ui/Controls/Inputs/KinetraInput";
import {
  KinetraValidatingInput,
  type KinetraValidatingInputProps,
} from "@ui/Controls/Inputs/KinetraValidatingInput";
import { KinetraInputNumber, type KinetraInputNumberProps } from "@ui/Controls/Numbers/KinetraInputNumber";
import { useState } from "react";
import { View } from "react-native";
import type { Example } from "../Example";

/**
 * The focus props come after the spread, so each field manages its own focus whatever it is given.
 */
function Field(props: KinetraValidatingInputProps) {
  const [focus, setFocus] = useState(false);
  return (
    <KinetraValidatingInput
      {...props}
      focus={focus}
      onFocus={() => setFocus(true)}
      onBlur={() => setFocus(false)}
    />
  );
}

/**
 * Here the spread comes last, so an example can override any default, such as mode or disabled.
 */
function Weight(props: Partial<KinetraInputNumberProps>) {
  // A change to null is ignored, which keeps the last number. The formatter rounds to one decimal
  // to match the step: 72.56 becomes 726 / 10 and reads "72.6", while 72 reads "72" without a
  // decimal.
  const [value, setValue] = useState(72.5);
  return (
    <KinetraInputNumber
      autoFocus={false}
      unit="kg"
      step={0.1}
      minValue={10}
      maxValue={200}
      value={value}
      formatter={(number) => String(Math.round(number * 10) / 10)}
      onChangeValue={(number) => number !== null && setValue(number)}
      {...props}
    />
  );
}

/**
 * Settles after time milliseconds. With an error it rejects, and without one it resolves with
 * nothing; the timer starts at the call, so it has to be called inside the submit handler.
 */
const later = (time: number, error?: Error) =>
  new Promise<void>((resolve, reject) => setTimeout(() => (error ? reject(error) : resolve()), time));

export const examples: Example[] = [
  { name: "KinetraInput", element: <KinetraInput placeholder="Search" /> },
  {
    name: "KinetraValidatingInput",
    element: (
      <View style={{ gap: 12 }}>
        <Field placeholder="E-mail" type="email" />
        <Field placeholder="Password" type="password" isErrorState errorInfo="At least eight characters" />
        <Field placeholder="Name" isValidState isPrefilled value="Jo Winter" />
        <Field placeholder="Name" isValidState animatedStatusIcons />
        <Field placeholder="Display name" isInProgressState />
        <Field placeholder="Country" isDisplayOnly isDropDown value="Netherlands" onPressDisplay={() => {}} />
      </View>
    ),
  },
  {
    name: "KinetraInputNumber",
    element: (
      <View style={{ gap: 24 }}>
        <Weight />
        <Weight mode="formMode" />
        <Weight mode="formInlineMode" />
        <Weight disabled />
      </View>
    ),
  },
  {
    name: "KinetraInputNumber, dark",
    isDark: true,
    element: (
      <View style={{ gap: 24 }}>
        <Weight theme="dark" />
        <Weight theme="dark" mode="formMode" />
        <Weight theme="dark" mode="formInlineMode" />
      </View>
    ),
  },
  {
    name: "KinetraEditableLabel",
    element: (
      <View style={{ gap: 24, alignItems: "center" }}>
        <KinetraEditableLabel initialText="Morning run" maxLength={50} onSubmit={() => later(1500)} />
        <KinetraEditableLabel
          initialText="Cannot be renamed"
          errorText="The name could not be changed. Try again later."
          onSubmit={() => later(1000, new Error("refused"))}
        />
      </View>
    ),
  },
];
