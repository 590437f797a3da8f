/*
 * Checks the service from outside, over real HTTP, while also reaching into the running server
 * through `control` and `accounts`. One server is started for the whole run, and its accounts keep
 * what earlier tests changed, so counts are compared with a value read just before. The client
 * asks for the address at each use, so a test that puts its own server into `service` redirects
 * the helpers too, and has to put the shared one back. `Date` stands still during the run, while
 * real timers go on and let requests finish.
 */
import { createHmac } from "node:crypto";
import { appendFileSync, mkdtempSync, readFileSync, rmSync } from "node:fs";
import { request } from "node:http";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { inflateSync } from "node:zlib";
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import type { Account, Activity } from "./account";
import { type RunningService, startService } from "./index";
import { API, newTestClient, PASSWORD } from "./newTestClient";
import { pageSettings } from "./settings";

const RUNNER = "runner@example.com";
/**
 * Port 0 lets the system choose a free port, so a test can start a second server while the shared
 * one is still up.
 */
const OPTIONS = { port: 0, settings: { activities: 12, password: PASSWORD, faults: [] } };

// On a Tuesday a deleted run would be one of last week, and this week's comparisons would change with it.
vi.useFakeTimers({ now: new Date("2026-12-23T18:00:00Z"), toFake: ["Date"] });

let service: RunningService;
beforeAll(async () => {
  service = await startService(OPTIONS);
});
afterAll(() => service.close());
// Undoes what a test may have left behind, such as `services: false`. `void` drops the answer of
// `control`, because the runner takes a function returned from this hook for a cleanup step.
beforeEach(() => void service.control({ faults: [], services: true }));

/**
 * Passes a function, not the address itself: `service` is still unset at this point, and some
 * tests replace it later.
 */
const { send, signIn, tokenOf } = newTestClient(() => service.url);

async function indexOf(
  token: string,
): Promise<{ workouts: Activity[]; measurements: { weight: Account["weights"] } }> {
  return (await send(`${API}/activity?tracking=true`, { token })).json();
}

/**
 * Leaves out entries of type 100 and keeps the order of the rest, so tests can take the first ones
 * by position.
 */
const sportsOf = ({ workouts }: { workouts: Activity[] }) =>
  workouts.filter(({ activity_type_id_hx }) => activity_type_id_hx !== 100);

/**
 * Reads the body, which can be done once for each response. It throws when the answer is not JSON
 * or has no details.
 */
const reasonOf = async (response: Response) => (await response.json()).details[0].code;

test.each([
  ["merged@example.com", "true"],
  ["refused@example.com", null],
])("%s is refused without a body, with the warning %s", async (email, warning) => {
  const response = await signIn(email);
  expect([response.status, await response.text()]).toEqual([403, ""]);
  // `get` gives null for a header that is missing, so the second row demands that no warning is
  // sent at all.
  expect(response.headers.get("x-rir-merge-password-warn")).toBe(warning);
});

test("a wrong password is refused with a reason", async () => {
  const response = await signIn(RUNNER, "wrong");
  expect([response.status, await reasonOf(response)]).toEqual([403, "RQX400201"]);
});

test("only a good token opens an account", async () => {
  const token = await tokenOf(RUNNER);
  const statusWith = async (token?: string) => {
    const response = await send(`${API}/user/self`, { token });
    // A refusal becomes status and body in one string, so a plain "401" below also proves that the
    // body was empty.
    return response.ok ? response.status : `${response.status}${await response.text()}`;
  };
  expect(await statusWith(token)).toBe(200);
  expect(await statusWith()).toBe("401");
  expect(await statusWith(`${token}x`)).toBe("401");

  // This ends the tokens given out so far, not those to come: the same account gets a new one that
  // works.
  service.control({ refuseTokens: true });
  expect(await statusWith(token)).toBe("401");
  expect(await statusWith(await tokenOf(RUNNER))).toBe(200);
});

