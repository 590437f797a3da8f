/*
 * Drives the label in a browser the way a user does: press, type, then Enter, Escape or a blur.
 * The tests cover which names reach the owner, which name is shown afterwards and what the owner
 * hears about the keyboard.
 */
import { createRef } from "react";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import { KinetraEditableLabel } from "./KinetraEditableLabel";

/**
 * Has to start from the label, not the open field, since the button is there only outside editing.
 */
async function rename(text: string) {
  await page.getByRole("button").click();
  await userEvent.fill(page.getByRole("textbox"), text);
  await userEvent.keyboard("{Enter}");
}

test("a stored name replaces the old one; a refused, a short and a dropped one do not", async () => {
  // The first call succeeds and the second fails. A short name that got through would use up the
  // failure meant for `Refused`.
  const onSubmit = vi.fn().mockResolvedValueOnce(undefined).mockRejectedValueOnce(new Error("refused"));
  await render(
    <KinetraEditableLabel initialText="Run" minLength={3} errorText="Not stored" onSubmit={onSubmit} />,
  );
  await rename("Long run");
  await expect.element(page.getByText("Long run")).toBeVisible();

  // The label cannot be pressed while its tick is shown, so the next rename has to wait for that
  // to end.
  await expect.element(page.getByRole("button")).toBeEnabled();
  for (const short of ["", "No"]) await rename(short);
  await rename("Refused");
  await expect.element(page.getByText("Not stored")).toBeVisible();
  await userEvent.keyboard("{Escape}");
  await expect.element(page.getByText("Not stored")).not.toBeInTheDocument();

  // The field must open with the last stored name, not with the refused one.
  await page.getByRole("button").click();
  await expect.element(page.getByRole("textbox")).toHaveValue("Long run");
  await userEvent.fill(page.getByRole("textbox"), "Dropped");
  (document.activeElement as HTMLElement).blur();
  await expect.element(page.getByText("Long run")).toBeVisible();
  // Two calls in all: the empty, the short and the dropped name never reached the owner.
  expect(onSubmit.mock.calls).toEqual([["Long run"], ["Refused"]]);
});

test("a name that comes from elsewhere leaves alone what is being typed", async () => {
  const label = createRef<KinetraEditableLabel>();
  await render(<KinetraEditableLabel ref={label} initialText="Run" />);
  await page.getByRole("button").click();
  await userEvent.fill(page.getByRole("textbox"), "To the sea");
  label.current?.replaceText("Lakes");
  await expect.element(page.getByRole("textbox")).toHaveValue("To the sea");
  label.current?.cancelEditing();
  await expect.element(page.getByText("Lakes")).toBeVisible();
});

test("the owner hears how far a rising keyboard covers the label", async () => {
  const onKeyboardWillOpen = vi.fn();
  const onKeyboardWillClose = vi.fn();
  await render(<KinetraEditableLabel initialText="Run" {...{ onKeyboardWillOpen, onKeyboardWillClose }} />);
  await page.getByRole("button").click();
  await expect.element(page.getByRole("textbox")).toBeVisible();
  // This leaves 40 of the window above the keyboard. With the Android margin of 60, a label that
  // ends at 15 gives 15 + 60 - 40 = 35.
  window.phone.set({ keyboard: window.innerHeight - 40 });
  window.phone.set({ keyboard: 0 });
  expect(onKeyboardWillOpen.mock.calls[0][0]).toBeGreaterThan(20);
  expect(onKeyboardWillClose).toHaveBeenCalledOnce();
});
