/*
 * Gives a cell's formatted text, or undefined without that property.
 */
import type { SplitCell } from "@framework";

export const getText = ({ data }: SplitCell) => ("formatted" in data ? data.formatted : undefined);
