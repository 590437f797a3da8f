/*
 * Tests the built pages over real HTTP, against a service started on a small temporary build. The
 * files next to that build hold the word "secret", so an answer that contains it shows that a path
 * led out of the folder. Further tests cover the settings put into the page and the partial
 * sending of a film.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { request } from "node:http";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { text } from "node:stream/consumers";
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { type RunningService, startService } from "../index";

const folder = mkdtempSync(join(tmpdir(), "pages-"));
const dist = join(folder, "dist");
let service: RunningService;

beforeAll(async () => {
  mkdirSync(join(dist, "assets"), { recursive: true });
  mkdirSync(join(folder, "dist-old"));
  writeFileSync(join(folder, "secret.txt"), "secret");
  // This folder's name starts with "dist", so a check that compares only the start of the path,
  // without a separator, would let it through.
  writeFileSync(join(folder, "dist-old/secret.txt"), "secret");
  // Ten bytes, each equal to its position, so the expected parts can be read off directly.
  writeFileSync(join(dist, "assets/film-1a2b.mp4"), "0123456789");
  writeFileSync(
    join(dist, "index.html"),
    `<script type="application/json" id="settings"></script><p>page</p>`,
  );
  service = await startService({ port: 0, dist, settings: { activities: 1 } });
});
afterAll(async () => {
  await service.close();
  rmSync(folder, { recursive: true });
});

/** Sends the path as it is. `fetch` would normalise it. */
const get = (path: string, headers = {}) =>
  new Promise<{ status?: number; headers: Record<string, unknown>; body: string }>((resolve, reject) => {
    request(service.url, { path, headers }, async (response) =>
      resolve({ status: response.statusCode, headers: response.headers, body: await text(response) }),
    )
      .on("error", reject)
      .end();
  });

test.each([
  "/../secret.txt",
  "/%2e%2e/secret.txt",
  "/..%2fsecret.txt",
  "/assets/..%2f..%2fsecret.txt",
  "/..%2fdist-old%2fsecret.txt",
  "/%2Fetc%2Fpasswd",
  "/assets",
  "/film%00.mp4",
  "/%E0%A4%A",
  "//secret.txt",
])("%s opens nothing", async (path) => {
  const { status, body } = await get(path);
  expect(status).toBeOneOf([400, 404]);
  expect(body).not.toContain("secret");
});

test("the page gets its settings, whatever they hold", async () => {
  // "</script>" would end the element early if written as it is, and "$&" would be expanded if it
  // were used as a replacement string.
  const hostile = "</script><script>alert('$&')</script>";
  // Set after the service has started, so this passes only if the settings are read for each
  // request.
  vi.stubEnv("KINETRA_PLACES_KEY", hostile);
  const { body } = await get("/", { Host: "phone.test:81" });
  vi.unstubAllEnvs();
  // Captures up to the first closing tag, so a settings text that ends the script too early would
  // leave more than the paragraph in `rest`.
  const [, settings, rest] = /^<script[^>]*>(.*?)<\/script>(.*)$/.exec(body)!;
  expect(rest).toBe("<p>page</p>");
  expect(JSON.parse(settings)).toMatchObject({
    places: { key: hostile },
    servers: { production: "http://phone.test:81" },
  });
});

test.each([
  ["bytes=2-4", 206, "234", "bytes 2-4/10"],
  ["bytes=7-", 206, "789", "bytes 7-9/10"],
  ["bytes=-2", 206, "89", "bytes 8-9/10"],
  ["bytes=10-", 416, "", "bytes */10"],
])("a film is sent in parts: %s", async (range, status, body, told) => {
  const answer = await get("/assets/film-1a2b.mp4", { Range: range });
  expect([answer.status, answer.body, answer.headers["content-range"]]).toEqual([status, body, told]);
});
