import type { Dayjs } from "@framework/Periods/dayjs";
import type { CalendarPeriod } from "@framework/Periods/periods";
import type { Epoch } from "../Insight";

const EPOCHS: Epoch[] = ["present", "past"];

/** Whether a time lies in the running day, week, month or year, in the one before it, or further back. */
export const epochOf = (time: Dayjs, now: Dayjs, period: CalendarPeriod): Epoch =>
  EPOCHS[Math.round(now.startOf(period).diff(time.startOf(period), period, true))] ?? "ancient";
