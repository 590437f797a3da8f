import { sum } from "@framework";
import { type BubbleData, createBubbleData } from "../bubbleData";

/** Heights are measured upwards from the bottom of the lowest zone. */
export type ZoneSpan = { height: number; yStart: number };
export type WeekLayout = { bubbles: BubbleData[]; zones: ZoneSpan[] };
type Size = { width: number; height: number };

export const LABEL_SHARE = 0.21;
export const AXIS_PADDING = 16;
const LOWEST_GIVING_ZONE = 40;
const TODAY = 6;
const TINY = 1e-6;

/** By the highest zone that a day has reached. Only the next zone above it is shown. */
const ZONE_SHARES = [
  [0.37, 0.63, 0, 0],
  [0.22, 0.39, 0.39, 0],
  [0.18, 0.32, 0.5, 0],
  [0.11, 0.16, 0.28, 0.45],
];

/**
 * The middle of each bubble, above the name of its day. The names are evenly spread between the labels and
 * the right margin.
 */
function columnCentres(width: number, dayWidths: number[]) {
  const free = width * (1 - LABEL_SHARE) - AXIS_PADDING - sum(dayWidths);
  const gap = free / (dayWidths.length - 1);
  let start = width * LABEL_SHARE;
  return dayWidths.map((dayWidth) => {
    const centre = start + dayWidth / 2;
    start += dayWidth + gap;
    return centre;
  });
}

const foot = ({ y, bubbleSize }: BubbleData) => y - bubbleSize / 2;
const top = ({ y, bubbleSize }: BubbleData) => y + bubbleSize / 2;

/**
 * The lowest place for `bubble` next to one with fewer points: it must not be lower, and may overlap it only
 * as far as the numbers stay readable.
 */
function lowestBeside(bubble: BubbleData, other: BubbleData) {
  const distance = (bubble.bubbleSize + other.bubbleSize) / 2 - Math.min(bubble.safeMargin, other.safeMargin);
  const across = bubble.x - other.x;
  if (Math.hypot(across, bubble.y - other.y) < distance)
    return other.y + Math.sqrt(distance ** 2 - across ** 2);
  return foot(other) + bubble.bubbleSize / 2 + (bubble.value > other.value ? 1 : 0);
}

function stack(bubbles: BubbleData[], zones: ZoneSpan[]) {
  const ascending = [...bubbles].sort((a, b) => a.value - b.value);
  for (const [index, bubble] of ascending.entries()) {
    bubble.y = zones[bubble.band].yStart + bubble.bubbleSize / 2;
    for (const other of ascending.slice(0, index)) bubble.y = Math.max(bubble.y, lowestBeside(bubble, other));
  }
}

const pileUp = (zones: ZoneSpan[]) =>
  zones.reduce((yStart, zone) => {
    zone.yStart = yStart;
    return yStart + zone.height;
  }, 0);

type Span = { low: number; high: number };
const extentOf = ({ low, high }: Span) => high - low;

function spansOf(bubbles: BubbleData[], zones: ZoneSpan[]): Span[] {
  return zones.map((_, band) => {
    const own = bubbles.filter((bubble) => bubble.band === band);
    if (own.length === 0) return { low: 0, high: 0 };
    return { low: Math.min(...own.map(foot)), high: Math.max(...own.map(top)) };
  });
}

/** Zones whose bubbles need more room take it from zones that have some left, beginning with the highest. */
function makeRoom(zones: ZoneSpan[], extents: number[]) {
  for (const [band, zone] of zones.entries()) {
    let need = zone.height && extents[band] ? extents[band] - zone.height : 0;
    for (let other = zones.length - 1; other >= 0 && need > 0; other--) {
      const giver = zones[other];
      if (other === band || giver.height <= extents[other]) continue;
      const given = giver.height - Math.max(extents[other], LOWEST_GIVING_ZONE);
      giver.height -= given;
      zone.height += given;
      need -= given;
    }
  }
}

/** In each zone, the lowest bubble is at the bottom and the highest at the top. */
function spread(bubble: BubbleData, { low, high }: Span, { height, yStart }: ZoneSpan) {
  const radius = bubble.bubbleSize / 2;
  const way = high - low - 2 * radius;
  const share = way > TINY ? (bubble.y - low - radius) / way : 0;
  return yStart + radius + share * (height - 2 * radius);
}

/** Where the bubbles are in their zones. The last score is today's. */
export function layOutWeek(
  values: number[],
  formattedValues: string[],
  dayWidths: number[],
  { width, height }: Size,
): WeekLayout {
  const centres = columnCentres(width, dayWidths);
  const bubbles = values.map((value, day) => {
    const style = day === TODAY ? "primary" : "secondary";
    return { ...createBubbleData(value, formattedValues[day], { style, usage: "graph" }), x: centres[day] };
  });
  const highest = Math.max(0, ...bubbles.map(({ band }) => band));
  const zones = ZONE_SHARES[highest].map((share) => ({ height: share * height, yStart: 0 }));
  pileUp(zones);
  stack(bubbles, zones);
  const spans = spansOf(bubbles, zones);
  makeRoom(zones, spans.map(extentOf));
  const total = pileUp(zones);
  const [overdrive] = zones.slice(-1);
  if (overdrive.height) overdrive.height += height - total;
  return {
    zones,
    bubbles: bubbles.map((bubble) => ({
      ...bubble,
      y: spread(bubble, spans[bubble.band], zones[bubble.band]),
    })),
  };
}
