/*
 * Gives each cell of a row its colour type and a position on that colour's scale. Heart rates are
 * placed by the zone boundaries, distances by the middle between the previous row's bar and their
 * own, and the rest by their bar length. The bars must therefore be final before this runs.
 */
import { zoneScaleOrDefault } from "@framework/Metrics/Graphs/heartRateZones";
import type { SplitCell, SplitColor, SplitHeader, TableMetric } from "../TableMetric";

/** How far up the scale of zone boundaries a heart rate lies, from 0 to 100. */
function zonePercentage(heartRate: number, scale: number[]) {
  if (heartRate <= scale[0]) return 0;
  if (heartRate >= scale[scale.length - 1]) return 100;
  // Needs an ascending scale. The two returns above guarantee a boundary below and one above. With
  // boundaries 100, 120, 140, 160 and 180, a rate of 130 is halfway through zone 1 and gives 1.5 *
  // 100 / 5 = 30.
  const zone = scale.findLastIndex((boundary) => boundary <= heartRate);
  const part = (heartRate - scale[zone]) / (scale[zone + 1] - scale[zone]);
  return ((zone + part) * 100) / scale.length;
}

function colorTypeOf(cell: SplitCell, header: SplitHeader | undefined) {
  // A cell's own type, such as that of a best mark, wins over the column's.
  if (cell.color_type) return cell.color_type;
  return header?.type === "distance" ? "progress" : (header?.color_type ?? "none");
}

export function getSplitColors(
  { headers, rows }: TableMetric,
  rowIndex: number,
  zoneScale: number[] | null,
): SplitColor[] {
  return rows[rowIndex].data.map((cell, column) => {
    const header = headers[column];
    const color_type = colorTypeOf(cell, header);
    if (color_type === "heartrate" && cell.data.type === "value")
      return { color_type, percentage: zonePercentage(cell.data.raw, zoneScaleOrDefault(zoneScale)) };
    if (header?.type !== "distance") return { color_type, percentage: cell.percentage };
    // The first row has no predecessor and starts from 0. Bars of 40 and then 60 place the second
    // row at 50.
    const before = rows[rowIndex - 1]?.data[column].percentage ?? 0;
    return { color_type, percentage: (before + cell.percentage) / 2 };
  });
}
