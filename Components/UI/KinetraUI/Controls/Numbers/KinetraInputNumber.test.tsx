/*
 * The tests type into the number field and press its buttons, once with an owner that keeps its
 * value fixed and once with one that hands each number back. Both check that what the user types
 * is not rewritten on the way.
 */
import { useState } from "react";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import { KinetraInputNumber } from "./KinetraInputNumber";

const limits = { step: 0.5, minValue: 10, maxValue: 200, unit: "kg" };
const formatter = (value: number) => value.toFixed(1);

/**
 * Stores each reported number and passes it straight back as the value.
 */
function Owner() {
  const [weight, setWeight] = useState<number | null>(62.5);
  return <KinetraInputNumber {...limits} formatter={String} value={weight} onChangeValue={setWeight} />;
}

test("the owner is told each number and each text that is none, and never rewrites what is typed", async () => {
  const onChangeValue = vi.fn();
  const props = { ...limits, formatter, onChangeValue };
  const { rerender } = await render(<KinetraInputNumber {...props} value={62.3} />);
  const field = page.getByRole("textbox");
  await expect.element(field).toHaveFocus();
  await expect.element(field).toHaveValue("62.3");

  await userEvent.clear(field);
  await expect.element(field).toBeInvalid();
  // Without a valid number, plus starts at the minimum. After 250, which is above the limit, minus
  // goes to the maximum.
  await page.getByRole("button", { name: "+" }).click();
  await expect.element(field).toHaveValue("10.0");
  await userEvent.fill(field, "250");
  await page.getByRole("button", { name: "−" }).click();
  await expect.element(field).toHaveValue("200.0");
  await userEvent.fill(field, "62.");
  // In order: cleared, plus, 250 as out of range, minus, and "62." which already counts as 62.
  expect(onChangeValue.mock.calls.map(([number]) => number)).toEqual([null, 10, null, 200, 62]);

  // The owner's value is still 62.3, so the typed text stays. A different value, 71, replaces it
  // and is not reported back.
  await rerender(<KinetraInputNumber {...props} value={62.3} />);
  await expect.element(field).toHaveValue("62.");
  await rerender(<KinetraInputNumber {...props} value={71} />);
  await expect.element(field).toHaveValue("71.0");
  expect(onChangeValue).toHaveBeenCalledTimes(5);
});

test("an owner who hands each number back does not get in the way of typing", async () => {
  await render(<Owner />);
  const field = page.getByRole("textbox");
  await expect.element(field).toHaveFocus();
  // The text passes through "62.", reported as 62. Writing that number back as "62" would lose the
  // point and turn the next key into 628.
  await userEvent.keyboard("{End}{Backspace}8");
  await expect.element(field).toHaveValue("62.8");
  await page.getByRole("button", { name: "+" }).click();
  // From 62.8 plus goes to the next multiple of the step 0.5, not to 63.3.
  await expect.element(field).toHaveValue("63");
});
