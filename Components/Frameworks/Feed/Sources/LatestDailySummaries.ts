import type { TrackingSeries } from "@framework/Goals/trackingSeries";
import { type Dayjs, dayjs } from "@framework/Periods/dayjs";
import type { DismissedCardEntry } from "../DismissedCardEntry";
import { newDailySummaryDocument } from "../Documents/dayDocuments";
import { findDismissal, observeDismissedCards } from "../dismissedCards";
import { LatestSource } from "./LatestSource";

const KIND = "daily-summary";

const firstTime = ({ values }: TrackingSeries) => values[0]?.time;

const newestOf = (series: TrackingSeries[]): Dayjs | undefined =>
  series.flatMap((one) => firstTime(one) ?? []).sort((a, b) => b.diff(a))[0];

/** Last night's sleep counts as yesterday's, and still belongs on the card of today. */
function newsOf(series: TrackingSeries[], newest: Dayjs) {
  const days = newest.isSame(dayjs(), "day") ? [newest, newest.subtract(1, "day")] : [newest];
  return series.filter((one) => days.some((day) => firstTime(one)?.isSame(day, "day")));
}

/** Identifies what was dismissed. It changes with the step count, not with the time, and then the card returns. */
export const dailySummaryValue = (series: TrackingSeries[]) => {
  const steps = series.find(({ type }) => type === "steps_sum")?.values[0]?.value ?? 0;
  return steps && steps + (newestOf(series)?.startOf("day").valueOf() ?? 0);
};

/** The newest tracked day, unless the user has dismissed it and nothing has changed since. */
export class LatestDailySummaries extends LatestSource {
  readonly type = "daily_summary";
  private summary: TrackingSeries[] | null = null;
  private dismissal: DismissedCardEntry | undefined;

  start() {
    void observeDismissedCards(this.app, (entries) => {
      this.dismissal = findDismissal(entries, KIND);
      this.update();
    });
    this.app
      .getGoals()
      .queryMostRecentDailySummary()
      .observe({
        changed: (summary) => {
          this.summary = summary;
          this.update();
        },
      });
  }

  private update() {
    const { summary } = this;
    if (summary) this.offer(this.attempt(() => this.documentsOf(summary)));
  }

  private documentsOf(summary: TrackingSeries[]) {
    const newest = newestOf(summary);
    const series = newest ? newsOf(summary, newest) : [];
    if (!series.some(({ type }) => type === "steps_sum")) return [];
    const value = dailySummaryValue(series);
    const isDismissed = value !== 0 && this.dismissal?.value === value;
    return isDismissed ? [] : [newDailySummaryDocument(series, { showActivityScore: true })];
  }
}
