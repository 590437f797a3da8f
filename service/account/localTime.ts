export const DAY = 86_400_000;

type Zone = { format: Intl.DateTimeFormat; days: Map<number, number | null> };
const zones = new Map<string, Zone>();

function askOffset(format: Intl.DateTimeFormat, time: number): number {
  const [, sign, hours, minutes] = /([+-])(\d\d):(\d\d)/.exec(format.format(time)) ?? [];
  return sign ? Number(`${sign}1`) * (Number(hours) * 3600 + Number(minutes) * 60) : 0;
}

/** Computed once for each day, because it is slow. Only on days when the clocks change is it computed for each time. */
export function offsetSeconds(time: number, timeZone: string): number {
  let zone = zones.get(timeZone);
  if (!zone) {
    const format = new Intl.DateTimeFormat("en", { timeZone, timeZoneName: "longOffset" });
    zone = { format, days: new Map() };
    zones.set(timeZone, zone);
  }
  const day = Math.floor(time / DAY);
  let offset = zone.days.get(day);
  if (offset === undefined) {
    const atStart = askOffset(zone.format, day * DAY);
    offset = atStart === askOffset(zone.format, (day + 1) * DAY) ? atStart : null;
    zone.days.set(day, offset);
  }
  return offset ?? askOffset(zone.format, time);
}

/** Number of the local day. Day 0 is 1 January 1970. */
export const dayAt = (time: number, timeZone: string) =>
  Math.floor((time + offsetSeconds(time, timeZone) * 1000) / DAY);

/** The time at which local clocks show `secondsOfDay` on that day. If they skip it, the next time that they show. */
export function timeOn(day: number, secondsOfDay: number, timeZone: string): number {
  const asIfUtc = day * DAY + secondsOfDay * 1000;
  const seenFrom = (time: number) => asIfUtc - offsetSeconds(time, timeZone) * 1000;
  const time = seenFrom(seenFrom(asIfUtc));
  return Math.max(time, seenFrom(time));
}

const isoSeconds = (time: number) => new Date(time).toISOString().slice(0, 19);

export const utcText = (time: number) => `${isoSeconds(time)}+00:00`;

export function localText(time: number, timeZone: string): string {
  const offset = offsetSeconds(time, timeZone);
  const minutes = Math.abs(offset) / 60;
  const two = (value: number) => String(Math.floor(value)).padStart(2, "0");
  const sign = offset < 0 ? "-" : "+";
  return `${isoSeconds(time + offset * 1000)}${sign}${two(minutes / 60)}:${two(minutes % 60)}`;
}

export const monthOf = (day: number) => new Date(day * DAY).getUTCMonth() + 1;
export const dateOf = (day: number) => new Date(day * DAY).getUTCDate();
/** Monday is 0. */
export const weekdayOf = (day: number) => (day + 3) % 7;
