/*
 * Shows the table control with splits of sample activities and with golf distances written out by
 * hand. `SplitTable` finds an activity, lets a test app compute its tables and shows one of them;
 * `teeDistances` goes to the control directly.
 */
import type { ActivityRecord } from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraTable, type TableContent } from "@ui/Controls/Tables/KinetraTable";
import { useState } from "react";
import { View } from "react-native";
import type { Example } from "../Example";
import { findActivity } from "../sampleActivities";

type Kind = (activity: ActivityRecord) => boolean;

function SplitTable({ kind, index = 0 }: { kind: Kind; index?: number }) {
  // Rows count from 0, so the check must be for undefined: row 0 is a valid press and reads "row
  // 1".
  const [pressed, setPressed] = useState<number>();
  // The function form computes the table on mount and not again at each press, which would build
  // another app. Later changes of `kind` or `index` therefore have no effect.
  const [table] = useState(() => {
    const { activity, details } = findActivity(kind);
    return newTestApp().getMetrics().availableTableMetrics(activity, details)[index];
  });
  return (
    <View>
      <KinetraTable tableMetric={table} defaultSelectedColumn={1} onRowPressed={setPressed} />
      <KinetraLabel>{pressed === undefined ? "no row" : `row ${pressed + 1}`}</KinetraLabel>
    </View>
  );
}

const cell = (formatted: string, percentage = 0) => ({
  data: { type: "value" as const, raw: 0, formatted },
  percentage,
});

/**
 * Cells follow the order of the headers. Percentages are relative to the longest distance, 218:
 * 140 gives 64 and 205 gives 94. The average of the three is 188, or 86.
 */
const teeDistances: TableContent = {
  type: "avg-tee-distances",
  headers: [
    { label: "Par", color_type: "none" },
    { label: "Distance", color_type: "progress" },
    { label: "m", color_type: "none" },
  ],
  rows: [
    { data: [cell("3"), cell("140", 64), cell("140")] },
    { data: [cell("4"), cell("205", 94), cell("205")] },
    { data: [cell("5"), cell("218", 100), cell("218")] },
  ],
  averages: [cell("avg"), cell("188", 86), cell("188")],
};

export const examples: Example[] = [
  {
    name: "KinetraTable of intervals",
    element: <SplitTable kind={({ full_type }) => full_type === "RUN"} />,
  },
  { name: "KinetraTable of ski runs", element: <SplitTable kind={({ full_type }) => full_type === "SKI"} /> },
  { name: "KinetraTable of golf", element: <KinetraTable tableMetric={teeDistances} /> },
];
