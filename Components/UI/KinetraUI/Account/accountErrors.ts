import type { WebFailure } from "@framework";

export const ERROR_CODE_INVALID_REQUEST = "RQX400000";
export const ERROR_CODE_EMAIL_IN_USE = "RQX400300";
export const ERROR_CODE_INVALID_FIELD = "RQX400101";
/** An error of the account server itself. */
export const ERROR_CODE_CUDS_ERROR = "RQX600100";
export const ERROR_CODE_WRONG_PASSWORD = "RQX400201";

type Refusal = { code?: unknown; details?: unknown };

/** The codes with which the service explains a refusal. */
export function reasonsOf({ payload }: WebFailure): unknown[] {
  const { code, details } = (payload ?? {}) as Refusal;
  if (code !== ERROR_CODE_INVALID_REQUEST || !Array.isArray(details)) return [];
  return details.map((detail: { code?: unknown } | null) => detail?.code);
}
