import type { MapSplit } from "@framework";
import { Theme } from "@ui/Theme/Theme";

export type SplitLook = {
  color?: string;
  isBest: boolean;
  /** True if another split is selected. */
  isFaded: boolean;
};

/** A personal best replaces the colour of "progress", which only says how far along the route the split is. */
function getColor({ colors }: MapSplit, index?: number) {
  const chosen = index === undefined ? undefined : colors[index];
  return chosen?.color_type === "progress" && colors[0].color_type === "personal_best" ? colors[0] : chosen;
}

const PLAIN: SplitLook = { isBest: false, isFaded: false };

/** One for each split, or a single one for the whole route. */
export function getSplitLooks(
  splits: MapSplit[],
  colorIndex?: number,
  selected?: number | null,
): SplitLook[] {
  if (!splits.length) return [PLAIN];
  const isSelected = selected != null && selected in splits;
  return splits.map((split, index) => {
    const color = getColor(split, colorIndex);
    return {
      color: color && Theme.getTableMetricColor(color.color_type, color.percentage),
      isBest: color?.color_type === "personal_best",
      isFaded: isSelected && index !== selected,
    };
  });
}

export const FADED_OPACITY = 0.2;

/** Returns the colour with 20 % opacity. */
export const fade = (color: string) =>
  color.startsWith("#")
    ? `${color}33`
    : color.replace(/[\d.]+(?=\)$)/, (alpha) => String(Number(alpha) * FADED_OPACITY));
