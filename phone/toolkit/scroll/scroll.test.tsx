/*
 * Renders the toolkit's scroll views and lists in a browser page, moves them by simulated gestures
 * or by setting `scrollTop`, and checks what is drawn there and which handlers were called. The
 * long lists share the same 3,000 rows of a fixed height, so an offset can be turned into a row
 * number by dividing by `ROW`. Results that need time, such as a glide or a snap, are polled with
 * `vi.waitFor` or `expect.element` and not read at once.
 */
import { createRef, useState } from "react";
import {
  FlatList,
  RefreshControl,
  ScrollView,
  SectionList,
  Text,
  TouchableOpacity,
  View,
} from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { dragMouse, pullDown, swipe } from "../../testing/gestures";

const ROW = 40;
const rows = Array.from({ length: 3000 }, (_, index) => `Row ${index}`);
const renderItem = ({ item }: { item: string }) => <Text style={{ height: ROW }}>{item}</Text>;
const keyExtractor = (item: string) => item;
const frame = () => new Promise(requestAnimationFrame);

/**
 * Text of whatever is drawn near the left edge at half the list's height. Over a gap the hit is a
 * container or nothing, so the text is not that of a single row and the tests' pattern does not
 * match.
 */
const rowAt = (list: Element) => {
  const { left, top, height } = list.getBoundingClientRect();
  return document.elementFromPoint(left + 10, top + height / 2)?.textContent ?? "";
};

test("a hard fling over 3,000 rows shows no blank", async () => {
  await render(
    <View style={{ height: 600 }}>
      <FlatList testID="list" data={rows} renderItem={renderItem} keyExtractor={keyExtractor} />
    </View>,
  );
  const list = page.getByTestId("list").element();
  await expect.element(page.getByText("Row 0", { exact: true })).toBeVisible();

  let blanks = 0;
  // The speed falls by 1 from 120 to 21 pixels a step, so the list travels 100 steps of 70.5
  // pixels on average, 7,050 in all, or about 176 rows.
  for (let speed = 120; speed > 20; speed -= 1) {
    list.scrollTop += speed;
    await frame();
    // Animation frame callbacks run before the frame is painted, so only a second wait lets a
    // whole frame pass after the step.
    await frame();
    if (!/^Row \d+$/.test(rowAt(list))) blanks++;
  }
  // Without this, a list that did not move at all would pass with no blanks.
  expect(list.scrollTop).toBeGreaterThan(6000);
  expect(blanks).toBe(0);
});

test("on the long way back to its start a list shows rows", async () => {
  const control = createRef<FlatList>();
  await render(
    <View style={{ height: 600 }}>
      <FlatList
        ref={control}
        testID="list"
        data={rows}
        renderItem={renderItem}
        keyExtractor={keyExtractor}
        getItemLayout={(_, index) => ({ index, length: ROW, offset: index * ROW })}
      />
    </View>,
  );
  const list = page.getByTestId("list").element();
  // At 40 pixels a row, this offset puts row 1500 at the top.
  list.scrollTop = 60_000;
  await expect.element(page.getByText("Row 1500", { exact: true })).toBeVisible();

  // The way of 60,000 pixels is longer than three views of 600, so the list's `scrollTo` first
  // jumps to 200, a third of a view from the start, and glides from there.
  control.current?.scrollToOffset({ offset: 0, animated: true });
  let blanks = 0;
  while (list.scrollTop > 0) {
    if (!/^Row \d+$/.test(rowAt(list))) blanks++;
    await frame();
  }
  // A few blank frames are allowed, because the jump lands among rows that may have to be drawn
  // first.
  expect(blanks).toBeLessThan(5);
});

/**
 * `refreshing` becomes true at the first refresh and never goes back, so a later pull meets a list
 * that is still refreshing.
 */
function RefreshedList({ onRefresh }: { onRefresh(): void }) {
  const [refreshing, setRefreshing] = useState(false);
  const refresh = () => {
    setRefreshing(true);
    onRefresh();
  };
  return (
    <View style={{ height: 600 }}>
      <FlatList
        testID="list"
        data={rows}
        renderItem={renderItem}
        keyExtractor={keyExtractor}
        refreshing={refreshing}
        onRefresh={refresh}
      />
    </View>
  );
}

test.each([
  ["finger", (view: Element, distance: number) => pullDown(view, distance)],
  ["mouse", (view: Element, distance: number) => dragMouse(view, { y: distance })],
])("a %s refreshes a list by a long pull at its start, once", async (_, pull) => {
  const onRefresh = vi.fn();
  await render(<RefreshedList onRefresh={onRefresh} />);
  const list = page.getByTestId("list").element();

  // Long enough to count as a pull, but too short to refresh.
  await pull(list, 60);
  expect(onRefresh).not.toHaveBeenCalled();

  // Away from its start, `watchPull` forgets the point where the pull began and reports no
  // distance.
  list.scrollTop = 500;
  await pull(list, 200);
  expect(onRefresh).not.toHaveBeenCalled();

  list.scrollTop = 0;
  await pull(list, 200);
  // The second pull comes while the first refresh still runs, and must not start another.
  await pull(list, 200);
  expect(onRefresh).toHaveBeenCalledOnce();
  await expect.element(page.getByRole("progressbar").first()).toBeVisible();
});

