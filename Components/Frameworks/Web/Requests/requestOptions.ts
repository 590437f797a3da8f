/*
 * Builds the options for requests with JSON bodies, with or without a token, and makes the copy of
 * them that goes to the log. The copy has its own headers and body, so the request that is sent
 * stays unchanged.
 */
import type { HttpRequest } from "#phone/http";
import type { AuthToken } from "../WebConnectorState";

export type Method = "GET" | "POST" | "PUT" | "DELETE";

export type RequestOptions = HttpRequest & {
  /** For addresses that contain personal data: they are not logged. */
  suppressUrlLoggging?: boolean;
};

const CONTENT_TYPE = { "Content-Type": "Application/JSON" };

/**
 * Without a body the key is left out altogether, not set to undefined.
 */
const withBody = (body?: object) => (body ? { body: JSON.stringify(body) } : {});

/**
 * Type "Bearer" and token "abc" give "Bearer abc". An empty part throws before a request is built.
 */
export function authorisationOf({ token, token_type }: AuthToken): string {
  if (!token || !token_type)
    throw new Error("WebEngineImpl - _authGetOptions(): token is not properly structured.");
  return `${token_type} ${token}`;
}

export const authorised = (method: Method, token: AuthToken, body?: object): RequestOptions => ({
  method,
  headers: { ...CONTENT_TYPE, Authorization: authorisationOf(token) },
  ...withBody(body),
});

export const unauthorised = (method: Method, body: object): RequestOptions => ({
  method,
  headers: CONTENT_TYPE,
  ...withBody(body),
});

const FILTERED = "[FILTERED]";
const SECRET_HEADERS = ["Authorization", "password"];
const SECRET_FIELDS = ["password", "old_password", "new_password", "signed_url"];

/**
 * Replaces the value and keeps the name, so the log still shows that the field was sent.
 */
const withoutSecrets = (record: object, secrets: string[]) =>
  Object.fromEntries(
    Object.entries(record).map(([name, value]) => [name, secrets.includes(name) ? FILTERED : value]),
  );

/**
 * Lists and plain values have no field names to compare and are returned as they are.
 */
function bodyWithoutSecrets(body: string): string {
  const content: unknown = JSON.parse(body);
  const isRecord = typeof content === "object" && content !== null && !Array.isArray(content);
  return isRecord ? JSON.stringify(withoutSecrets(content, SECRET_FIELDS)) : body;
}

/** The part of a request that may be logged. All bodies that the app sends are JSON. */
export const loggable = ({ headers = {}, body, ...options }: RequestOptions): RequestOptions => ({
  ...options,
  headers: withoutSecrets(headers, SECRET_HEADERS),
  ...(body && { body: bodyWithoutSecrets(body) }),
});
