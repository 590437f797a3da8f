/*
 * Composes the wide picture for the trails page from SVG pieces; later pieces cover earlier ones,
 * so their order is the depth.
 */
import { drawing } from "@ui/Pictures/drawing";
import { at, watch } from "@ui/Pictures/pieces";
import { things } from "@ui/Pictures/things";

/**
 * The first shape spans -450 to 450 and -80 to 80, the full 900 by 160.
 */
const hill = (shape: string, color: string) => `<path d="${shape}" fill="${color}" stroke="none"/>`;

/** A phone held upright shows only the middle. */
export const graphic_trail = drawing(
  `${hill("M-450-80h900V80h-900z", "#d9eef8")}
  ${hill("M-450 20c90-50 240-60 340-20s180 30 270-10 220-30 290-10v100h-900z", "#8fd0a8")}
  ${hill("M-450 50c150-40 330-20 450 0s310 10 450-20v50h-900z", "#08b26b")}
  ${at(-110, -44, things.way.replaceAll("currentColor", "#ff8a19"))}
  ${at(72, 4, watch("#5d5d5d"), 0.8)}`,
  { width: 900, height: 160 },
);
