import type { AppImpl, FormattedValue, Insight } from "@framework";
import { dateInSentence } from "./dateInSentence";

/** An amount is formatted in the metric's unit. Undefined leaves an empty place. */
export type MacroResult = string | { amount: number } | { date: string } | undefined;

type Piece = { text: string } | { amount: number } | { date: string } | "unit";

export const formatAmount = (app: AppImpl, { metricType }: Insight, amount: number | null | undefined) =>
  amount == null ? undefined : app.getMetrics().getMetricForType(metricType)?.formatValue(amount);

const GROUP = /\{([^{}]*)\}|[^{}]+/g;
const MACRO = /^([^()]*)(?:\(([^()]*)\))?/;

function piecesOf(template: string, run: (name: string, args: string[]) => MacroResult | null): Piece[] {
  return [...template.matchAll(GROUP)].map(([whole, inner]) => {
    if (inner === undefined) return { text: whole };
    const [, name, list = ""] = MACRO.exec(inner)!;
    if (name === "unit") return "unit";
    const result = run(name, list.split(/[\s,]+/).filter(Boolean));
    if (result === null) return { text: `Unknown Macro ${whole}` };
    return typeof result === "object" ? result : { text: result ?? "" };
  });
}

/** A duration's unit depends on its value, so "{unit}" must look at the amount beside it. */
function amountBeside(pieces: Piece[], at: number) {
  const isAmount = (piece: Piece) => typeof piece === "object" && "amount" in piece;
  const piece = pieces.slice(0, at).findLast(isAmount) ?? pieces.slice(at).find(isAmount);
  return piece as { amount: number } | undefined;
}

/**
 * Replaces macros such as "{newValue}". `run` returns null for an unknown macro. "{unit}" without an amount
 * beside it is the unit of `main`.
 */
export function fillTemplate(
  template: string,
  format: (amount: number) => FormattedValue | undefined,
  run: (name: string, args: string[]) => MacroResult | null,
  main: number | null | undefined,
  language: string,
): string {
  const pieces = piecesOf(template, run);
  const textOf = (piece: Piece, index: number, before: string) => {
    if (piece === "unit") {
      const amount = amountBeside(pieces, index)?.amount ?? main;
      return amount == null ? "" : (format(amount)?.unit ?? "");
    }
    if ("date" in piece) return dateInSentence(piece.date, before, language);
    return "text" in piece ? piece.text : (format(piece.amount)?.value ?? "");
  };
  const filled = pieces.reduce((text, piece, index) => text + textOf(piece, index, text), "");
  return filled.replace(/ (?= |$)/g, ""); // a macro without a value leaves two
}
