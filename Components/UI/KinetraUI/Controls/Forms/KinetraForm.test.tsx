/*
 * Tests the form in a browser through an `Owner`, which keeps the values in a map and the edited
 * row's name in its state. User events go in, and the reports of `onValueChange` come out.
 * Platform and app state are set on `window.phone`, because the rows open dialogs on Android and
 * wheels on iOS.
 */
import { useState } from "react";
import { View } from "react-native";
import { afterEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import type { FormRow } from "./FormRow";
import { KinetraForm } from "./KinetraForm";

// Both settings outlast a test, so they are put back for the next one.
afterEach(() => window.phone.set({ platform: "android", appState: "active" }));

const rows: FormRow[] = [
  { type: "textInput", reference: "name", text: "Name" },
  { type: "picker", reference: "day", text: "First day", options: ["Sunday", "Monday"] },
  { type: "datePicker", reference: "birth", text: "Date of birth", dateFormat: "MM/DD/YY" },
  { type: "numberInput", reference: "weight", text: "Weight", value: 72, unit: "kg", formatter: String },
  { type: "actionLine", reference: "account" },
];

/**
 * Builds a new map for each `Owner`, so no test sees another's values. "name" has no entry, so its
 * field starts without a text.
 */
const getValues = () =>
  new Map([
    ["day", "Sunday"],
    ["birth", "03/05/1984"],
    ["weight", "72 kg"],
    ["account", "Account"],
  ]);

function Owner({ onValueChange }: { onValueChange(reference: string, value: string): void }) {
  // The map is changed in place, which does not by itself draw `Owner` again.
  const [values] = useState(getValues);
  // Editing starts in the name field. A request for the row that is already being edited ends the
  // editing.
  const [editing, setEditing] = useState("name");
  return (
    <View style={{ height: 800 }}>
      <KinetraForm
        formContents={() => rows}
        delegate={values}
        controlEditingMode={editing}
        onControlEditModeChange={(row) => setEditing(editing === row ? "" : row)}
        onValueChange={(reference, value) => {
          onValueChange(reference, value);
          // An action row reports an empty text, which must not replace its caption: "account"
          // keeps "Account".
          if (value) values.set(reference, value);
        }}
        doneButtonText="Done"
        cancelButtonText="Cancel"
      />
    </View>
  );
}

test("the edited field has the focus from the beginning, and takes it again when it is tapped later", async () => {
  await render(<Owner onValueChange={() => {}} />);
  const field = page.getByRole("textbox", { name: "Name" });
  await expect.element(field).toHaveFocus();
  // Takes the focus away without touching another row, so the tap has to bring it back.
  (field.element() as HTMLElement).blur();
  await field.click();
  // Waits a little, so that a focus that is gained and soon lost again would fail the test.
  await new Promise((resolve) => setTimeout(resolve, 50));
  await expect.element(field).toHaveFocus();
});

test("on Android choices open in dialogs, and each row reports a text", async () => {
  const onValueChange = vi.fn();
  await render(<Owner onValueChange={onValueChange} />);
  await userEvent.fill(page.getByRole("textbox", { name: "Name" }), "Jo");
  // The field shows what the owner has stored, so the report must have reached the map and come
  // back.
  await expect.element(page.getByRole("textbox", { name: "Name" })).toHaveValue("Jo");

  await page.getByText("First day").click();
  await page.getByRole("radio", { name: "Monday" }).click();
  await page.getByRole("button", { name: "Done" }).click();
  await expect.element(page.getByText("Monday")).toBeVisible();

  await page.getByText("Date of birth").click();
  // Shows that "03/05/1984" was read with the right year. Nothing is changed before "Done", yet
  // the date is reported, as "1984-03-05".
  await expect.element(page.getByRole("option", { name: "1984", selected: true })).toBeVisible();
  await page.getByRole("button", { name: "Done" }).click();

  await page.getByText("Weight").click();
  await userEvent.fill(page.getByRole("textbox", { name: "Weight" }), "75");
  // The app goes into the background while the weight is still being edited, and 75 is expected as
  // a report of its own.
  window.phone.set({ appState: "background" });
  // This entry is expected as the text "null", not as "720".
  await userEvent.fill(page.getByRole("textbox", { name: "Weight" }), "720");
  await page.getByText("Account").click();
  // Compares the complete list, so a missing, additional or misplaced report fails. It polls
  // because reports may come after the last tap.
  await vi.waitFor(() =>
    expect(onValueChange.mock.calls).toEqual([
      ["name", "Jo"],
      ["day", "Monday"],
      ["birth", "1984-03-05"],
      ["weight", "75"],
      ["weight", "null"],
      ["account", ""],
    ]),
  );
});

// Unlike in the Android test, tapping an option is enough here, without "Done".
test("on iOS the edited row opens its wheel", async () => {
  window.phone.set({ platform: "ios" });
  const onValueChange = vi.fn();
  await render(<Owner onValueChange={onValueChange} />);
  await page.getByText("First day").click();
  await page.getByRole("option", { name: "Monday" }).click();
  await vi.waitFor(() => expect(onValueChange).toHaveBeenCalledWith("day", "Monday"));
  await page.getByText("Date of birth").click();
  await expect.element(page.getByRole("option", { name: "1984", selected: true })).toBeVisible();
  // Opening the date's wheel must have closed the one for the day.
  await expect.element(page.getByRole("option", { name: "Monday" })).not.toBeInTheDocument();
});
