/*
 * Checks the signature of a GET address by computing it again from the address and the shared
 * secret.
 */
import { createHmac, timingSafeEqual } from "node:crypto";

/**
 * `encodeURIComponent` leaves these five signs as they are, but OAuth wants them escaped too: "*"
 * becomes "%2A".
 */
const encode = (text: string) =>
  encodeURIComponent(text).replace(/[!'()*]/g, (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`);

/**
 * Compares by code units, because an order that depends on the language would change the
 * signature.
 */
const inOrder = (a: string, b: string) => (a < b ? -1 : a > b ? 1 : 0);

/** Signature of a GET request, as OAuth 1.0a with HMAC-SHA1 and without a token. */
function signatureOf(address: URL, consumerSecret: string): string {
  const parameters = [...address.searchParams]
    .filter(([name]) => name !== "oauth_signature")
    .map(([name, value]) => [encode(name), encode(value)])
    .sort(([name, value], [otherName, otherValue]) => inOrder(name, otherName) || inOrder(value, otherValue))
    .map((parameter) => parameter.join("="))
    .join("&");
  const base = ["GET", encode(address.origin + address.pathname), encode(parameters)].join("&");
  return createHmac("sha1", `${encode(consumerSecret)}&`)
    .update(base)
    .digest("base64");
}

export function isSigned(address: URL, key: string, secret: string): boolean {
  const expected = Buffer.from(signatureOf(address, secret));
  const given = Buffer.from(address.searchParams.get("oauth_signature") ?? "");
  const rightKey = address.searchParams.get("oauth_consumer_key") === key;
  // `timingSafeEqual` throws if the lengths differ, so they are compared first.
  return rightKey && expected.length === given.length && timingSafeEqual(expected, given);
}
