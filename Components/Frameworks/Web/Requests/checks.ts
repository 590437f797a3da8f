import { isRecord } from "./withoutMisfits";

export type Fields = Record<string, unknown>;

export const isString = (value: unknown) => typeof value === "string";
export const isText = (value: unknown) => typeof value === "string" && value !== "";
export const isDate = (value: unknown) => typeof value === "string" && !Number.isNaN(Date.parse(value));
export const isNumber = (value: unknown) => typeof value === "number";
export const isPresent = (value: unknown) => value !== null && value !== undefined;

/** True for an answer without content. */
export const isEmpty = (answer: unknown) => isRecord(answer) && Object.keys(answer).length === 0;

export function fieldsOf(answer: unknown): Fields {
  if (!isRecord(answer)) throw new Error("The answer is not a record");
  return answer;
}

/**
 * The readable entries, or undefined without a list. Throws if no entry is readable: such an answer must not
 * replace what is stored.
 */
export function readList<T>(list: unknown, isGood: (entry: Fields) => boolean): T[] | undefined {
  if (!isPresent(list)) return undefined;
  if (!Array.isArray(list)) throw new Error("The answer has no list where one belongs");
  const good = list.filter((entry) => isRecord(entry) && isGood(entry));
  if (list.length && !good.length) throw new Error("The list holds nothing of its kind");
  return good;
}
