import type { SplitCell, SplitColorType } from "@framework";
import { Theme } from "@ui/Theme/Theme";

/** In a column that tells of progress, a row's bars take the colour of its badge. */
export function getBarColor(colorType: SplitColorType | undefined, cell: SplitCell, badge: SplitCell) {
  const { getTableMetricColor } = Theme;
  if (colorType === "heartrate" && cell.color) return getTableMetricColor("heartrate", cell.color.percentage);
  if (colorType === "heat") return getTableMetricColor("heat", cell.percentage);
  if (colorType === "progress") return getTableMetricColor(badge.color_type ?? "progress", badge.percentage);
  return Theme.colors.splitDefault;
}
