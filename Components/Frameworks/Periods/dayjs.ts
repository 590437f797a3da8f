/*
 * Loads the locales and plugins that the app needs and corrects day arithmetic around changes of
 * summer time. The changes apply to the shared prototype, so code should import `dayjs` from here
 * to be sure that they are in place.
 */
import dayjs from "dayjs";
import "dayjs/locale/cs";
import "dayjs/locale/da";
import "dayjs/locale/de";
import "dayjs/locale/es";
import "dayjs/locale/fi";
import "dayjs/locale/fr";
import "dayjs/locale/id";
import "dayjs/locale/it";
import "dayjs/locale/ja";
import "dayjs/locale/ko";
import "dayjs/locale/ms";
import "dayjs/locale/nb";
import "dayjs/locale/nl";
import "dayjs/locale/pl";
import "dayjs/locale/pt";
import "dayjs/locale/pt-br";
import "dayjs/locale/sk";
import "dayjs/locale/sv";
import "dayjs/locale/th";
import "dayjs/locale/zh";
import "dayjs/locale/zh-tw";
import customParseFormat from "dayjs/plugin/customParseFormat";
import isoWeek from "dayjs/plugin/isoWeek";
import localizedFormat from "dayjs/plugin/localizedFormat";
import updateLocale from "dayjs/plugin/updateLocale";
import utc from "dayjs/plugin/utc";
import weekOfYear from "dayjs/plugin/weekOfYear";
import weekYear from "dayjs/plugin/weekYear";

dayjs.extend(customParseFormat);
dayjs.extend(isoWeek);
dayjs.extend(localizedFormat);
dayjs.extend(updateLocale);
dayjs.extend(utc);
dayjs.extend(weekOfYear);
dayjs.extend(weekYear);

/**
 * Only these spellings get the corrections below; "days" or "d" do not.
 */
const isInDays = (unit: unknown) => unit === "day" || unit === "week" || unit === "month" || unit === "year";

// Where summer time begins or ends around midnight (Chile, Egypt, Greenland), a day can begin at one, lack its last
// hour, or have it twice.
dayjs.extend((_options, { prototype }) => {
  // The replacements need the original methods; calling themselves with the same unit would never
  // end.
  const { add, endOf } = prototype;
  prototype.add = function (this: dayjs.Dayjs, count: number, unit?: dayjs.ManipulateType) {
    const sum = add.call(this, count, unit);
    // Only a day that begins late is affected: 13 August 2017 starts at 01:00 in Santiago, and a
    // week later would be 01:00 too instead of midnight. `subtract` goes through `add`, so it is
    // covered as well.
    const isLateStart = isInDays(unit) && this.hour() > 0 && +this === +this.startOf("day");
    return isLateStart ? sum.startOf("day") : sum;
  };
  prototype.endOf = function (this: dayjs.Dayjs, unit: dayjs.OpUnitType) {
    const end = endOf.call(this, unit);
    if (!isInDays(unit)) return end;
    // Without a 23rd hour, 23:59 lands at 00:59 on the next day; an hour less is 22:59.
    if (end.hour() === 0) return end.subtract(1, "hour");
    // If the next millisecond is in hour 23 again, that hour comes twice and the day ends with the
    // second.
    return end.add(1, "ms").hour() === 23 ? end.add(1, "hour") : end;
  };
});

export type Dayjs = dayjs.Dayjs;
/** Anything that `dayjs` accepts as a time. */
export type Time = Dayjs | Date | string | number;
export { dayjs };
