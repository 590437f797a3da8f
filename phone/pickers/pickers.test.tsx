/*
 * Drives the wheel and both dialogs in a real browser with mouse and keyboard. The wheel is tested
 * inside a small parent that keeps the selection, as the wheel itself does not. The dialogs are
 * opened by their functions, and the tests await the answers after pressing buttons or keys.
 */
import { useState } from "react";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import { dragMouse } from "../testing/gestures";
import { pickDate, pickFromList, Wheel } from ".";

/**
 * The labels share first digits, which the tests of letter keys need.
 */
const labels = Array.from({ length: 50 }, (_, index) => `${index} kg`);

/**
 * Stores the index before passing it on, so that the wheel is rendered with what it has reported.
 */
function Weights({ onSelect }: { onSelect(index: number): void }) {
  const [selected, setSelected] = useState(20);
  const select = (index: number) => {
    setSelected(index);
    onSelect(index);
  };
  return <Wheel labels={labels} selected={selected} onSelect={select} accessibilityLabel="Weight" />;
}

test("a wheel is turned by dragging, by a press on a row and by keys", async () => {
  const onSelect = vi.fn();
  await render(<Weights onSelect={onSelect} />);
  const selected = page.getByRole("option", { selected: true });
  await expect.element(selected).toHaveTextContent("20 kg");
  await expect.element(selected).toBeInViewport();

  // At 36 pixels a row, 75 is a little more than two rows, and rounding takes the wheel from 20 to
  // 22.
  await dragMouse(selected.element(), { y: -75 });
  await expect.element(selected).toHaveTextContent("22 kg");

  await page.getByText("21 kg").click();
  await expect.element(selected).toHaveTextContent("21 kg");

  (page.getByRole("listbox").element() as HTMLElement).focus();
  await userEvent.keyboard("{ArrowDown}{ArrowDown}");
  await expect.element(selected).toHaveTextContent("23 kg");
  // One call for each change: the drag, the press and the two arrow keys.
  expect(onSelect.mock.calls).toEqual([[22], [21], [22], [23]]);

  await userEvent.keyboard("{End}");
  await expect.element(selected).toHaveTextContent("49 kg");
  // No label after 49 begins with 3, so the search starts over and finds "3 kg".
  await userEvent.keyboard("3");
  await expect.element(selected).toHaveTextContent("3 kg");
  // The search now begins behind row 3, and the next label with this digit is "30 kg".
  await userEvent.keyboard("3");
  await expect.element(selected).toHaveTextContent("30 kg");
});

test("a wheel takes the row at its end when it is let go there", async () => {
  await render(<Weights onSelect={() => {}} />);
  // Row 20 lies 20 * 36 = 720 pixels from the top, so this drag goes past the end.
  await dragMouse(page.getByRole("listbox").element(), { y: 900 });
  // Anchored, because "0 kg" is also part of "10 kg" and "20 kg".
  await expect.element(page.getByRole("option", { selected: true })).toHaveTextContent(/^0 kg$/);
});

test("a wheel that is let go on a row rolls on, and takes only the row on which it stops", async () => {
  const onSelect = vi.fn();
  await render(<Weights onSelect={onSelect} />);
  // 72 pixels are exactly two rows, so a wheel that did not roll on would report 22.
  await dragMouse(page.getByRole("listbox").element(), { y: -72 }, { rest: 0 });
  await expect.poll(() => onSelect).toHaveBeenCalledOnce();
  expect(onSelect.mock.lastCall![0]).toBeGreaterThan(22);
});

test("the list dialog gives the confirmed position, and null when it is left", async () => {
  const question = { title: "Weight", items: labels, selected: 30, okText: "OK", cancelText: "Cancel" };
  const chosen = pickFromList(question);
  await expect.element(page.getByRole("radio", { name: "30 kg" })).toBeInViewport();
  await page.getByRole("radio", { name: "31 kg" }).click();
  await page.getByRole("button", { name: "OK" }).click();
  expect(await chosen).toBe(31);

  const left = pickFromList(question);
  await expect.element(page.getByRole("button", { name: "OK" })).toHaveFocus();
  // Tab reaches the checked radio, 30, and the arrow key moves both choice and focus to 31.
  await userEvent.keyboard("{Tab}{ArrowDown}");
  await expect.element(page.getByRole("radio", { name: "31 kg", checked: true })).toHaveFocus();
  await userEvent.keyboard("{Escape}");
  expect(await left).toBeNull();
});

test("the date dialog stays within its limits", async () => {
  // The maximum has a time of day, yet the answer is midnight of that day.
  const picked = pickDate({ date: new Date(2012, 5, 14), maximumDate: new Date(2012, 5, 15, 10) });
  const day = page.getByRole("listbox", { name: "Day" });
  await expect.element(day).toBeVisible();
  (day.element() as HTMLElement).focus();
  // Two steps of five days from the 14th would pass the 15th, so the limit has to hold the date
  // back.
  await userEvent.keyboard("{PageDown}{PageDown}");
  await expect.element(day.getByRole("option", { selected: true })).toBeInViewport();
  await page.getByRole("button", { name: "OK" }).click();
  expect(await picked).toEqual(new Date(2012, 5, 15));
});
