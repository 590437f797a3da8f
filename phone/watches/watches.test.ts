import { expect, test, vi } from "vitest";
import { newDaemonModule } from "./newDaemonModule";

test("an activity whose upload the app did not see the end of is handed over again, not recorded anew", async () => {
  vi.useFakeTimers();
  const uploads: string[] = [];
  vi.stubGlobal("fetch", async (_: string, { body }: RequestInit) => {
    if (!body) return new Response('{"service:upload":"http://fitness/upload"}');
    uploads.push(String(body));
    return new Promise(() => {});
  });
  for (let run = 0; run < 2; run++) {
    newDaemonModule("Daemon").startUserSession(
      "runner@example.com",
      "Bearer",
      "t",
      "",
      "",
      "",
      "http://fitness",
    );
    await vi.advanceTimersByTimeAsync(10_000);
  }
  expect(uploads).toHaveLength(2);
  expect(uploads[1]).toBe(uploads[0]);
});
