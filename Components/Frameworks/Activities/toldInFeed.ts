import { dayjs } from "../Periods/dayjs";
import type { Clauses } from "../Store/Collections/patterns";
import { ActivityTypeConsts } from "./activityTypes";

const { tracking, hiking, trailRunning, skiing, snowboarding } = ActivityTypeConsts;

/** The feed tells of all their activities together, or looks for the last day with a value. */
const COUNTED_FROM_THE_FIRST = [tracking, hiking, trailRunning, skiing, snowboarding];

/** The feed compares no further back, and shows no more activities of one type. */
const MONTHS = 13;
const NEWEST = 20;

/** A long history is mostly made of activities that the home feed does not tell of. */
export const toldInFeed = (): Clauses => ({
  condition: ` where t."activity_type_id_hx" in (select value from json_each(?))
    or t."start_datetime_user" > ?
    or t.rowid in (select id from (
      select rowid as id, row_number() over (
        partition by "activity_type_id_hx" order by "start_datetime_user" desc) as place
      from activities) where place <= ?)`,
  order: "",
  params: [
    JSON.stringify(COUNTED_FROM_THE_FIRST.map(({ activityId }) => activityId)),
    dayjs().subtract(MONTHS, "month").format("YYYY-MM-DD"),
    NEWEST,
  ],
});
