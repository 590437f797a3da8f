import { Theme } from "@ui/Theme/Theme";

/** Room for the figure beside a graph, in one line also with large texts. */
export const figureWidth = () => Math.max(112, 80 * Theme.textScale());
