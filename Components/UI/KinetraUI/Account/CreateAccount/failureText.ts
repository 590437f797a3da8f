/*
 * Turns a failed web request into the key of the text that explains it. The reasons given by the
 * service are tried first, then the general failure code, then a text for unknown errors.
 */
import type { StringTable, WebFailure, WebFailureCode } from "@framework";
import {
  ERROR_CODE_CUDS_ERROR,
  ERROR_CODE_EMAIL_IN_USE,
  ERROR_CODE_INVALID_FIELD,
  reasonsOf,
} from "../accountErrors";

type TextKey = keyof StringTable;

/** If the service gives several reasons, the first row that matches is used. */
const refusals: [reason: string, text: TextKey][] = [
  [ERROR_CODE_EMAIL_IN_USE, "create_account_page__fail_email_exist_error"],
  [ERROR_CODE_INVALID_FIELD, "create_account_page__fail_email_invalid_format_error"],
  [ERROR_CODE_CUDS_ERROR, "create_account_page__fail_email_server_error"],
];

/**
 * Partial, because a code without a row here is allowed and ends at the unknown error text.
 */
const texts: Partial<Record<WebFailureCode, TextKey>> = {
  "webfailure.failed": "create_account_page__fail_connection_error",
  "webfailure.forbidden": "request_unknown_error",
  "webfailure.timeout": "create_account_page__fail_timeout_error",
  "webfailure.unexpected": "request_unknown_error",
};

/**
 * Returns a key and not the text itself. A "webfailure.failed" that carries the invalid field
 * reason gives the email format text; without a listed reason it gives the connection text.
 */
export function failureText(failure: WebFailure): TextKey {
  const reasons = reasonsOf(failure);
  const refusal = refusals.find(([reason]) => reasons.includes(reason));
  return refusal?.[1] ?? texts[failure.code] ?? "create_account_page__fail_unknown_error";
}
