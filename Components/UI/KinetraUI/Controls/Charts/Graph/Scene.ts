import type { GraphFrame } from "./GraphFrame";
import type { GraphTheme } from "./GraphProps";

/** What the shapes of one drawing share. */
export type Scene = {
  frame: GraphFrame;
  theme: GraphTheme;
  /** Tells the gradients of this graph from those of others on the page. */
  id: string;
  /** The test identifier of a part. */
  getName(part: string): string;
};
