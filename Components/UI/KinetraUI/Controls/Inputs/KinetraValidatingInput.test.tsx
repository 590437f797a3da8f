/*
 * Covers how the field treats its value, when the reason of an error is visible, and how a
 * display-only field takes focus and presses. The tests run in a browser and look fields up by
 * role and name, so they also check what a screen reader is given.
 */
import { TextInput } from "react-native";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import { KinetraValidatingInput } from "./KinetraValidatingInput";

test("a field keeps what is typed, unless it is prefilled", async () => {
  const onChangeText = vi.fn();
  await render(<KinetraValidatingInput value="owner's" onChangeText={onChangeText} maxLength={3} />);
  const field = page.getByRole("textbox");
  // The given value is not shown, because the field is neither display-only nor prefilled.
  await expect.element(field).toHaveValue("");
  // The fourth letter goes beyond `maxLength`, so the text stays at "ann".
  await userEvent.type(field, "anna");
  await expect.element(field).toHaveValue("ann");
  expect(onChangeText).toHaveBeenLastCalledWith("ann");
});

test("the reason of an error shows only at the field in use", async () => {
  const error = { isErrorState: true, errorInfo: "Too short" };
  const { rerender } = await render(<KinetraValidatingInput {...error} />);
  await expect.element(page.getByText("Too short")).not.toBeInTheDocument();
  await rerender(<KinetraValidatingInput {...error} focus />);
  await expect.element(page.getByText("Too short")).toBeVisible();
  await expect.element(page.getByRole("textbox")).toHaveFocus();
});

test("a display-only field opens its picker, by finger and by key, and no keyboard", async () => {
  const onPressDisplay = vi.fn();
  const props = { isDisplayOnly: true, placeholder: "Country", value: "Spain", onPressDisplay };
  const view = (focus: boolean) => (
    <>
      <KinetraValidatingInput {...props} focus={focus} />
      <TextInput aria-label="Next" />
    </>
  );
  // Drawn without focus first, because the field moves the focus when the prop changes to true,
  // not on the first drawing.
  const { rerender } = await render(view(false));
  await rerender(view(true));
  const button = page.getByRole("button", { name: "Country, Spain" });
  await expect.element(button).toHaveFocus();
  await button.click();
  await vi.waitFor(() => expect(onPressDisplay).toHaveBeenCalledTimes(1));
  await userEvent.keyboard("{Tab}");
  await expect.element(page.getByRole("textbox", { name: "Next" })).toHaveFocus();
  // Going back lands on the button again and not on the text input beneath it, which is out of the
  // tab order. Enter then counts as the second press.
  await userEvent.keyboard("{Shift>}{Tab}{/Shift}{Enter}");
  await vi.waitFor(() => expect(onPressDisplay).toHaveBeenCalledTimes(2));
  // No text input may hold the focus, since that would bring up the keyboard.
  expect(document.activeElement?.tagName).not.toBe("INPUT");
});
