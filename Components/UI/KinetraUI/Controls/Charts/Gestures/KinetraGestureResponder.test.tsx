/*
 * Drags a mouse across the responder in a real browser and checks what its owner is told. The
 * handlers write into one shared list, `told`, so the tests can check the order of calls across
 * handlers, while offsets are recorded apart in `onDrag`.
 */
import { dragMouse } from "@phone/testing/gestures";
import { View } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { KinetraGestureResponder, type KinetraGestureResponderProps } from "./KinetraGestureResponder";

async function renderResponder(props: Partial<KinetraGestureResponderProps> = {}) {
  const onDrag = vi.fn<(offset: number) => void>();
  const told: unknown[] = [];
  await render(
    <KinetraGestureResponder
      scrollRange={{ min: -50, max: 500 }}
      onDrag={onDrag}
      onDraggingMode={(isOver) => told.push(["dragging is over", isOver])}
      onFling={(direction) => told.push(["fling", direction])}
      onInteractionChanged={(isInteracting) => told.push(["interacting", isInteracting])}
      {...props}
    >
      <View testID="content" style={{ height: 100 }} />
    </KinetraGestureResponder>,
  );
  return { content: page.getByTestId("content").element(), onDrag, told };
}

// The finger goes 60 pixels to the left, which raises the offset, so the direction is "left" and
// the mode "nextPage".
test("a quick swipe turns one page from where it began", async () => {
  const scrollSnapper = vi.fn(() => 300);
  const { content, onDrag, told } = await renderResponder({ scrollSnapper });
  await dragMouse(content, { x: -60 }, { steps: 4, rest: 0 });
  await expect.poll(() => told).toContainEqual(["interacting", false]);
  // The snapper gets 0, the offset before the swipe, and not the 60 reached by the finger.
  expect(scrollSnapper.mock.calls).toEqual([[0, "nextPage"]]);
  expect(onDrag).toHaveBeenLastCalledWith(300);
  expect(told).toEqual([
    ["interacting", true],
    ["fling", "left"],
    ["interacting", false],
  ]);
});

test("a slow drag follows the finger within its range and runs out", async () => {
  const { content, onDrag, told } = await renderResponder();
  await dragMouse(content, { x: 120 }, { steps: 30, rest: 0 });
  await expect.poll(() => told).toContainEqual(["interacting", false]);
  expect(told).toEqual([
    ["interacting", true],
    ["dragging is over", false],
    ["dragging is over", true],
    ["interacting", false],
  ]);
  const offsets = onDrag.mock.calls.map(([offset]) => offset);
  // 120 pixels to the right would lead to -120, but the range ends at -50.
  expect(Math.min(...offsets)).toBe(-50);
  expect(offsets.every(Number.isInteger)).toBe(true);
});

// Without a move no finger is counted, so the release neither swipes nor coasts.
test("a press moves nothing", async () => {
  const { content, onDrag, told } = await renderResponder({ scrollSnapper: () => 300 });
  await dragMouse(content, {}, { steps: 0, rest: 0 });
  expect(onDrag).not.toHaveBeenCalled();
  expect(told).toEqual([]);
});

// The second touch stops the coasting, and that alone reports the end of the interaction.
test("a finger laid on what is coasting holds it", async () => {
  const { content, told } = await renderResponder();
  await dragMouse(content, { x: -120 }, { steps: 30, rest: 0 });
  await dragMouse(content, {}, { steps: 0, rest: 0 });
  expect(told.at(-1)).toEqual(["interacting", false]);
});
