/*
 * Puts a KinetraForm with rows of many kinds on show, once editable and once not. Profile keeps
 * the displayed texts in a Map that is also the form's delegate, keyed by the reference of each
 * row. What the user enters passes through change(), which turns it into display text before
 * storing it.
 */
import type { FormRow } from "@ui/Controls/Forms/FormRow";
import { KinetraForm } from "@ui/Controls/Forms/KinetraForm";
import { useState } from "react";
import { View } from "react-native";
import type { Example } from "../Example";

function Profile({ isEditingEnabled = true }) {
  // Created once and then changed in place, so a write does not cause a render by itself; the
  // weight row reads the map again when Profile next renders.
  const [values] = useState(
    () =>
      new Map([
        ["name", "Jo"],
        ["birthdate", "03/05/1984"],
        ["height", "181 cm"],
        ["weight", "72.5 kg"],
        ["account", "ACCOUNT"],
        ["help", "HELP"],
        ["address", "Amsterdam"],
      ]),
  );
  const [editing, setEditing] = useState("");
  const rows: FormRow[] = [
    { type: "textInput", reference: "name", text: "First name", maxLength: 30, isUpdating: true },
    {
      type: "datePicker",
      reference: "birthdate",
      text: "Date of birth",
      dateFormat: "MM/DD/YY",
      maximumDate: new Date(2012, 0, 1),
    },
    { type: "picker", reference: "height", text: "Height", options: ["180 cm", "181 cm", "182 cm"] },
    {
      type: "numberInput",
      reference: "weight",
      text: "Weight",
      value: Number.parseFloat(values.get("weight") as string),
      unit: "kg",
      minValue: 10,
      maxValue: 200,
      formatter: (value) => value.toFixed(1),
      error: values.get("weight") === "null kg" ? "Please enter a valid weight." : null,
    },
    { type: "autofillWithAlert", reference: "address", text: "Home", error: "Not found" },
    { type: "sectionDivider" },
    { type: "actionLine", reference: "account" },
    { type: "actionLineNoArrow", reference: "help" },
  ];

  function change(reference: string, value: string) {
    const [year, month, day] = value.split("-");
    // Both texts are built on each call, but only the one for reference is used: "1984-03-05" as
    // birthdate becomes "03/05/1984", "80" as weight becomes "80 kg", and other rows keep value as
    // it is.
    const texts: Record<string, string> = {
      birthdate: `${month}/${day}/${year}`,
      weight: `${value} kg`,
    };
    // An empty value leaves the former text in place. The string "null" does get through, and as a
    // weight it becomes "null kg", the text that makes the weight row show its error.
    if (value) values.set(reference, texts[reference] ?? value);
  }

  return (
    <View style={{ height: 640 }}>
      <KinetraForm
        formContents={() => rows}
        delegate={values}
        onValueChange={change}
        controlEditingMode={editing}
        onControlEditModeChange={(reference) => setEditing(reference === editing ? "" : reference)}
        isEditingEnabled={isEditingEnabled}
        isUpdating
        onOpenAlert={(reload) => {
          // Stored before reload(), so that a reload finds the new address in the delegate.
          values.set("address", "Utrecht");
          reload();
        }}
        doneButtonText="Done"
        cancelButtonText="Cancel"
      />
    </View>
  );
}

export const examples: Example[] = [
  { name: "KinetraForm", element: <Profile /> },
  { name: "KinetraForm, not editable", element: <Profile isEditingEnabled={false} /> },
];
