import { type AppImpl, type DailyActivity, newDailySummaryDocument, takeFirst } from "@framework";
import { getUi } from "@ui/getUi";
import { getKeyValue } from "./getKeyValue";

/** Everything that is known of the day; false for one without the value that its line shows. */
export function openListedDay(app: AppImpl, day: DailyActivity) {
  const { time, value } = getKeyValue(day);
  if (!value) return false;
  takeFirst(app.getGoals().queryDailySummary(time), (series) => {
    if (!series.length) return;
    const doc = newDailySummaryDocument(series, { showActivityScore: true });
    getUi(app).startScreen("DailySummaryDetailView", { doc });
  });
  return true;
}