test("what was sent outlives a restart, and no password is kept in the clear", async () => {
  const folder = mkdtempSync(join(tmpdir(), "services-"));
  const journal = join(folder, "kept.jsonl");
  const usual = service;
  const start = async () => {
    // Assigning to `service` is what makes `send`, `signIn` and `tokenOf` talk to the server with
    // the journal.
    service = await startService({ ...OPTIONS, journal });
  };
  try {
    await start();
    const token = await tokenOf(RUNNER);
    // A second token for the same account. It alone is logged out, so the first one can still make
    // the changes below.
    const ended = await tokenOf(RUNNER);
    await send(`${API}/auth/logout`, { method: "POST", token: ended });
    const [renamed, deleted] = sportsOf(await indexOf(token));
    await send(`${API}/activity/${renamed.id}/labels`, { token, body: { name: "Round the lake" } });
    await send(`${API}/activity/${deleted.id}`, { method: "DELETE", token });
    await send(`${API}/user/self`, { token, body: { user_metrics: { weight_kg: 70.4 } } });
    // Starts 90 minutes before the fixed time and lasts 30, so it runs from 16:30 to 17:00 UTC and
    // lies wholly in the past.
    const recorded = {
      device_id: "W1",
      activity_type_id_hx: 0,
      start_datetime: new Date(Date.now() - 5_400_000).toISOString(),
      duration_seconds: 1800,
    };
    // Sends the same recording at each call. It is called once before the restart and once after,
    // when the new server must still recognise it.
    const upload = async () => (await send(`${API}/upload`, { token, body: recorded })).json();
    const { id } = await upload();
    const change = { old_password: PASSWORD, new_password: "another-one" };
    await send("/service/account/password", { token, body: change });
    // Read after all changes and with the first token, which therefore has to survive the change
    // of password.
    const before = await indexOf(token);
    await service.close();
    // Adds what a broken write might leave: an entry that is no object, and a last line that stops
    // in the middle of its JSON. The next start has to get past both and still keep the entries
    // before them.
    appendFileSync(journal, '\nnull\n{"time":17');

    await start();
    const after = await indexOf(token);
    // Reduces an index to what the rename and the deletion affect, and leaves out the rest of each
    // activity.
    const known = (index: typeof before) =>
      sportsOf(index).map(({ id, links, labels }) => [id, links.self, labels]);
    expect(known(after)).toEqual(known(before));
    expect(after.measurements).toEqual(before.measurements);
    // The same id shows that the recording was recognised from the journal and not added again.
    expect(await upload()).toEqual({ id });
    expect((await send(`${API}/user/self`, { token: ended })).status).toBe(401);
    expect((await signIn(RUNNER)).status).toBe(403);
    expect((await signIn(RUNNER, "another-one")).status).toBe(200);
    expect(readFileSync(journal, "utf8")).not.toMatch(/another-one|kinetra-test/);
    // Takes the first account out of the server's own list. The token on the next line must then
    // be refused, and not open the account that has moved up.
    service.accounts.shift();
    expect((await send(`${API}/user/self`, { token: "Bearer earlier-app" })).status).toBe(401);
  } finally {
    // `service` still names the server of this test, so it is closed before the shared one is put
    // back. Without that, later tests would call a closed server.
    await service.close();
    service = usual;
    rmSync(folder, { recursive: true });
  }
});

test.each([
  ["stored", join(tmpdir(), "no such folder", "kept.jsonl")],
  ["stored or read", tmpdir()],
])("where changes cannot be %s, they last until the server ends", async (_, journal) => {
  // Has to be in place before the start, since the first warnings come from there.
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  const other = await startService({ ...OPTIONS, journal });
  const usual = service;
  service = other;
  try {
    // Counted after the start, so that the check at the end shows that a change which cannot be
    // stored adds no further warning.
    const warnings = warn.mock.calls.length;
    expect(warnings).toBeGreaterThan(0);
    const token = await tokenOf(RUNNER);
    await send(`${API}/user/self`, { token, body: { user_metrics: { weight_kg: 70.4 } } });
    const profile = await (await send(`${API}/user/self`, { token })).json();
    expect(profile.user_metrics.weight_kg).toBe(70.4);
    expect(warn).toHaveBeenCalledTimes(warnings);
  } finally {
    await other.close();
    service = usual;
  }
});

test("a renamed activity gets a new link, which leads to its details", async () => {
  const token = await tokenOf(RUNNER);
  const [{ links, id }] = (await indexOf(token)).workouts.filter(({ bounding_box }) => bounding_box);
  // Cuts off the query, because the extra segment belongs to the path: `/activity/7?v=1` becomes
  // `/activity/7/labels`.
  await send(`${links.self.split("?")[0]}/labels`, { token, body: { name: "Round the lake" } });

  const renamed = (await indexOf(token)).workouts.find((activity) => activity.id === id)!;
  expect(renamed.labels?.name).toBe("Round the lake");
  expect(renamed.links.self).not.toBe(links.self);
  // The link must already have a query, or `&track=true` would become part of its path.
  expect((await (await send(`${renamed.links.self}&track=true`, { token })).json()).id).toBe(id);
});

