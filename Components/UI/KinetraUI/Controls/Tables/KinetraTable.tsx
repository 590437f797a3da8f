import type { SplitCell, SplitHeader, TableMetric } from "@framework";
import { View } from "react-native";

/** A table of splits, or one of a round of golf. */
export type TableContent = {
  type: TableMetric["type"] | "avg-tee-distances" | "putts-per-round";
  hideHeader?: boolean;
  headers?: Pick<SplitHeader, "label" | "color_type">[];
  rows: { endTime?: number; data: SplitCell[] }[];
  averages?: SplitCell[];
};

export type KinetraTableProps = {
  tableMetric: TableContent;
  defaultSelectedColumn?: number;
  onColumnSelected?(column: number): void;
  onRowPressed?(row: number): void;
};

export const KinetraTable = (_: KinetraTableProps) => <View />;
