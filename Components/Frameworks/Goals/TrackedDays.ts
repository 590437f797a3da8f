import { isTrackingActivity } from "../Activities/activityTypes";
import { type Dayjs, dayjs } from "../Periods/dayjs";
import type { ActivityRecord } from "../Records/ActivityRecord";
import type { WeightMeasurementRecord } from "../Records/GoalRecord";

const DATE = "YYYY-MM-DD";
const DAY_SECONDS = 86_400;

class Day {
  /** The totals that the devices have counted. */
  totals?: ActivityRecord;
  /** Newest first. */
  readonly activities: ActivityRecord[] = [];
  /** Oldest first. */
  readonly weighings: WeightMeasurementRecord[] = [];

  constructor(
    /** By the user's clock at the time, whatever time zone the phone is in now. */
    readonly date: string,
    private known?: Dayjs,
  ) {}

  /** Parsing dates is slow, and of thousands of days only a few are asked for their start. */
  get start(): Dayjs {
    this.known ??= dayjs(this.date);
    return this.known;
  }
}

export type TrackedDay = Pick<Day, keyof Day>;

/** Everything known of the user's days, by date. A new one is made for each list that the store delivers. */
export class TrackedDays {
  /** Oldest first. */
  readonly list: TrackedDay[];
  private readonly byDate = new Map<string, TrackedDay>();

  constructor(newestFirst: ActivityRecord[], weighings: WeightMeasurementRecord[]) {
    for (const activity of newestFirst) {
      const day = this.dayOf(activity.start_datetime_user);
      if (isTrackingActivity(activity)) day.totals ??= activity;
      else day.activities.push(activity);
    }
    const oldestFirst = [...weighings].sort((a, b) => (a.datetime_user < b.datetime_user ? -1 : 1));
    for (const weighing of oldestFirst) this.dayOf(weighing.datetime_user).weighings.push(weighing);
    this.list = [...this.byDate.values()].sort((a, b) => (a.date < b.date ? -1 : 1));
  }

  at(time: Dayjs): TrackedDay | undefined {
    return this.byDate.get(time.format(DATE));
  }

  /** The known days up to and including that of `time`. */
  until(time: Dayjs): TrackedDay[] {
    const last = time.format(DATE);
    return this.list.filter(({ date }) => date <= last);
  }

  /** The known days from the day of one time to that of the other. */
  between(start: Dayjs, end: Dayjs): TrackedDay[] {
    const [first, last] = [start.format(DATE), end.format(DATE)];
    return this.list.filter(({ date }) => date >= first && date <= last);
  }

  /** Every day of the span, known or not. */
  everyDay(start: Dayjs, end: Dayjs): TrackedDay[] {
    const days: TrackedDay[] = [];
    for (let day = start.startOf("day"); !day.isAfter(end); day = day.add(1, "day").startOf("day"))
      days.push(this.at(day) ?? new Day(day.format(DATE), day));
    return days;
  }

  private dayOf(userTime: string): TrackedDay {
    const date = userTime.slice(0, DATE.length);
    const known = this.byDate.get(date);
    if (known) return known;
    const day = new Day(date);
    this.byDate.set(date, day);
    return day;
  }
}

/** Moves a time into the day: in another time zone than the day's own it could lie outside. */
export function timeWithin({ start }: TrackedDay, time: Dayjs): Dayjs {
  const end = start.endOf("day");
  if (time.isBefore(start)) return start;
  return time.isAfter(end) ? end : time;
}

/** The time up to which the devices have counted. */
export function newestTimeOf(day: TrackedDay): Dayjs {
  if (!day.totals) return day.start;
  const { start_datetime, aggregates } = day.totals;
  const end = dayjs(start_datetime).add(aggregates?.elapsed_time_total ?? DAY_SECONDS, "second");
  const now = dayjs();
  return timeWithin(day, end.isAfter(now) ? now : end);
}