test("a shared link begins with the address at which the app was opened", async () => {
  // The same server under another name. Plain `fetch` is used below because `send` takes its
  // address from `service.url`.
  const opened = service.url.replace("127.0.0.1", "localhost");
  const headers = { Authorization: await tokenOf(RUNNER) };
  const { workouts } = await (await fetch(`${opened}${API}/activity`, { headers })).json();
  expect(workouts[0].links.share).toBe(`${opened}/share/${workouts[0].id}`);
});

test("what a watch sends twice is added once", async () => {
  const token = await tokenOf(RUNNER);
  const body = {
    device_id: "W1",
    activity_type_id_hx: 0,
    start_datetime: new Date(Date.now() - 5_400_000).toISOString(),
    duration_seconds: 1800,
  };
  const sports = async () => sportsOf(await indexOf(token)).length;
  const before = await sports();
  const upload = async () => (await send(`${API}/upload`, { token, body })).json();
  const first = await upload();
  expect(await upload()).toEqual(first);
  // Counted against `before`, since other tests add activities to this account or could remove
  // some.
  expect(await sports()).toBe(before + 1);
});

test("a profile tells what its owner's devices can do, also those that came later", async () => {
  const token = await tokenOf("new@example.com");
  const traits = async () => (await (await send(`${API}/user/self`, { token })).json()).traits;
  expect(await traits()).toEqual([]);
  const band = { device_id: "B2", type_id: "2", hardware_revision: "3001" };
  await send(`${API}/device`, { token, body: band });
  // The same `device_id` with another hardware revision. The traits are read after both, and must
  // be complete and in this order.
  await send(`${API}/device`, { token, body: { ...band, hardware_revision: "3002" } });
  expect(await traits()).toEqual(
    ["HasFitScore", "CanSyncSettings", "CanMeasureBIA"].map((trait) => ({ trait })),
  );
});

test("each new weight is among the weighings at once, with a time of its own", async () => {
  const token = await tokenOf(RUNNER);
  // One after the other, since the order of the weighings is checked below.
  for (const weight_kg of [71.8, 71.3])
    await send(`${API}/user/self`, { token, body: { user_metrics: { weight_kg } } });
  const { weight_kg, height_metres } = (await (await send(`${API}/user/self`, { token })).json())
    .user_metrics;
  // The height was not sent, so it shows that a partial change leaves the other metrics as they
  // were.
  expect([weight_kg, height_metres]).toEqual([71.3, 1.82]);
  const [former, latest] = (await indexOf(token)).measurements.weight.slice(-2);
  expect([former.weight_kg, latest.weight_kg]).toEqual([71.8, 71.3]);
  // `Date` did not move between the two requests, yet the later weighing must have a strictly
  // later time.
  expect(Date.parse(latest.datetime_user)).toBeGreaterThan(Date.parse(former.datetime_user));
});

test("a goal that is switched off keeps its target", async () => {
  const token = await tokenOf(RUNNER);
  const steps = { activity: "all", metric: "steps_sum", period: "daily", source: "watch" };
  const edit = { active: false, full_type: steps, type: "steps_sum" };
  await send(`${API}/goal`, { method: "PUT", token, body: { goals: [edit] } });
  const { goals } = await (await send(`${API}/goal?includeWebGoals=true`, { token })).json();
  // The edit names no targets, so the 10000 has to come from the goal as it was before.
  expect(goals[0]).toMatchObject({ ...edit, targets: [{ value: "10000" }] });
});

/**
 * Builds an address signed by OAuth 1.0 with HMAC-SHA1. The signed text is method, address and
 * parameters, each encoded and joined by `&`. It says GET although the test posts it: the address
 * travels inside the body as `signed_url`.
 */
