import type { GraphFrame } from "./GraphFrame";
import type { GraphTheme } from "./GraphProps";

/** What all shapes of a drawing need. */
export type Scene = {
  frame: GraphFrame;
  theme: GraphTheme;
  /** Makes the ids of gradients unique on the page. */
  id: string;
  /** Room that the texts of the scales take at the sides. */
  sides: { left: number; right: number };
  /** Gives the test id of a part. */
  getName(part: string): string;
};
