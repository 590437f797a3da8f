/*
 * Checks that a restart on a later day brings back the same days from the journal. One server
 * after another runs on the same journal file while the date is moved by hand, and the answer from
 * before the last restart is compared with the one after it.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterEach, expect, test, vi } from "vitest";
import type { Activity } from "../account";
import { type RunningService, startService } from "../index";
import { API, newTestClient, PASSWORD } from "../newTestClient";

const folder = mkdtempSync(join(tmpdir(), "restarts-"));
const journal = join(folder, "kept.jsonl");
let service: RunningService | undefined;
/**
 * The address is asked for at each use, because every restart replaces the service.
 */
const { send, tokenOf } = newTestClient(() => service!.url);

/** The server runs anew from then on. */
async function restartAt(time: string) {
  // The former server ends before the next one reads the journal.
  await service?.close();
  vi.setSystemTime(time);
  service = await startService({
    port: 0,
    journal,
    settings: { activities: 1, password: PASSWORD, faults: [] },
  });
}

afterEach(async () => {
  vi.useRealTimers();
  await service?.close();
  rmSync(folder, { recursive: true });
});

test("who began here keeps every day, also after a restart on a later one, and gets none that nobody measured", async () => {
  // Only the date is faked; timers stay real, so requests and the server go on working.
  vi.useFakeTimers({ toFake: ["Date"] });
  await restartAt("2026-12-28T17:00:00Z");
  const token = await tokenOf("new@example.com");
  const post = async (path: string, body: object) => (await send(API + path, { token, body })).json();
  const countSteps = (steps: number) => post("/upload", { date: new Date().toISOString(), steps });
  const syncWatch = () =>
    send(`${API}/device`, { token, body: { device_id: "W1", type_id: "0", hardware_revision: "2019" } });
  // Gives the aggregates by day, so that two answers can be compared as a whole.
  const days = async () => {
    const { workouts, guidance } = await (await send(`${API}/activity?tracking=true`, { token })).json();
    const shown = workouts.map(({ start_datetime_user, aggregates }: Activity) => [
      start_datetime_user.slice(0, 10),
      aggregates,
    ]);
    return { days: Object.fromEntries(shown), hasGuidance: guidance !== null };
  };

  await countSteps(4100);
  expect((await days()).hasGuidance).toBe(false);
  vi.setSystemTime("2026-12-30T17:00:00Z");
  await syncWatch();
  const run = { device_id: "W1", activity_type_id_hx: 0, duration_seconds: 2040 };
  const { id } = await post("/upload", { ...run, start_datetime: "2026-12-30T16:20:00Z" });
  // The deletion is in the journal as well, so the run must not return with the restart.
  await send(`${API}/activity/${id}`, { method: "DELETE", token });
  vi.setSystemTime("2027-01-01T17:00:00Z");
  await syncWatch();
  vi.setSystemTime("2027-01-02T17:00:00Z");
  const before = await days();
  // 29 December is missing because nothing was counted or synced on it. 31 December lies between
  // two syncs and is there, though no request was made on it.
  expect(Object.keys(before.days)).toEqual(["2027-01-01", "2026-12-31", "2026-12-30", "2026-12-28"]);
  expect(before.days["2026-12-28"].steps_total).toBe(4100);

  await restartAt("2027-01-05T10:00:00Z");
  // Three days have passed without a sync, and none of them may appear. The token from before the
  // restart must still work.
  expect(await days()).toEqual(before);
});