function signedAddress(secret: string, key: string) {
  const path = `${API}/user/create`;
  // Sorted by name, as the signature requires. Another order would give another signature.
  const parameters = `device_id=NOT_PRESENT&oauth_consumer_key=${key}&oauth_nonce=n1&oauth_signature_method=HMAC-SHA1&oauth_timestamp=1700000000&oauth_version=1.0&token_request=true`;
  const base = `GET&${encodeURIComponent(service.url + path)}&${encodeURIComponent(parameters)}`;
  // The key ends in `&` because the secret of a token would follow there, and none is used.
  const signature = createHmac("sha1", `${secret}&`).update(base).digest("base64");
  // Base64 can contain `+`, `/` and `=`, which would be misread in a query unless encoded.
  return `${service.url}${path}?${parameters}&oauth_signature=${encodeURIComponent(signature)}`;
}

test("only a signed request creates an account, which its owner can use and delete", async () => {
  const { consumerKey, consumerSecret } = pageSettings(service.url).accountCreation;
  const user = {
    email: "ada@example.com",
    opaque_id: service.accounts[0].profile.opaque_id,
    first_name: "Ada",
    last_name: "Bos",
    user_metrics: { weight_kg: 64 },
  };
  // Not ASCII, so it also tests hashing and the header used for deletion, which cannot carry such
  // letters as they are.
  const password = "пароль-123";
  const create = (signed_url: string, email = user.email) =>
    send(`${API}/user/create`, { body: { password, user: { ...user, email }, signed_url } });

  expect(await reasonOf(await create(signedAddress("guessed", consumerKey)))).toBe("RQX600100");
  const signed = signedAddress(consumerSecret, consumerKey);
  // The signature is good here and the address is taken. The next line uses the same signed
  // address again, so a refusal must not use it up.
  expect(await reasonOf(await create(signed, RUNNER))).toBe("RQX400300");
  expect((await create(signed)).status).toBe(200);

  const token = await tokenOf(user.email, password);
  const { user_metrics, user_prefs } = await (await send(`${API}/user/self`, { token })).json();
  // Five zones are expected although none were sent, while the activity class stays unset.
  expect([user_metrics.hr_zones.length, user_metrics.activity_class]).toEqual([5, undefined]);
  expect(user_prefs.auto_pauses_enabled.RUN).toBe(true);
  expect((await indexOf(token)).measurements.weight).toHaveLength(1);
  // One value of the wrong type and one that is far too long.
  for (const nickname of [5, "a".repeat(20_000)])
    expect((await send(`${API}/user/self`, { token, body: { nickname } })).status).toBe(400);
  expect(await (await send(`${API}/search/users?nickname=anouk`, { token })).json()).toHaveLength(1);
  // Percent-encoding turns the JSON into plain ASCII, which a header can hold.
  const carried = { "x-phone-headers": encodeURIComponent(JSON.stringify({ password })) };
  expect((await send(`${API}/user/self`, { method: "DELETE", token, headers: carried })).status).toBe(200);
  expect((await signIn(user.email, password)).status).toBe(403);
});

test("a route is drawn in the size and colour that were asked for", async () => {
  const token = await tokenOf(RUNNER);
  const { links } = (await indexOf(token)).workouts.find(({ bounding_box }) => bounding_box)!;
  const drawing = `${links.image}&metric=position&width=90&height=60&colour=ff8000&thickness=3`;
  const picture = Buffer.from(await (await send(drawing, { token })).arrayBuffer());
  // A PNG has 8 bytes of signature, then the length and name of its first chunk, 4 bytes each. So
  // the width is at byte 16 and the height at 20.
  expect([picture.readUInt32BE(16), picture.readUInt32BE(20)]).toEqual([90, 60]);

  // The data follows the chunk's name, and its length stands before the name, 8 bytes ahead of the
  // data. With the name at byte 37, the data starts at 41 and the length is read at 33.
  const start = picture.indexOf("IDAT") + 4;
  const rows = inflateSync(picture.subarray(start, start + picture.readUInt32BE(start - 8)));
  // Each row is one filter byte and 90 pixels of 4 bytes, so 361 bytes, and 60 rows make 21,660.
  expect(rows).toHaveLength(60 * (90 * 4 + 1));
  expect(rows.includes(Buffer.from([0xff, 0x80, 0, 0xff]))).toBe(true);
});

