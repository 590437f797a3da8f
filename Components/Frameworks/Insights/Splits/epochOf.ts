import type { Dayjs } from "@framework/Periods/dayjs";
import type { CalendarPeriod } from "@framework/Periods/periods";
import type { Epoch } from "../Insight";

const EPOCHS: Epoch[] = ["present", "past"];

/**
 * Whether a time lies in the running day, week, month or year, in the one before it, or further back. After a flight
 * to the west the newest day lies ahead of the phone's.
 */
export function epochOf(time: Dayjs, now: Dayjs, period: CalendarPeriod): Epoch {
  const periodsAgo = Math.round(now.startOf(period).diff(time.startOf(period), period, true));
  return EPOCHS[Math.max(0, periodsAgo)] ?? "ancient";
}
