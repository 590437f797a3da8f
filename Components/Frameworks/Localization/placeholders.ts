import { Log } from "../Native/Log";

type Value = string | number | null | undefined;

/** A run of a text; with `url` or `onPress` it is a link. */
export type TextWithLinksPart = { text: string; url?: string; onPress?: () => void };

/** Fills the first "{0}" with the first value, the first "{1}" with the second, and so on. */
export function substituteValues(text: string | null | undefined, ...values: Value[]): string {
  const filled = new Set<string>();
  return (text ?? "").replace(/\{(\d)\}/g, (marker, digit) => {
    if (Number(digit) >= values.length || filled.has(digit)) return marker;
    filled.add(digit);
    return String(values[Number(digit)] ?? "");
  });
}

export const substituteKey = (text: string | null | undefined, key: string, value: Value): string =>
  (text ?? "").replaceAll(`{${key}}`, () => String(value ?? ""));

export const substituteKeys = (text: string | null | undefined, values: Record<string, Value>): string =>
  Object.entries(values).reduce((filled, [key, value]) => substituteKey(filled, key, value), text ?? "");

/** Cuts a text at its markers "{0}", "{1}"… and puts the caller's links in their places. */
export function doCreateTextWithLinks(
  text: string | null | undefined,
  links: TextWithLinksPart[],
): TextWithLinksPart[] {
  return (text ?? "").split(/\{(\d)\}/).flatMap((run, index) => {
    const isMarker = index % 2 === 1;
    if (!isMarker) return { text: run };
    const link = links[Number(run)];
    if (!link && Log.P) Log.p("Localizer", "Error: createTextWithLinks() - Insufficent links provided");
    return link ?? [];
  });
}
