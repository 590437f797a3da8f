/*
 * Runs the pager in a browser and reads from the DOM where its pages lie: a left edge of 0 means
 * that the page is in view. The first test turns pages by mouse, call and key, and the second
 * changes the width of a pager that is already shown.
 */
import { createRef } from "react";
import { Text, View } from "react-native";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import { dragMouse } from "../testing/gestures";
import { Pager, type PagerHandle } from ".";

test("a swipe, a key or a call turns one page, and tells where it came to rest", async () => {
  const onPageChanged = vi.fn();
  const pager = createRef<PagerHandle>();
  await render(
    <View style={{ width: 300, height: 200 }}>
      <Pager ref={pager} initialPage={1} onPageChanged={onPageChanged}>
        {["First", "Second", "Third", "Fourth"].map((name) => (
          <Text key={name}>{name}</Text>
        ))}
      </Pager>
    </View>,
  );
  const left = (name: string) => page.getByText(name).element().getBoundingClientRect().left;
  // The pager draws its pages only after its first layout, so there is nothing to drag before
  // this.
  await vi.waitFor(() => expect(left("Second")).toBe(0));

  // 140 of 300 pixels is 0.47 of a page, which would round back to Second, yet the page is
  // expected to turn.
  await dragMouse(page.getByText("Second").element(), { x: -140 }, { steps: 3, rest: 0 });
  await vi.waitFor(() => expect(onPageChanged.mock.calls).toEqual([[2]]));
  await vi.waitFor(() => expect(left("Third")).toBe(0));

  // Too short to turn the page. The next check lists all calls, so it would also reveal a report
  // made here.
  await dragMouse(page.getByText("Third").element(), { x: -40 });
  await vi.waitFor(() => expect(left("Third")).toBe(0));

  // Goes from page 2 to page 0; page 1, passed on the way, must not be reported.
  pager.current?.setPage(0);
  await vi.waitFor(() => expect(onPageChanged.mock.calls).toEqual([[2], [0]]));

  // The element with the tabindex handles the keys, so it needs the focus first.
  page.getByText("First").element().closest<HTMLElement>("[tabindex]")?.focus();
  await userEvent.keyboard("{ArrowRight}");
  await vi.waitFor(() => expect(onPageChanged).toHaveBeenLastCalledWith(1));
});

test("the page stays when the phone is turned", async () => {
  const onPageChanged = vi.fn();
  const draw = (width: number) => (
    <View style={{ width, height: 200 }}>
      <Pager initialPage={1} onPageChanged={onPageChanged}>
        {["First", "Second", "Third"].map((name) => (
          <Text key={name}>{name}</Text>
        ))}
      </Pager>
    </View>
  );
  const { rerender } = await render(draw(150));
  // Measures the frame around the text, because the frame is what gets the pager's width.
  const place = () => {
    const { left, width } = page.getByText("Second").element().parentElement!.getBoundingClientRect();
    return [left, width];
  };
  await expect.poll(place).toEqual([0, 150]);
  await rerender(draw(380));
  await expect.poll(place).toEqual([0, 380]);
  // The poll ends at its first match. This pause leaves time for late scroll events, which could
  // still move the page or report one.
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(place()).toEqual([0, 380]);
  expect(onPageChanged).not.toHaveBeenCalled();
});
