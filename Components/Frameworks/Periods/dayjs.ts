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

// Where the clock goes back at midnight (Chile, Lebanon), a day has its last hour twice and must end with the second
// one.
dayjs.extend((_options, { prototype }) => {
  const { endOf } = prototype;
  prototype.endOf = function (this: dayjs.Dayjs, unit: dayjs.OpUnitType) {
    const end = endOf.call(this, unit);
    if (!unit) return end; // `isBefore` and others call this without a unit
    const next = end.add(1, "ms");
    const isLastHourAhead = end.hour() === 23 && next.hour() === 23 && next.minute() < end.minute();
    return isLastHourAhead ? end.add(1, "hour") : end;
  };
});

export type Dayjs = dayjs.Dayjs;
/** Anything that `dayjs` accepts as a time. */
export type Time = Dayjs | Date | string | number;
export { dayjs };
