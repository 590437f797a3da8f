import { type Failure, isFailure } from "../Queries/ErrorHandler";

export type WebFailureCode =
  "webfailure.timeout" | "webfailure.forbidden" | "webfailure.failed" | "webfailure.notfound";

/** The only form in which trouble of the network or of a server reaches managers and screens. */
export type WebFailure = Failure<WebFailureCode>;

/** How a change went: nothing once the service holds it. */
export type ChangeOutcome = WebFailure | undefined;

export const REQUEST_TIMEOUT_FAILURE: WebFailure = { code: "webfailure.timeout", message: "Request timeout" };
export const REQUEST_FORBIDDEN_FAILURE: WebFailure = {
  code: "webfailure.forbidden",
  message: "Request forbidden",
};
export const REQUEST_FAILED_FAILURE: WebFailure = { code: "webfailure.failed", message: "Request failed" };
export const REQUEST_NOT_FOUND_FAILURE: WebFailure = {
  code: "webfailure.notfound",
  message: "404 Not Found",
};

export const isWebFailure = (error: unknown): error is WebFailure =>
  isFailure(error) && error.code.startsWith("webfailure.");

/** Screens are told of every error, even of one that nobody expected. */
export const asWebFailure = (error: unknown): WebFailure =>
  isWebFailure(error) ? error : REQUEST_FAILED_FAILURE;

export const isForbidden = (error: unknown) =>
  isWebFailure(error) && error.code === REQUEST_FORBIDDEN_FAILURE.code;

/** A refusal that explains itself is about the request; a bare one says that the sign-in is over. */
export const isRefusedToken = (error: unknown): error is WebFailure =>
  isWebFailure(error) && isForbidden(error) && error.payload === undefined;
