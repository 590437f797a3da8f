/*
 * Reads one record under two time zones in turn: as the object stays the same, a time remembered
 * from Helsinki would not give hour 0 in New York.
 */
import { phone } from "@phone/controls";
import { expect, test } from "vitest";
import type { ActivityRecord } from "../Records/ActivityRecord";
import { startTimeOf } from "./startTimeOf";

test("an activity keeps its hour when the phone comes to another zone", () => {
  const activity = { start_datetime_user: "2026-12-24T00:30:00" } as ActivityRecord;
  for (const zone of ["Europe/Helsinki", "America/New_York"]) {
    process.env.TZ = zone;
    phone.set({ appState: "background" });
    phone.set({ appState: "active" });
    expect(new Date(startTimeOf(activity)).getHours()).toBe(0);
  }
});
