/*
 * Turns activities and tracked days into the rows of one timeline, then cuts it into months.
 * newestFirst gives the activities a usable time and day, timelineRows merges them with the days,
 * and byMonth groups the result. The later steps walk their input once and compare neighbours, so
 * they depend on the descending order.
 */
import {
  type ActivityRecord,
  type DocumentOptions,
  type FeedDocument,
  newKinetraActivityDocument,
  startTimeOf,
  type TrackedValue,
} from "@framework";

type TimelineRow = { time: number; document: FeedDocument };

/** `day` is the start of the day on which the activity began, in the phone's time zone. */
export type StartedActivity = { record: ActivityRecord; time: number; day: number };

const ROW: DocumentOptions = { showArrow: false, theme: "light", highlighted: false };

const dayOf = (time: number) => new Date(time).setHours(0, 0, 0, 0);

/** Sorts by start. An activity without a valid start stays beside its neighbour. */
export function newestFirst(activities: ActivityRecord[]): StartedActivity[] {
  // Without an earlier valid start, the present time is used. The sort is stable, so an activity
  // with a borrowed time stays behind the one it took it from.
  let neighbour = Date.now();
  const started = activities.map((record) => {
    const time = startTimeOf(record);
    if (!Number.isNaN(time)) neighbour = time;
    return { record, time: neighbour, day: 0 };
  });
  started.sort((a, b) => b.time - a.time);
  let day = Number.POSITIVE_INFINITY;
  for (const activity of started) {
    // Times descend, so midnight is worked out again only when an activity falls before the last
    // one.
    if (activity.time < day) day = dayOf(activity.time);
    activity.day = day;
  }
  return started;
}

/**
 * Puts activities and tracked days in one list. Both come in, and go out, with the newest first; a day stands
 * above its activities.
 */
export function timelineRows(
  activities: StartedActivity[],
  days: TrackedValue[],
  newDayDocument: (index: number, options: DocumentOptions) => FeedDocument,
): TimelineRow[] {
  const rows: TimelineRow[] = [];
  let next = 0;
  let shownDay: number | undefined;

  const placeActivities = (isDue: (activity: StartedActivity) => boolean) => {
    for (; next < activities.length && isDue(activities[next]); next++) {
      const { record, time, day } = activities[next];
      const hierarchyUp = day === shownDay;
      const hierarchyDown = hierarchyUp && activities[next + 1]?.day === day;
      const options = { ...ROW, showTrace: true, hierarchyUp, hierarchyDown };
      rows.push({ time, document: newKinetraActivityDocument(record, options) });
    }
  };

  for (const [index, { time, value }] of days.entries()) {
    const day = dayOf(time.valueOf());
    // Activities of this very day are held back until its row is in. With days 6 and 5 May, the
    // pass for the 5th places those of the 6th, under the row already there.
    placeActivities((activity) => activity.day !== day && activity.time >= time.valueOf());
    // A day without a value gets no row and leaves shownDay as it was, so its activities are drawn
    // unconnected.
    if (!value) continue;
    shownDay = day;
    const options = { ...ROW, hierarchyUp: false, hierarchyDown: activities[next]?.day === day };
    rows.push({ time: time.valueOf(), document: newDayDocument(index, options) });
  }
  placeActivities(() => true);
  return rows;
}

type TimelineSection = { name: string; start?: Date };
export type SectionRows = { key: string; data: FeedDocument[] };
export type Timeline = { sections: TimelineSection[]; rowsForSections: SectionRows[] };

export const NO_ROWS: Timeline = { sections: [], rowsForSections: [] };

/** One section for each month. */
export function byMonth(rows: TimelineRow[], titleOf: (start: Date) => string): Timeline {
  const sections: TimelineSection[] = [];
  const rowsForSections: SectionRows[] = [];
  let start = Number.POSITIVE_INFINITY;
  for (const { time, document } of rows) {
    // A row before the current month's first midnight opens a new section: after 1 May 00:00, a
    // row of 30 April 23:00 starts one from 1 April. The first row is below infinity and so opens
    // one too.
    if (time < start) {
      start = dayOf(new Date(time).setDate(1));
      const month = new Date(start);
      const name = titleOf(month);
      sections.push({ name, start: month });
      rowsForSections.push({ key: name, data: [] });
    }
    rowsForSections.at(-1)!.data.push(document);
  }
  return { sections, rowsForSections };
}
