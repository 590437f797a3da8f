/*
 * Names periods for headings and summary rows, in the user's language. `getPeriodForInsight` finds
 * a date and a period, from the comparison or else from the primary info's split, and `getPeriod`
 * turns them into a label. Summary rows go their own way: a table covers the common recent
 * periods, and single months and years beyond it are named by date. An empty string or undefined
 * means that there is no fitting label.
 */
import {
  type AppImpl,
  capitalised,
  type Dayjs,
  dayjs,
  type Insight,
  type InsightSummaryRow,
  monthName,
  monthTitle,
  type Period,
  type StringTable,
  substituteValues,
  windowOfSplit,
} from "@framework";
import { primaryInfoOf } from "../Rules/insightPeriods";

/** Elsewhere, the number follows the word. */
const WEEKS: Partial<Record<string, string>> = {
  id: "Minggu ke-{0}",
  ja: "第{0}週",
  ko: "{0}주차",
  ms: "Minggu ke-{0}",
  th: "สัปดาห์ที่ {0}",
  zh: "第{0}周",
  "zh-tw": "第{0}週",
};

/**
 * Languages in the table bring a whole pattern, so week 12 is "12주차" in Korean. For others the
 * platform supplies the word for "week", and the number follows it.
 */
function nameWeek(week: number) {
  const language = dayjs.locale();
  const word = new Intl.DisplayNames(language, { type: "dateTimeField" }).of("weekOfYear");
  return capitalised(substituteValues(WEEKS[language] ?? `${word} {0}`, week));
}

function weekLabel(app: AppImpl, date: Dayjs) {
  const { relative_date_this_week, relative_date_last_week } = app.strings();
  const now = dayjs();
  if (date.isSame(now, "week")) return relative_date_this_week;
  if (date.isSame(now.subtract(1, "week"), "week")) return relative_date_last_week;
  const week = nameWeek(date.week());
  // Uses `weekYear`, not the calendar year, because days around New Year can belong to a week that
  // is counted in the neighbouring year. The year is added only if it differs from the present
  // one.
  return date.weekYear() === now.weekYear() ? week : `${week}, ${date.weekYear()}`;
}

/** The name of the period with that date, or of the period before. */
export function getPeriod(app: AppImpl, date: Dayjs, period: Period, previous: boolean): string {
  // Subtracts one unit of the period itself, so the label before a week is a week and the label
  // before a year is a year. Periods other than week, month and year give an empty string.
  const back = previous ? 1 : 0;
  if (period === "month") return monthTitle(date.subtract(back, "month").toDate());
  if (period === "week") return weekLabel(app, date.subtract(back, "week"));
  return period === "year" ? date.subtract(back, "year").format("YYYY") : "";
}

export function getPeriodForInsight(app: AppImpl, insight: Insight, previous: boolean): string {
  if (previous && insight.isSplitPeriodInsight) return "";
  const current = insight.valueComparisons?.default?.currentPeriod;
  // A comparison settles the matter: if its start is at Unix time 0, the label is empty and the
  // split below is not tried.
  if (current)
    return current.startTime.unix() ? getPeriod(app, current.startTime, current.period, previous) : "";
  const options = primaryInfoOf(insight)?.currentSplit.options;
  return options?.period
    ? getPeriod(app, windowOfSplit(options, dayjs()).start, options.period, previous)
    : "";
}

type SummaryEntry = Pick<InsightSummaryRow, "period" | "periodCount" | "startDate"> & {
  /**
   * If this is left out, the key ends in "undefined" and matches no label, so only single months
   * and years get a name, from their start date.
   */
  periodOffset?: number;
};

/** The keys are period, count and offset. */
const LABELS: Record<string, keyof StringTable> = {
  "day 1 0": "relative_date_today_no_time",
  "day 1 1": "relative_date_yesterday_no_time",
  "week 1 0": "relative_date_this_week",
  "week 1 1": "relative_date_last_week",
  "week 1 2": "relative_date_previous_week",
  "month 1 0": "relative_date_this_month",
  "month 1 1": "relative_date_last_month",
  "year 1 0": "relative_date_this_year",
  "year 1 1": "relative_date_last_year",
  "day 7 7": "relative_date_last_7_days",
  "day 7 14": "relative_date_previous_7_days",
  "day 30 30": "relative_date_last_30_days",
  "day 30 60": "relative_date_previous_30_days",
};

/**
 * One week with offset 1 is found in the table. One month with offset 2 is not, and is named after
 * the month of `startDate`; one week with offset 3 has no label at all.
 */
export function getInsightSummaryLabel(app: AppImpl, entry: SummaryEntry): string | undefined {
  const { period, periodCount, periodOffset, startDate } = entry;
  const key = LABELS[`${period} ${periodCount} ${periodOffset}`];
  if (key) return app.strings()[key];
  // Spans of several periods cannot be named after a single start date.
  if (periodCount !== 1) return;
  if (period === "month") return capitalised(monthName(app.strings(), dayjs(startDate).month()));
  return period === "year" ? dayjs(startDate).format("YYYY") : undefined;
}
