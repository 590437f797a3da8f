/*
 * Checks the wording of relative times and the moments at which a session asks for new ones. A
 * session hands out texts, remembers when the first of them goes out of date, and calls its
 * observer then or when the time zone changes. Closing it stops the calls. The clock is fixed at
 * Thursday noon and moved by hand.
 */
import { phone } from "@phone/controls";
import { newTestApp } from "@tests/newTestApp";
import { beforeEach, expect, test, vi } from "vitest";
import { dayjs } from "../Periods/dayjs";
import { setFirstDayOfWeek } from "../Periods/weekDays";
import type { RelativeTimeOptions } from "./relativeTexts";

// Runs before the imports, so that the expected clock times do not depend on the machine's own
// zone.
vi.hoisted(() => {
  process.env.TZ = "UTC";
});

const NOW = "2017-04-06T12:30:00"; // a Thursday
const DAY_ONLY = { showTimeNextToDate: false };
const NIGHT = { night: true, ...DAY_ONLY };

beforeEach(() => {
  // The start of the week must be fixed, since the tests expect "Last week" for 28 March, which
  // lies in the week from Monday 27 March.
  setFirstDayOfWeek("monday");
  // Timers are faked together with the date, so advancing them moves the clock and fires what
  // falls due.
  vi.useFakeTimers({ now: new Date(NOW) });
});

const relativeTime = newTestApp().getRelativeTime();

// Many rows sit at a limit: 11:31 is 59 minutes back and 11:30 is a full hour; 07:00 still counts
// in hours while 06:10, over six hours back, shows the time of day. For nights, 00:40 today
// belongs to last night and 22:00 is tonight.
test.each<[time: string, options: RelativeTimeOptions, text: string]>([
  ["04-06T12:29:30", {}, "Just now"],
  ["04-06T12:30:20", {}, "Just now"],
  ["04-06T18:00", { dontShowFutureTimes: true }, "Just now"],
  ["04-06T18:00", {}, "Today at 18:00"],
  ["04-06T11:31", {}, "59 min ago"],
  ["04-06T11:30", {}, "1 hour ago"],
  ["04-06T07:00", {}, "5 hours ago"],
  ["04-06T06:10", {}, "Today at 06:10"],
  ["04-06T12:00", DAY_ONLY, "Today"],
  ["04-05T23:10", {}, "Yesterday at 23:10"],
  ["04-05T23:10", DAY_ONLY, "Yesterday"],
  ["04-03T07:00", {}, "Monday"],
  ["04-03T07:00", { showTimeNextToDate: true }, "Monday, 07:00"],
  ["03-31T07:00", {}, "Friday"],
  ["03-28T07:00", {}, "Last week"],
  ["03-28T07:00", { showLastWeek: false }, "28/03/2017"],
  ["03-01T07:00", {}, "01/03/2017"],
  ["04-05T23:10", NIGHT, "Last night"],
  ["04-06T00:40", NIGHT, "Last night"],
  ["04-06T00:00", NIGHT, "Last night"],
  ["04-04T23:10", NIGHT, "Tuesday night"],
  ["04-06T22:00", NIGHT, "Tonight"],
  ["04-05T07:00", { granularity: "day" }, "Yesterday"],
  ["04-05T07:00", { granularity: "day", possessive: true }, "Wednesday's"],
])("at noon on 6 April, %s with %j reads %s", (time, options, text) => {
  expect(relativeTime.session().getRelativeTimeSubscribeIfSooner(`2017-${time}`, options)).toBe(text);
});

test("a session calls at the moment when the first of its texts changes, and not after it is closed", () => {
  const session = relativeTime.session();
  const calls: string[] = [];
  // Asks for two texts, as a screen with two entries would, but records only the first. That one
  // changes each minute and so decides when the next call is due.
  const build = () => {
    const texts = ["2017-04-06T12:28:45", "2017-04-05T10:00"].map((time) =>
      session.getRelativeTimeSubscribeIfSooner(time),
    );
    calls.push(`${dayjs().format("HH:mm:ss")} ${texts[0]}`);
  };
  build();
  session.observe(build);
  // The time 12:28:45 is 75 seconds back at the start and becomes two minutes old at 12:30:45. The
  // clock stops at 12:31:20, before the next change at 12:31:45.
  vi.advanceTimersByTime(80_000);
  expect(calls).toEqual(["12:30:00 1 min ago", "12:30:45 2 min ago"]);

  session.close();
  vi.advanceTimersByTime(600_000);
  expect(calls).toHaveLength(2);
  session.observe(build);
  // The text went out of date while the session was closed, so observing again makes a call due at
  // once. Advancing by 0 runs it: 12:41:20 is 12 full minutes after 12:28:45.
  vi.advanceTimersByTime(0);
  expect(calls.at(-1)).toBe("12:41:20 12 min ago");
  vi.advanceTimersByTime(24 * 3_600_000);
  expect(relativeTime.getRelativeTimePackage("2017-04-06T12:28:45").relativeTimeString).toBe(
    "Yesterday at 12:28",
  );
});

test("a session calls when the phone has come to another time zone", () => {
  const session = relativeTime.session();
  const renew = vi.fn();
  // Changes the zone and then takes the app to the background and back, because the session is
  // expected to notice the new zone on that return.
  const travelTo = (timeZone: string) => {
    vi.stubEnv("TZ", timeZone);
    for (const appState of ["background", "active"] as const) phone.set({ appState });
  };
  session.observe(renew);
  travelTo("Asia/Tokyo");
  expect(renew).toHaveBeenCalledOnce();
  session.close();
  travelTo("America/New_York");
  // Still one call in all: the second journey came after close and must not reach the observer.
  expect(renew).toHaveBeenCalledOnce();
  vi.unstubAllEnvs();
});
