/*
 * Checks in a real browser how the back key, the focus and presses beside a box work across
 * stacked layers. Escape stands in for the phone's back key. Alerts are drawn outside the rendered
 * tree, so a test has to close those it opens.
 */
import { useState } from "react";
import { Alert, BackHandler, Modal, Text, TextInput, TouchableOpacity } from "react-native";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";

/**
 * Gives two layers on top of each other, an alert above a modal, and a text field for the typing.
 */
function Screen() {
  const [open, setOpen] = useState(false);
  return (
    <>
      <TouchableOpacity onPress={() => setOpen(true)}>
        <Text>Open</Text>
      </TouchableOpacity>
      <Modal visible={open} animationType="fade" onRequestClose={() => setOpen(false)}>
        <TouchableOpacity onPress={() => Alert.alert("Question", "", undefined, { cancelable: true })}>
          <Text>Ask</Text>
        </TouchableOpacity>
        <TextInput />
      </Modal>
    </>
  );
}

test("the back key ends the typing first, then closes the layers, and reaches the newest handler last", async () => {
  const older = vi.fn(() => true);
  const newer = vi.fn(() => true);
  const handlers = [older, newer].map((handler) =>
    BackHandler.addEventListener("hardwareBackPress", handler),
  );
  // Removing twice must be harmless: the second call finds no entry and leaves the other handlers
  // alone.
  const gone = BackHandler.addEventListener("hardwareBackPress", () => true);
  gone.remove();
  gone.remove();
  await render(<Screen />);
  await page.getByText("Open").click();
  await page.getByText("Ask").click();
  await expect.element(page.getByText("Question")).toBeVisible();

  await userEvent.keyboard("{Escape}");
  await expect.element(page.getByText("Question")).not.toBeInTheDocument();
  await expect.element(page.getByText("Ask")).toBeVisible();

  // The first Escape ends the typing but keeps the text and the modal. The next one closes the
  // modal.
  await page.getByRole("textbox").click();
  await userEvent.keyboard("72{Escape}");
  await expect.element(page.getByRole("textbox")).not.toHaveFocus();
  await expect.element(page.getByRole("textbox")).toHaveValue("72");

  await userEvent.keyboard("{Escape}");
  await expect.element(page.getByText("Ask")).not.toBeInTheDocument();
  // Up to here every Escape was used by a layer or by the typing.
  expect(newer).not.toHaveBeenCalled();

  await userEvent.keyboard("{Escape}");
  expect(newer).toHaveBeenCalledOnce();
  // The newer handler returned true, which ends the search.
  expect(older).not.toHaveBeenCalled();
  // The handlers live in a list of the module, so they would otherwise answer in later tests too.
  for (const handler of handlers) handler.remove();
});

test("an alert is answered by keyboard alone and gives the focus back", async () => {
  const answer = vi.fn();
  const ask = () =>
    Alert.alert("Delete?", "It is gone for good.", [
      { text: "Cancel", onPress: () => answer("Cancel") },
      { text: "Delete", style: "destructive", onPress: () => answer("Delete") },
    ]);
  await render(
    <TouchableOpacity onPress={ask}>
      <Text>Remove</Text>
    </TouchableOpacity>,
  );
  const opener = page.getByRole("button", { name: "Remove" });
  // Opening it by keyboard puts the focus on the opener first, which is where it has to return.
  await userEvent.keyboard("{Tab}{Enter}");
  // Delete stands last but is destructive, so the focus goes to Cancel.
  await expect.element(page.getByRole("button", { name: "Cancel" })).toHaveFocus();

  // Without `cancelable`, Escape leaves the alert open.
  await userEvent.keyboard("{Escape}");
  await expect.element(page.getByRole("alertdialog", { name: "Delete?" })).toBeVisible();

  // From Cancel, the Tabs go to Delete, around to Cancel and to Delete again, which the space bar
  // presses. This shows that Tab stays inside the layer.
  await userEvent.keyboard("{Tab}{Tab}{Tab} ");
  await expect.element(opener).toHaveFocus();
  expect(answer.mock.calls).toEqual([["Delete"]]);
});

test("a press beside a dialog leaves it only where that is allowed", async () => {
  const onDismiss = vi.fn();
  Alert.alert("Must be answered");
  await expect.element(page.getByText("Must be answered")).toBeVisible();
  // The box is centred, so the corner hits the layer itself, the one target that counts as a press
  // outside.
  const pressCorner = () => (document.elementFromPoint(5, 5) as HTMLElement).click();
  pressCorner();
  // This click succeeds only if the press in the corner left the alert open.
  await page.getByRole("button", { name: "OK" }).click();

  Alert.alert("May be left", "", undefined, { cancelable: true, onDismiss });
  await expect.element(page.getByText("May be left")).toBeVisible();
  pressCorner();
  await expect.element(page.getByText("May be left")).not.toBeInTheDocument();
  expect(onDismiss).toHaveBeenCalledOnce();
});
