/*
 * Tests the request sender with a `fetch` that answers from memory. The cases cover which status
 * and body lead to which failure, how an empty answer and a silent server are treated, and what
 * may appear in a log line.
 */
import { afterEach, expect, test, vi } from "vitest";
import {
  REQUEST_FAILED_FAILURE,
  REQUEST_FORBIDDEN_FAILURE,
  REQUEST_NOT_FOUND_FAILURE,
  REQUEST_TIMEOUT_FAILURE,
} from "../WebFailure";
import { loggable } from "./requestOptions";
import { newWebRequest } from "./webRequest";

afterEach(() => vi.useRealTimers());

/**
 * `ok` holds for status 200 alone, and deferred work runs at once.
 */
const answering = (status: number, body: string, map: Record<string, string[]> = {}) =>
  newWebRequest({
    fetch: async () => ({ ok: status === 200, status, headers: { map }, text: async () => body }),
    userAgent: "test",
    deferFunc: (work) => work(),
  })("http://example.com");

const explained = (payload: unknown) => ({ ...REQUEST_FORBIDDEN_FAILURE, payload });
const merged = { "x-rir-merge-password-warn": ["1"] };

// A payload appears only if the body parses to something truthy: `null` and `<html>` give the bare
// failure, `{}` gives an empty payload. The merge header wins over the body. Cut JSON fails even
// with status 200.
test.each([
  [401, "", {}, REQUEST_FORBIDDEN_FAILURE],
  [403, "null", {}, REQUEST_FORBIDDEN_FAILURE],
  [403, "<html>", {}, REQUEST_FORBIDDEN_FAILURE],
  [401, "{}", {}, explained({})],
  [400, '{"code":1}', {}, explained({ code: 1 })],
  [400, '{"code":1}', merged, explained({ mergePasswordWarning: true })],
  [404, '{"code":1}', {}, REQUEST_NOT_FOUND_FAILURE],
  [500, "", {}, REQUEST_FAILED_FAILURE],
  [200, '{"cut', {}, REQUEST_FAILED_FAILURE],
])("status %s with %j fails as it should", async (status, body, headers, failure) => {
  await expect(answering(status, body, headers)).rejects.toEqual(failure);
});

test("an empty answer is an empty record", async () => {
  expect(await answering(200, "")).toEqual({});
});

test("a silent server fails after 90 seconds, and an answer leaves no timer", async () => {
  vi.useFakeTimers();
  await answering(200, "{}");
  // A timer left over here would keep running for 90 seconds after each answered request.
  expect(vi.getTimerCount()).toBe(0);
  const webRequest = newWebRequest({
    fetch: () => new Promise(() => {}),
    userAgent: "test",
    deferFunc: (work) => work(),
  });
  // The expectation is attached before the clock moves, since the rejection would otherwise occur
  // while nothing handles it.
  const failed = expect(webRequest("http://example.com")).rejects.toEqual(REQUEST_TIMEOUT_FAILURE);
  await vi.advanceTimersByTimeAsync(90_000);
  await failed;
});

test("no secret reaches a log line", () => {
  const secret = "s3cret";
  const body = {
    new_email: "a@b.c",
    password: secret,
    old_password: secret,
    new_password: secret,
    signed_url: secret,
  };
  const options = {
    method: "POST",
    headers: { Authorization: secret, password: secret },
    body: JSON.stringify(body),
  };
  const shown = JSON.stringify(loggable(options));
  expect(shown).toContain("a@b.c");
  expect(shown).not.toContain(secret);
});
