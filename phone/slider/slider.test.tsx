import { useState } from "react";
import { ScrollView, View } from "react-native";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import { swipe } from "../testing/gestures";
import { Slider } from ".";

const onValueChange = vi.fn();
const onSlidingComplete = vi.fn();

function Level() {
  const [value, setValue] = useState(3);
  const change = (next: number) => {
    setValue(next);
    onValueChange(next);
  };
  return (
    <Slider
      {...{ value, onSlidingComplete }}
      step={1}
      minimumValue={1}
      maximumValue={5}
      onValueChange={change}
    />
  );
}

test("a finger slides sideways or taps, and one that scrolls the page changes nothing", async () => {
  await render(
    <ScrollView testID="page" style={{ height: 300 }}>
      <View style={{ height: 200 }} />
      <Level />
      <View style={{ height: 900 }} />
    </ScrollView>,
  );
  const slider = page.getByRole("slider");
  const place = (part: number) => {
    const { left, top, width, height } = slider.element().getBoundingClientRect();
    return [left + part * width, top + height / 2] as [number, number];
  };
  const [x, y] = place(0.95);
  await swipe([x, y], [x + 2, y - 120]);
  await vi.waitFor(() => expect(page.getByTestId("page").element().scrollTop).toBeGreaterThan(50));
  await expect.element(slider).toHaveValue("3");
  expect(onValueChange).not.toHaveBeenCalled();

  await swipe(place(0.5), place(0.95));
  await expect.element(slider).toHaveValue("5");
  await swipe(place(0.02), place(0.02));
  await expect.element(slider).toHaveValue("1");
  (slider.element() as HTMLElement).focus();
  await userEvent.keyboard("{ArrowRight}");
  expect(onSlidingComplete.mock.calls).toEqual([[5], [1], [2]]);
});
