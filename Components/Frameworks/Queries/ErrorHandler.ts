/** An expected failure, such as a lost network: a plain record that screens can explain to the user. */
export type Failure<Code extends string = string> = { code: Code; message: string; payload?: unknown };

const isPlainRecord = (value: object) => Object.getPrototypeOf(value) === Object.prototype;

/** Exceptions of the browser and the database have a code and a message as well, but are no plain records. */
export function isFailure(error: unknown): error is Failure {
  if (typeof error !== "object" || error === null || !isPlainRecord(error)) return false;
  const { code, message } = error as Partial<Failure>;
  return typeof code === "string" && typeof message === "string";
}

/** Reports an error like an uncaught one, without interrupting the caller. */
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
