import { drawing } from "@ui/Pictures/drawing";
import { at, watch } from "@ui/Pictures/pieces";
import { things } from "@ui/Pictures/things";

const hill = (shape: string, color: string) => `<path d="${shape}" fill="${color}" stroke="none"/>`;

export const graphic_trail = drawing(
  `${hill("M-400-80h800V80h-800z", "#d9eef8")}
  ${hill("M-400 20c90-50 190-60 290-20s180 30 270-10 170-30 240-10v100h-800z", "#8fd0a8")}
  ${hill("M-400 50c150-40 280-20 400 0s260 10 400-20v50h-800z", "#08b26b")}
  ${at(-110, -44, things.way.replaceAll("currentColor", "#ff8a19"))}
  ${at(72, 4, watch("#5d5d5d"), 0.8)}`,
  { width: 375, height: 160 },
);
