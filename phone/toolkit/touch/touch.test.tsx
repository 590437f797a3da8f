/*
 * Plays presses, drags and touches in a browser and checks who hears of them. The cases are those
 * where the browser's own events would mislead the views: nested touchables, double clicks, focus
 * that moves during a press, a mouse that slips, and touched elements that vanish. Each test
 * renders a small scene, acts on it by mouse or finger, and compares the calls that its handlers
 * have recorded.
 */
import { useState } from "react";
import {
  type GestureResponderEvent,
  Switch,
  Text,
  TextInput,
  TouchableOpacity,
  TouchableWithoutFeedback,
  View,
} from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { dragMouse, putFinger } from "../../testing/gestures";

test("a touch beside a view counts within its hit slop, and touchables and fields inside keep their own", async () => {
  const outer = vi.fn();
  const inner = vi.fn();
  await render(
    <View style={{ padding: 50, alignItems: "flex-start" }}>
      <TouchableWithoutFeedback testID="row" hitSlop={{ left: 20, top: 20 }} onPress={outer}>
        <View style={{ padding: 10, borderWidth: 3 }}>
          <TouchableOpacity onPress={inner}>
            <Text>Switch</Text>
          </TouchableOpacity>
          <TextInput aria-label="Weight" />
        </View>
      </TouchableWithoutFeedback>
    </View>,
  );
  const row = page.getByTestId("row");
  const corner = row.element().getBoundingClientRect();
  const at = (x: number, y: number) => document.elementFromPoint(corner.left + x, corner.top + y);

  // The slop of 20 pixels counts from the outer edge of the border, so 19 pixels away is inside
  // and 21 is outside. If the border of 3 were not added, the area would end 17 pixels away.
  expect(at(-19, -19)).toBe(row.element());
  expect(at(-21, 5)).not.toBe(row.element());
  await page.getByText("Switch").click();
  await page.getByRole("textbox").click();
  expect(inner).toHaveBeenCalledOnce();
  // Neither the inner button nor the field may pass its press on to the row around it.
  expect(outer).not.toHaveBeenCalled();
});

/**
 * The first press swaps the button for a switch in the same place, so the second click of a double
 * click can land on the switch.
 */
function Question() {
  const [isAsked, setAsked] = useState(false);
  const [isPublic, setPublic] = useState(false);
  if (isAsked) return <Switch value={isPublic} onValueChange={setPublic} />;
  return (
    <TouchableOpacity onPress={() => setAsked(true)} style={{ width: 40, height: 20 }}>
      <Text>Ask</Text>
    </TouchableOpacity>
  );
}

test("the second click of a double click does not press what has come in the place of the first", async () => {
  await render(<Question />);
  await page.getByText("Ask").dblClick();
  const answer = page.getByRole("switch");
  await expect.element(answer).not.toBeChecked();
  // A separate click has a count of 1. With a mouse, only clicks with a higher count are held back
  // as second ones, so this one passes.
  await answer.click();
  await expect.element(answer).toBeChecked();
});

test("a press goes on when it takes the focus from the page around", async () => {
  const onRelease = vi.fn();
  await render(
    <View role="main" tabIndex={-1}>
      <View role="slider" tabIndex={0}>
        <View style={{ height: 50 }} onStartShouldSetResponder={() => true} onResponderRelease={onRelease} />
      </View>
    </View>,
  );
  // The page must have the focus first, so that the press moves it inwards to the slider. The blur
  // event of this move must not end the press.
  (page.getByRole("main").element() as HTMLElement).focus();
  await page.getByRole("slider").click();
  expect(onRelease).toHaveBeenCalledOnce();
});

test("a mouse may slip while it presses, and what it drags begins without a jump", async () => {
  const places: number[] = [];
  const follow = ({ nativeEvent }: GestureResponderEvent) => void places.push(nativeEvent.pageX);
  await render(
    <View
      testID="chart"
      style={{ width: 100, height: 100 }}
      onStartShouldSetResponder={() => true}
      onResponderMove={follow}
    />,
  );
  const chart = page.getByTestId("chart").element();
  // The way is 5 pixels long, from 4 and 3, which is still within the slack. The view hears of no
  // move.
  await dragMouse(chart, { x: 4, y: -3 });
  expect(places).toEqual([]);
  await dragMouse(chart, { x: 16 }, { steps: 8 });
  // The mouse starts in the middle, at 50, and takes 8 steps of 2 pixels. The first two are held
  // back. From the third on, the 6 pixels of the slip are taken off: 56 becomes 50, and the last
  // place, 66, becomes 60.
  expect(places).toEqual([50, 52, 54, 56, 58, 60]);
});

test("a view hears that each finger has left, also when what it touched has gone", async () => {
  const left: number[] = [];
  const onTouchEnd = ({ nativeEvent }: GestureResponderEvent) => void left.push(nativeEvent.touches.length);
  // The key changes with the content, so the inner view is replaced by a new one while the outer
  // view, which listens, stays.
  const draw = (content: string) => (
    <View onTouchEnd={onTouchEnd}>
      <View key={content} testID="padded" style={{ padding: 20 }}>
        <Text>{content}</Text>
      </View>
    </View>
  );
  const { rerender } = await render(draw("Loading"));
  const { x, y } = page.getByTestId("padded").element().getBoundingClientRect();
  await (await putFinger([x + 5, y + 5])).lift();
  // These fingers lie on the text inside the padding, the one before on the padded view itself.
  const finger = await putFinger([x + 25, y + 25]);
  await finger.addFinger([x + 35, y + 25]);
  await rerender(draw("Map"));
  await finger.lift();
  // The 0 is from the first finger, lifted before the change. The 1 and the last 0 are from the
  // two whose target has gone, each with the number of fingers still down.
  await expect.poll(() => left).toEqual([0, 1, 0]);
});
