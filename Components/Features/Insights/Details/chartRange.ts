import { type Dayjs, dayjs, type Insight } from "@framework";
import type { ChartSection, Plot } from "../ChartData/sections";
import { type ChartPeriod, getChartPeriod, type PeriodStarts } from "../Rules/insightPeriods";

const DAY = 86_400;
const DAYS: Record<ChartPeriod, number> = { day: 1, week: 7, month: 30, year: 365 };
/** How much earlier the chart begins, as a share of the period, so that the first point is not cut off. */
const LEAD_IN: Record<ChartPeriod, number> = { day: 0, week: 0, month: 0.02, year: 0.04 };

export const withPoints = ({ dataPoints }: ChartSection) => dataPoints.some((plot) => plot.length > 0);

function ends(
  data: ChartSection[],
  { currentPeriodStart, previousPeriodStart }: PeriodStarts,
): [Dayjs, Dayjs] {
  const [first, last] = [data.find(withPoints), data.findLast(withPoints)];
  const now = dayjs();
  if (!first || !last) return [previousPeriodStart ?? currentPeriodStart ?? now, currentPeriodStart ?? now];
  const xs = (section: ChartSection, at: (plot: Plot) => { x: number } | undefined) =>
    section.dataPoints.flatMap((plot) => at(plot)?.x ?? []);
  return [
    dayjs.unix(Math.min(...xs(first, (plot) => plot[0]))),
    dayjs.unix(Math.max(...xs(last, (plot) => plot.at(-1)))),
  ];
}

/** From the first period with a value to the last one, but not beyond today. The chart opens at the end. */
export function chartRange(
  insight: Insight,
  data: ChartSection[],
  starts: PeriodStarts,
  daysPerPage: number,
) {
  const unit = getChartPeriod(insight);
  const [start, end] = ends(data, starts);
  const dataEndX = Math.min(end.endOf(unit).unix(), dayjs().endOf("day").unix());
  const leadIn = LEAD_IN[unit] * DAYS[unit] * DAY;
  return {
    dataStartX: start.startOf(unit).unix(),
    dataEndX,
    viewportStartX: Math.max(
      dayjs.unix(dataEndX).startOf(unit).unix() - leadIn,
      end.unix() + leadIn / 2 - daysPerPage * DAY,
    ),
  };
}
