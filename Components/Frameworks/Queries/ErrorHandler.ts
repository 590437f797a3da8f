/** What the outside world did wrong, as a plain record that screens may explain. */
export type Failure<Code extends string = string> = { code: Code; message: string; payload?: unknown };

const isPlainRecord = (value: object) => Object.getPrototypeOf(value) === Object.prototype;

/** Exceptions of the browser and the database carry a code and a message too, but are no plain records. */
export function isFailure(error: unknown): error is Failure {
  if (typeof error !== "object" || error === null || !isPlainRecord(error)) return false;
  const { code, message } = error as Partial<Failure>;
  return typeof code === "string" && typeof message === "string";
}

/** For an error that must not end the work during which it shows: it goes where all go that nobody takes. */
export function raiseApart(error: unknown) {
  queueMicrotask(() => {
    throw error;
  });
}

export const ErrorHandler = {
  throwUnexpectedErrorOrReturn<F extends Failure = Failure>(error: unknown): F | null {
    if (error === null || error === undefined) return null;
    if (isFailure(error)) return error as F;
    throw error;
  },
};
