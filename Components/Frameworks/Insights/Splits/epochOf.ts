import type { Dayjs } from "@framework/Periods/dayjs";
import type { CalendarPeriod } from "@framework/Periods/periods";
import type { Epoch } from "../Insight";

const EPOCHS: Epoch[] = ["present", "past"];

/**
 * "present" is the current day, week, month or year, "past" the one before. After a flight to the west the
 * newest day can lie ahead of the phone's.
 */
export function epochOf(time: Dayjs, now: Dayjs, period: CalendarPeriod): Epoch {
  const periodsAgo = Math.round(now.startOf(period).diff(time.startOf(period), period, true));
  return EPOCHS[Math.max(0, periodsAgo)] ?? "ancient";
}
