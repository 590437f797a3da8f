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
  await vi.waitFor(() => expect(left("Second")).toBe(0));

  await dragMouse(page.getByText("Second").element(), { x: -140 }, { steps: 3, rest: 0 });
  await vi.waitFor(() => expect(onPageChanged.mock.calls).toEqual([[2]]));
  await vi.waitFor(() => expect(left("Third")).toBe(0));

  await dragMouse(page.getByText("Third").element(), { x: -40 });
  await vi.waitFor(() => expect(left("Third")).toBe(0));

  pager.current?.setPage(0);
  await vi.waitFor(() => expect(onPageChanged.mock.calls).toEqual([[2], [0]]));

  page.getByText("First").element().closest<HTMLElement>("[tabindex]")?.focus();
  await userEvent.keyboard("{ArrowRight}");
  await vi.waitFor(() => expect(onPageChanged).toHaveBeenLastCalledWith(1));
});
