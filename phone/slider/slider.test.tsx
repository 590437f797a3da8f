/*
 * Drives the slider in a real browser with fingers and keys, and checks which values reach its two
 * callbacks. The slider shows the value it is given, so a small parent keeps that value in state
 * and passes changes on to a mock. Both mocks are shared by the tests and cleared before each.
 */
import { useState } from "react";
import { ScrollView, View } from "react-native";
import { beforeEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import { putFinger, swipe } from "../testing/gestures";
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

beforeEach(() => vi.clearAllMocks());

/**
 * Turns a part of the slider's width into a point at half its height. It measures anew at each
 * call, because scrolling moves the slider.
 */
const place = (part: number) => {
  const { left, top, width, height } = page.getByRole("slider").element().getBoundingClientRect();
  return [left + part * width, top + height / 2] as [number, number];
};

test("a finger slides sideways or taps, and one that scrolls the page changes nothing", async () => {
  await render(
    <ScrollView testID="page" style={{ height: 300 }}>
      <View style={{ height: 200 }} />
      <Level />
      <View style={{ height: 900 }} />
    </ScrollView>,
  );
  const slider = page.getByRole("slider");
  const [x, y] = place(0.95);
  // 120 points along against 2 across counts as scrolling. The finger lands where the value would
  // be 5, so the 3 below shows that this value was dropped.
  await swipe([x, y], [x + 2, y - 120]);
  await vi.waitFor(() => expect(page.getByTestId("page").element().scrollTop).toBeGreaterThan(50));
  await expect.element(slider).toHaveValue("3");
  expect(onValueChange).not.toHaveBeenCalled();

  await swipe(place(0.5), place(0.95));
  await expect.element(slider).toHaveValue("5");
  // A tap never leaves the slack, so its value is reported only when the finger is lifted.
  await swipe(place(0.02), place(0.02));
  await expect.element(slider).toHaveValue("1");
  (slider.element() as HTMLElement).focus();
  await userEvent.keyboard("{ArrowRight}");
  // The scroll completes nothing. The key press has no finger to wait for and completes at once,
  // one step up from 1.
  expect(onSlidingComplete.mock.calls).toEqual([[5], [1], [2]]);
});

test("a slider keeps its finger from the views around, and a second finger does not count", async () => {
  const onResponderGrant = vi.fn();
  // The parent asks for each move before its children, so it would be granted the finger if the
  // slider gave it up.
  await render(
    <View onMoveShouldSetResponderCapture={() => true} onResponderGrant={onResponderGrant}>
      <Level />
    </View>,
  );
  const finger = await putFinger(place(0.5));
  await finger.moveTo(place(0.95));
  // Counted, this finger would pull the value down to 1.
  await finger.addFinger(place(0.02));
  await finger.lift();
  await expect.poll(() => onSlidingComplete.mock.calls).toEqual([[5]]);
  await expect.element(page.getByRole("slider")).toHaveValue("5");
  expect(onResponderGrant).not.toHaveBeenCalled();
});
