/*
 * Builds the function through which requests are sent. `send` logs and fetches, then passes the
 * response to `failureOf` or `parse`, where a caller's `read` may check and convert the answer.
 * The returned function puts a time limit around all of this and replaces errors that are not web
 * failures. With `defer`, parsing goes through `deferFunc` and the result is held back for one
 * more turn.
 */
import { nextTurn } from "@framework/Basics/turns";
import { Log } from "@framework/Native/Log";
import { withinTime } from "@framework/Queries/withinTime";
import type { fetch, HttpResponse } from "#phone/http";
import {
  asWebFailure,
  isWebFailure,
  REQUEST_FAILED_FAILURE,
  REQUEST_FORBIDDEN_FAILURE,
  REQUEST_NOT_FOUND_FAILURE,
  REQUEST_TIMEOUT_FAILURE,
  type WebFailure,
} from "../WebFailure";
import { loggable, type RequestOptions } from "./requestOptions";

/** Reads what the app needs from an answer, or throws if it cannot be used. */
type Reader<T> = (answer: unknown, response: HttpResponse) => T | Promise<T>;

export type Handling<T> = {
  read?: Reader<T>;
  /** Waits with parsing until the screen is not busy. */
  defer?: boolean;
};

export type WebRequest = <T = unknown>(
  address: string,
  options?: RequestOptions,
  handling?: Handling<T>,
) => Promise<T>;

type Parts = {
  fetch: typeof fetch;
  userAgent: string;
  deferFunc<T>(work: () => Promise<T>): Promise<T>;
};

export const WEB_ENGINE = "WEBENGINE";
const TIMEOUT_MS = 90_000;
const MERGED_ACCOUNT_HEADER = "x-rir-merge-password-warn";
const REFUSALS = [400, 401, 403];

/**
 * Falsy JSON such as `null` or `0` gives undefined, just like a body that is not JSON, so
 * `refusalOf` adds no payload for either.
 */
function explanationOf(body: string): unknown {
  try {
    return JSON.parse(body) || undefined;
  } catch {
    return undefined;
  }
}

function refusalOf({ headers }: HttpResponse, body: string): WebFailure {
  // Only the presence of the header counts, not its value. `in` is case-sensitive, so the name is
  // found in lower case alone.
  const isMergedAccount = MERGED_ACCOUNT_HEADER in headers.map;
  const payload = isMergedAccount ? { mergePasswordWarning: true } : explanationOf(body);
  return payload === undefined ? REQUEST_FORBIDDEN_FAILURE : { ...REQUEST_FORBIDDEN_FAILURE, payload };
}

async function failureOf(response: HttpResponse): Promise<WebFailure> {
  const body = await response.text();
  if (body && Log.P) Log.p(WEB_ENGINE, `ERROR: ${body}`);
  // Status 400 is treated like 401 and 403, so callers can tell these refusals apart by the
  // payload but not by the status.
  if (REFUSALS.includes(response.status)) return refusalOf(response, body);
  if (response.status === 404) return REQUEST_NOT_FOUND_FAILURE;
  if (Log.P) Log.p(WEB_ENGINE, `Unhandled response ${response.status}`);
  return REQUEST_FAILED_FAILURE;
}

async function parse<T>(response: HttpResponse, read?: Reader<T>): Promise<T> {
  const text = await response.text();
  // Broken JSON throws outside the `try` below, so it reaches the `catch` around `send` and ends
  // as REQUEST_FAILED_FAILURE.
  const answer: unknown = text ? JSON.parse(text) : {};
  if (!read) return answer as T;
  try {
    // Without `await`, the rejection of an asynchronous reader would bypass this `catch`.
    return await read(answer, response);
  } catch (error) {
    if (Log.D) Log.d(WEB_ENGINE, `An answer cannot be used: ${Log.inspect(error)}`);
    throw asWebFailure(error);
  }
}

/** Sends all requests. Anything that goes wrong becomes a `WebFailure`. */
export function newWebRequest({ fetch, userAgent, deferFunc }: Parts): WebRequest {
  async function send<T>(
    address: string,
    { suppressUrlLoggging, ...options }: RequestOptions,
    { read, defer }: Handling<T>,
  ) {
    const isLogged = !suppressUrlLoggging;
    if (isLogged && Log.D)
      Log.d(WEB_ENGINE, `Requesting url ${address} with options: ${Log.inspect(loggable(options), true)}`);
    if (isLogged && Log.P) Log.p(WEB_ENGINE, `Requesting url ${address}`);
    // The user agent comes last in the headers, so a caller's entry of the same name cannot
    // replace it.
    const response = await fetch(address, {
      ...options,
      headers: { ...options.headers, "User-Agent": userAgent },
      canWait: defer,
    });
    if (isLogged && Log.P) Log.p(WEB_ENGINE, `Response status for url ${address}: ${response.status}`);
    if (!response.ok) throw await failureOf(response);
    if (!defer) return parse(response, read);
    const result = await deferFunc(() => parse(response, read));
    await nextTurn(); // parsing may have blocked the screen long enough
    return result;
  }

  // The time limit spans reading and parsing as well as the fetch, because the whole of `send`
  // runs inside it.
  return (address, options = {}, handling = {}) =>
    withinTime(
      TIMEOUT_MS,
      send(address, options, handling).catch((error) => {
        if (Log.D && !options.suppressUrlLoggging)
          Log.d(WEB_ENGINE, `Request for ${address} failed with error: ${Log.inspect(error)}`);
        throw isWebFailure(error) ? error : REQUEST_FAILED_FAILURE;
      }),
      REQUEST_TIMEOUT_FAILURE,
    );
}
