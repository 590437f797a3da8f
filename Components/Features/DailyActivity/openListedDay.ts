import { type AppImpl, type DailyActivity, newDailySummaryDocument, takeFirst } from "@framework";
import { getUi } from "@ui/getUi";
import { getKeyValue } from "./getKeyValue";

/** Opens the page of a day. Returns false if the day has no value. */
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
