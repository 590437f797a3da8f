/*
 * Works out where the bubbles of a week stand around the chosen day. The bubble data is made
 * first, because a bubble's size is needed to find its top left corner.
 */
import { createBubbleData } from "../bubbleData";
import type { BubblePlacement } from "../Week/KinetraFitScoreGraph";

type Area = { width: number; height: number };
type Corner = { x: number; y: number };

const MARGIN = 16;
const RING = 0.3535;

/** Places around the chosen day: down on the left, beginning at the top, and up on the right. */
const SLOTS: [column: "left" | "farLeft" | "farRight" | "right", row: "top" | "middle" | "bottom"][] = [
  ["left", "top"],
  ["farLeft", "middle"],
  ["left", "bottom"],
  ["right", "bottom"],
  ["farRight", "middle"],
  ["right", "top"],
];

/**
 * In an area of 400 by 344, a bubble of 60 gets a reach of about 110, which puts left at 30 and
 * right at 310. In a narrow area both are held at the far columns.
 */
function cornerAt(slot: number, size: number, { width, height }: Area): Corner {
  const reach = RING * (height - 2 * MARGIN);
  const farRight = width - size - MARGIN;
  const columns = {
    farLeft: MARGIN,
    left: Math.max(width / 2 - reach - size, MARGIN),
    right: Math.min(width / 2 + reach, farRight),
    farRight,
  };
  const rows = { top: MARGIN, middle: (height - size) / 2, bottom: height - size - MARGIN };
  const [column, row] = SLOTS[slot];
  return { x: columns[column], y: rows[row] };
}

/** Puts the chosen day in the middle and the other six around it. */
export function placeOnRing(
  values: number[],
  formattedValues: string[],
  selected: number,
  area: Area,
): BubblePlacement[] {
  const container = area.height - 3 * MARGIN;
  return values.map((value, day) => {
    const isSelected = day === selected;
    const style = isSelected ? "primary" : "secondary";
    const options = { style, usage: "dayView", showValueInBubbleWhenZero: isSelected } as const;
    const data = createBubbleData(value, formattedValues[day], options, container);
    const size = data.bubbleSize;
    const middle = { x: (area.width - size) / 2, y: (area.height - size) / 2 };
    // The chosen day takes no slot, so later days move up by one. With day 2 chosen, days 0 and 1
    // take slots 0 and 1, and days 3 to 6 take slots 2 to 5.
    return { data, xy: isSelected ? middle : cornerAt(day < selected ? day : day - 1, size, area) };
  });
}
