/*
 * Picks the colour for a bar or a drawn route; a "heartrate" cell without a colour of its own gets
 * the default.
 */
import type { SplitCell, SplitColorType } from "@framework";
import { Theme } from "@ui/Theme/Theme";

/** In "progress" columns, bars have the colour of the row's badge. */
export function getBarColor(colorType: SplitColorType | undefined, cell: SplitCell, badge: SplitCell) {
  const { getTableMetricColor } = Theme;
  if (colorType === "heartrate" && cell.color) return getTableMetricColor("heartrate", cell.color.percentage);
  if (colorType === "heat") return getTableMetricColor("heat", cell.percentage);
  // A badge without a colour type is placed on the "progress" scale.
  if (colorType === "progress") return getTableMetricColor(badge.color_type ?? "progress", badge.percentage);
  return Theme.colors.splitDefault;
}
