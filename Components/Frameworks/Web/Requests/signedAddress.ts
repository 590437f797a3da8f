/*
 * Adds OAuth 1.0a parameters and an HMAC-SHA1 signature to an address as its query.
 */
import { hmac } from "@noble/hashes/hmac.js";
import { sha1 } from "@noble/hashes/legacy.js";
import OAuth from "oauth-1.0a";
import { settings } from "#phone/settings";

const bytes = (text: string) => new TextEncoder().encode(text);

/** Requests that create an account must be signed with the consumer secret. */
export function signedAddress(url: string): string {
  const { consumerKey, consumerSecret } = settings.accountCreation;
  const oauth = new OAuth({
    consumer: { key: consumerKey, secret: consumerSecret },
    signature_method: "HMAC-SHA1",
    // `btoa` takes a string with one character per byte, hence the detour from the digest's bytes.
    hash_function: (text, key) => btoa(String.fromCharCode(...hmac(sha1, bytes(key), bytes(text)))),
  });
  // The signature covers method, address and data, so the same object goes into both calls below.
  const request = { url, method: "GET", data: { device_id: "NOT_PRESENT", token_request: true } };
  return `${url}?${oauth.getParameterString(request, oauth.authorize(request))}`;
}
