/*
 * Pins the sizes, fonts and zones of bubbles for each usage, above all at the borders where one
 * zone or size step gives way to the next.
 */
import { expect, test } from "vitest";
import { type BubbleOptions, createBubbleData } from "./bubbleData";

const graph: BubbleOptions = { usage: "graph" };
const day: BubbleOptions = { usage: "dayView", style: "primary" };
const otherDay: BubbleOptions = { usage: "dayView", style: "secondary" };
const button: BubbleOptions = { usage: "button" };

// The first margin is (24 - 1 * 14 * 0.7) / 2 = 7.1. A score of 2500 gets the largest size but
// keeps its value, and -5 gets the smallest.
test.each<[number, BubbleOptions, object]>([
  [
    0,
    graph,
    {
      type: "inactive",
      bubbleSize: 24,
      fontSize: 14,
      star: false,
      formattedValue: "",
      safeMargin: expect.closeTo(7.1),
    },
  ],
  [0, { ...graph, showValueInBubbleWhenZero: true }, { formattedValue: "text" }],
  [99, graph, { type: "inactive", bubbleSize: 40 }],
  [99.5, graph, { type: "inactive" }],
  [100, graph, { type: "active", bubbleSize: 46 }],
  [1499, graph, { type: "improving", bubbleSize: 80 }],
  [1500, graph, { type: "overdrive", bubbleSize: 84 }],
  [2500, graph, { type: "overdrive", bubbleSize: 160, star: true, value: 2500 }],
  [-5, graph, { type: "inactive", bubbleSize: 24 }],
  [2000, { usage: "summary" }, { bubbleSize: 36, star: false, opacity: 1 }],
  [1700, { usage: "banner" }, { bubbleSize: 24, fontSize: 7, opacity: 1 }],
  [2000, day, { bubbleSize: 300, fontSize: 40 }],
  [2000, otherDay, { bubbleSize: 135, fontSize: 20, star: true }],
  [9, button, { bubbleSize: 16 }],
  [10, button, { bubbleSize: 20 }],
  [100, button, { bubbleSize: 26 }],
  [999, button, { bubbleSize: 62 }],
])("a score of %s as %o", (score, options, expected) => {
  // 300 is the container size and matters only to the day view: 2000 fills it as the primary day,
  // and takes 0.45 * 300 = 135 as another day.
  expect(createBubbleData(score, "text", options, 300)).toMatchObject(expected);
});

// The container size is left at its default of 0, which makes the size 0 and the font min(40, 0 /
// 3) = 0.
test("a bubble of the day view without room has neither size nor text", () => {
  expect(createBubbleData(700, "700", day)).toMatchObject({ bubbleSize: 0, fontSize: 0 });
});
