import type { AppImpl, InsightSummaryRow, Picture } from "@framework";
import { getInsightSummaryLabel } from "../Texts/periodLabels";

export type SummaryCell = {
  /** Stays the same when the figures are updated. */
  id: string;
  icon: Picture;
  iconWhenSelected: Picture;
  value: string;
  unit: string;
  label?: string;
};

export type SummaryGroups = {
  dailyWeeklySummaryMetrics: SummaryCell[];
  monthlySummaryMetrics: SummaryCell[];
  yearlySummaryMetrics: SummaryCell[];
};

export const idOf = ({ metricType, period, periodOffset }: InsightSummaryRow) =>
  `${metricType} ${period} ${periodOffset}`;

/** Two groups: days and weeks, and months and years. */
export function summaryGroups(app: AppImpl, rows: InsightSummaryRow[]): SummaryGroups {
  const cellsOf = (...periods: string[]) =>
    rows
      .filter(({ period }) => periods.includes(period))
      .flatMap((row): SummaryCell[] => {
        const metric = app.getMetrics().getMetricForType(row.metricType);
        if (!metric) return [];
        const label = getInsightSummaryLabel(app, row);
        const icons = {
          icon: metric.getIcon({ theme: "light" }),
          iconWhenSelected: metric.getIcon({ theme: "dark" }),
        };
        return [{ id: idOf(row), ...icons, ...metric.formatValue(row.value), label }];
      });
  return {
    dailyWeeklySummaryMetrics: cellsOf("day", "week"),
    monthlySummaryMetrics: cellsOf("month"),
    yearlySummaryMetrics: cellsOf("year"),
  };
}
