import { type Failure, isFailure } from "../Queries/ErrorHandler";

export type WebFailureCode =
  | "webfailure.timeout"
  | "webfailure.forbidden"
  | "webfailure.failed"
  | "webfailure.notfound"
  | "webfailure.unexpected";

/** Any trouble with a request, as the rest of the app gets to see it. */
export type WebFailure = Failure<WebFailureCode>;

/** Undefined if the service has stored the change. */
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
/** The network is not to blame: an answer makes no sense, or the disk is full. */
export const UNEXPECTED_FAILURE: WebFailure = { code: "webfailure.unexpected", message: "Unexpected error" };

export const isWebFailure = (error: unknown): error is WebFailure =>
  isFailure(error) && error.code.startsWith("webfailure.");

/** Unexpected errors, too, are shown to the user as a failure. */
export const asWebFailure = (error: unknown): WebFailure =>
  isWebFailure(error) ? error : UNEXPECTED_FAILURE;

export const isForbidden = (error: unknown) =>
  isWebFailure(error) && error.code === REQUEST_FORBIDDEN_FAILURE.code;

/** A refusal with a reason is about the request. Without one it means that the sign-in is no longer valid. */
export const isRefusedToken = (error: unknown): error is WebFailure =>
  isWebFailure(error) && isForbidden(error) && error.payload === undefined;