test("customer care finds a contact by its exact address", async () => {
  const { testUser, password } = pageSettings(service.url).customerCare;
  const care = "/care/services/rest/connect/v1.3";
  const token = `Basic ${btoa(`${testUser}:${password}`)}`;
  const emails = { address: "o'neil@example.com.invalid", addressType: { id: 0 } };
  const { id } = await (await send(`${care}/contacts`, { token, body: { name: {}, emails } })).json();
  const lookUp = async (literal: string) => {
    const query = `SELECT Contacts.id FROM Contacts WHERE Contacts.Emails.EmailList.Address = '${literal}'`;
    const response = await send(`${care}/queryResults?query=${encodeURIComponent(query)}`, { token });
    return (await response.json()).items[0].rows;
  };
  // The query puts the address in single quotes, so its own apostrophe needs a backslash. Rows
  // hold text, hence `String(id)`.
  expect(await lookUp("o\\'neil@example.com.invalid")).toEqual([[String(id)]]);
  // The end of a stored address must not match.
  expect(await lookUp("neil@example.com.invalid")).toEqual([]);
  expect((await send(`${care}/contacts`, { token: "Basic guessed", body: {} })).status).toBe(401);
});

test("chosen requests go wrong, as often as was said", async () => {
  const path = "/service/config/config.json";
  // The body is read inside the `try` as well, so a connection that breaks halfway also counts as
  // lost.
  const seen = async () => {
    try {
      const response = await send(path);
      return [
        response.status,
        response.headers.get("content-type")?.split(";")[0],
        (await response.text()).length > 0,
      ];
    } catch {
      return "lost";
    }
  };
  // Both faults fit the same path and are used up in order: the first request is cut, the second
  // gets a page, the third is answered normally.
  service.control({
    faults: [
      { path, effect: "cut", times: 1 },
      { path, effect: "page", times: 1 },
    ],
  });
  expect(await seen()).toBe("lost");
  expect(await seen()).toEqual([200, "text/html", true]);
  expect(await seen()).toEqual([200, "application/json", true]);
  service.control({ services: false });
  expect(await seen()).toBe("lost");
});

test("a request is refused with the code that was chosen", async () => {
  service.control({ faults: [{ path: `${API}/user/create`, code: "RQX999999" }] });
  const response = await send(`${API}/user/create`, { body: {} });
  expect([response.status, await reasonOf(response)]).toEqual([400, "RQX999999"]);
});

test("who asks for a new password is reported, known or not", async () => {
  const ask = async (email: string) => (await send(`${API}/user/reset`, { body: { email } })).status;
  expect([await ask(RUNNER), await ask("nobody@example.com")]).toEqual([200, 403]);
  // An empty change alters nothing here and serves to read the state. The exact list also means
  // that no other test may ask for a reset on this server.
  expect(service.control({}).passwordResets).toEqual([RUNNER, "nobody@example.com"]);
});

test("a page of another origin may use the services, but not control them", async () => {
  const ask = (path: string) =>
    send(path, {
      method: "OPTIONS",
      headers: {
        Origin: "http://elsewhere.example",
        "Access-Control-Request-Method": "PUT",
        "Access-Control-Request-Headers": "authorization,x-phone-headers",
      },
    });
  const { status, headers } = await ask(`${API}/goal`);
  expect([status, headers.get("access-control-allow-origin")]).toEqual([204, "*"]);
  expect(headers.get("access-control-allow-headers")).toBe("authorization,x-phone-headers");
  const refusal = await send(`${API}/user/self`);
  // Without this header on refusals too, a page of another origin could not read the status.
  expect([refusal.status, refusal.headers.get("access-control-allow-origin")]).toEqual([401, "*"]);
  expect((await ask("/control")).headers.get("access-control-allow-origin")).toBeNull();
});

test.each([
  ["sends what any page may send", { "Content-Type": "text/plain" }],
  [
    "has its name lead to this machine",
    { "Content-Type": "application/json", Host: "page.example", "x-phone-headers": '{"host":"localhost"}' },
  ],
])("a web page that %s has no control", async (_, headers) => {
  // The promise settles with the status alone. `resume` discards the body, so that the connection
  // is not held up by unread data.
  const status = await new Promise((resolve) =>
    request(`${service.url}/control`, { method: "POST", headers }, (response) =>
      resolve(response.resume().statusCode),
    ).end('{"services":false}'),
  );
  expect(status).toBe(404);
  // The refused request asked to switch the services off. That they still answer shows that it had
  // no effect.
  expect((await send("/service/config/config.json")).status).toBe(200);
});
