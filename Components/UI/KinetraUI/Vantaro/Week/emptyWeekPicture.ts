import { arms, bear } from "@ui/Pictures/bear";
import { drawing } from "@ui/Pictures/drawing";
import { at, star } from "@ui/Pictures/pieces";

/** Has no ground of its own, because it stands on the line below it. */
export const graphic_vantaro_empty = drawing(
  at(0, 12, bear(arms.waving)) + at(62, -34, star(14)) + at(84, -8, star(9)),
  { width: 200, height: 160, scale: 0.75 },
);
