/*
 * Renders the graph in a browser, inside a small root that also draws root extensions, since
 * today's bubble is drawn there and not in the graph. The tests change props with rerender, as
 * when the page is opened, left or updated, and watch the bubbles' labels and the callbacks. The
 * animations take time, so results that come at their end are polled for.
 */
import { RootExtensions } from "@ui/Root/RootExtensions";
import { useReducer, useState } from "react";
import { View } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { KinetraFitScoreGraph } from "./KinetraFitScoreGraph";

/**
 * All three names are the same letter, so a label doesn't depend on which one is used.
 */
const days = ["A", "B", "C", "D", "E", "F", "G"].map((day) => ({ longDay: day, day, shortDay: day }));
const zones = (["inactive", "active", "improving", "overdrive"] as const).map((type) => ({
  type,
  label: type,
  subLabel: "",
}));

type Props = {
  values: number[];
  daysShown?: typeof days;
  isOnPage?: boolean;
  visible?: boolean;
  onLeft?(): void;
  onRest?(): void;
  onTap?(): void;
};

function Phone({
  values,
  daysShown = days,
  isOnPage = true,
  visible = true,
  onLeft,
  onRest = () => {},
  onTap = () => {},
}: Props) {
  // Counting up forces a new render; RootExtensions gets this as its callback.
  const [, draw] = useReducer((count: number) => count + 1, 0);
  // Created once by the state initializer; a new instance per render would lose the extensions
  // already added.
  const [extensions] = useState(() => new RootExtensions(draw));
  return (
    <View style={{ position: "absolute", inset: 0 }}>
      {isOnPage && (
        <KinetraFitScoreGraph
          days={daysShown}
          today="Today"
          values={values}
          formattedValues={values.map((value) => `${value} points`)}
          zones={zones}
          visible={visible}
          isShowBubbles
          rootExtensionManager={extensions}
          animationsCompleteCallback={onLeft}
          onBubbleTapped={onTap}
          onSetFinalBubblesXY={onRest}
        />
      )}
      {extensions.all().map(({ extension, state }) => extension.renderRootExtension(state))}
    </View>
  );
}

/**
 * The last value is today's, and no two are alike, so each bubble can be told apart by its number.
 */
const WEEK = [10, 20, 30, 40, 50, 60, 470];
const today = page.getByText("470 points");

test("the page can be left before it was drawn, before the week is known, and half-way through the rise", async () => {
  const onLeft = vi.fn();
  const { rerender } = await render(<Phone values={[]} visible={false} />);
  // The graph was never visible, so nothing has to leave and the new callback is called at once.
  await rerender(<Phone values={[]} visible={false} onLeft={onLeft} />);
  expect(onLeft).toHaveBeenCalledOnce();
  onLeft.mockClear();
  // Visible but without values, the graph only waits. Leaving it must still call back.
  await rerender(<Phone values={[]} />);
  await rerender(<Phone values={[]} visible={false} onLeft={onLeft} />);
  await expect.poll(() => onLeft.mock.calls.length).toBe(1);

  await rerender(<Phone values={WEEK} />);
  await expect.element(today).toBeInTheDocument();
  await rerender(<Phone values={WEEK} visible={false} onLeft={onLeft} />);
  await expect.poll(() => onLeft.mock.calls.length).toBe(2);
  await expect.element(today).not.toBeInTheDocument();
});

test("today's bubble goes with the graph, and whoever waits for its end is told", async () => {
  const onLeft = vi.fn();
  const { rerender } = await render(<Phone values={WEEK} />);
  await expect.element(today).toBeInTheDocument();
  await rerender(<Phone values={WEEK} visible={false} onLeft={onLeft} />);
  // Unmounting cuts the way back short. The callback came with the previous props and must still
  // be called, exactly once.
  await rerender(<Phone values={WEEK} isOnPage={false} />);
  expect(onLeft).toHaveBeenCalledOnce();
  await expect.element(today).not.toBeInTheDocument();
});

test("a new score is seen at once, and at midnight every bubble moves on with its day", async () => {
  const { rerender } = await render(<Phone values={WEEK} />);
  await expect.element(page.getByRole("button", { name: "Today 470" })).toBeInTheDocument();
  // Names are matched in part, so "Today 570" finds the label "Today 570 points".
  await rerender(<Phone values={[...WEEK.slice(0, -1), 570]} />);
  await expect.element(page.getByRole("button", { name: "Today 570" })).toBeInTheDocument();
  // The week shifts by one: G, until now today, becomes an ordinary day with its 470, and a new
  // today starts at 0.
  await rerender(<Phone values={[...WEEK.slice(1), 0]} daysShown={[...days.slice(1), days[0]]} />);
  await expect.element(page.getByRole("button", { name: "G 470" })).toBeInTheDocument();
  await expect.element(page.getByRole("button", { name: "Today 0" })).toBeInTheDocument();
});

test("the bubbles come to rest in day order, and take taps only then", async () => {
  const onRest = vi.fn();
  const onTap = vi.fn();
  await render(<Phone values={WEEK} onRest={onRest} onTap={onTap} />);
  // A plain DOM click acts at once and doesn't wait for the bubble to stop moving.
  const tapToday = () => (page.getByRole("button", { name: "Today" }).element() as HTMLElement).click();
  await expect.element(today).toBeInTheDocument();
  // The bubble is still rising, so this tap must have no effect.
  tapToday();
  await expect.poll(() => onRest.mock.calls.length).toBe(1);
  expect(onTap).not.toHaveBeenCalled();
  tapToday();
  expect(onTap).toHaveBeenCalledOnce();
  const [placements] = onRest.mock.calls[0] as [{ xy: { x: number }; data: { value: number } }[]];
  expect(placements.map(({ data }) => data.value)).toEqual(WEEK);
  const across = placements.map(({ xy }) => xy.x);
  // sort() works in place, so it gets a copy; otherwise the array would be compared with itself.
  expect(across).toEqual([...across].sort((a, b) => a - b));
});