test("a row that is pulled is no longer pressed", async () => {
  const order: string[] = [];
  // A capturing listener on the window hears the mouse's release before the row does. If the press
  // ended only with the release, "let go" would therefore come first.
  addEventListener("mouseup", () => order.push("let go"), { capture: true, once: true });
  await render(
    <ScrollView refreshControl={<RefreshControl refreshing={false} />}>
      <TouchableOpacity testID="row" onPressOut={() => order.push("released")} style={{ height: ROW }} />
    </ScrollView>,
  );
  // 20 pixels are more than `SLACK`, so this is a pull. The view does not scroll; the press ends
  // through the scroll event that `watchPull` sends.
  await dragMouse(page.getByTestId("row").element(), { y: 20 }, { steps: 20, rest: 400 });
  expect(order).toEqual(["released", "let go"]);
});

test("a white spinner turns on the coloured disc that it is given", async () => {
  const spinner = <RefreshControl refreshing colors={["#ffffff"]} progressBackgroundColor="#bdd731" />;
  await render(<ScrollView refreshControl={spinner} />);
  const disc = page.getByRole("progressbar").element().parentElement;
  await expect.element(disc).toHaveStyle({ backgroundColor: "#bdd731" });
});

test("a mouse drags the innermost view that can move, and tells each phase once", async () => {
  const phases: string[] = [];
  // Makes a handler that records its phase; `void` drops the number that `push` returns.
  const note = (phase: string) => () => void phases.push(phase);
  await render(
    <ScrollView testID="outer" style={{ height: 600 }}>
      <ScrollView
        testID="inner"
        style={{ height: 300 }}
        onScrollBeginDrag={note("begin")}
        onScrollEndDrag={note("end")}
        onMomentumScrollEnd={note("rest")}
      >
        <View style={{ height: 2000 }} />
      </ScrollView>
      <View style={{ height: 2000 }} />
    </ScrollView>,
  );
  const inner = page.getByTestId("inner").element();
  // The drag alone moves the view by 100. With no rest before the release, the speed is kept and
  // the view glides on, which is why more than 100 is expected below.
  await dragMouse(inner, { y: -100 }, { rest: 0 });
  await vi.waitFor(() => expect(phases).toEqual(["begin", "end", "rest"]));
  expect(inner.scrollTop).toBeGreaterThan(100);
  // The outer view has room to scroll too, so 0 shows that the inner one kept the drag to itself.
  expect(page.getByTestId("outer").element().scrollTop).toBe(0);
});

test("pages that were dragged with the mouse still snap", async () => {
  await render(
    <ScrollView testID="pages" horizontal pagingEnabled style={{ width: 300, height: 100 }}>
      {rows.slice(0, 4).map((row) => (
        <Text key={row} style={{ width: 300 }}>
          {row}
        </Text>
      ))}
    </ScrollView>,
  );
  const pages = page.getByTestId("pages").element();
  // `dragWithMouse` sets the snap type to "none" during a drag and puts it back when the view has
  // settled, so the same value is expected before and after.
  const snaps = () => vi.waitFor(() => expect(getComputedStyle(pages).scrollSnapType).toBe("x mandatory"));
  await snaps();
  // 200 of 300 pixels is two thirds of a page, which rounds to page 1. However fast the swipe, it
  // turns one page at most, so the view stops at 300.
  await dragMouse(pages, { x: -200 });
  await vi.waitFor(() => expect(pages.scrollLeft).toBe(300));
  await snaps();
});

test("a finger on a view with nothing to scroll moves the view around it", async () => {
  await render(
    <ScrollView testID="outer" style={{ height: 400 }}>
      <ScrollView>
        <View style={{ height: 2000 }} />
      </ScrollView>
    </ScrollView>,
  );
  // The swipe starts over the inner view, which is as high as its content, and goes up by 200
  // pixels.
  await swipe([100, 300], [100, 100]);
  await vi.waitFor(() => expect(page.getByTestId("outer").element().scrollTop).toBeGreaterThan(100));
});

test("a section list goes to an item below its sticky header", async () => {
  const sections = [0, 1, 2].map((section) => ({
    title: `Section ${section}`,
    data: rows.slice(section * 30, section * 30 + 30),
  }));
  let list: SectionList<string, (typeof sections)[number]> | null = null;
  await render(
    <View style={{ height: 400 }}>
      <SectionList
        ref={(view) => {
          // Kept in a variable because `scrollToLocation` is called on the instance.
          list = view;
        }}
        testID="list"
        sections={sections}
        stickySectionHeadersEnabled
        initialNumToRender={100}
        keyExtractor={keyExtractor}
        renderItem={renderItem}
        renderSectionHeader={({ section }) => <Text style={{ height: ROW }}>{section.title}</Text>}
      />
    </View>,
  );
  const top = () => page.getByTestId("list").element().getBoundingClientRect().top;
  const distance = (text: string) =>
    page.getByText(text, { exact: true }).element().getBoundingClientRect().top - top();
  // The last row lies below 89 rows and three headers, at 3,680 pixels. Once it is beyond 3,000,
  // the rows have been laid out. All 96 cells, 30 rows and two more for each section, are within
  // `initialNumToRender`.
  await vi.waitFor(() => expect(distance("Row 89")).toBeGreaterThan(3000));

  // `vi.waitFor` calls this again for as long as it throws. Item 0 is the header of section 1, so
  // item 5 is the fifth of rows 30 to 59, which is row 34.
  await vi.waitFor(() => list!.scrollToLocation({ sectionIndex: 1, itemIndex: 5, animated: false }));
  // The row stops one header's height below the top, because the sticky header covers the first 40
  // pixels.
  await vi.waitFor(() => expect(distance("Row 34")).toBe(ROW));
  expect(distance("Section 1")).toBe(0);
});
