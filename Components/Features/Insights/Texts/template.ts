import type { AppImpl, FormattedValue, Insight } from "@framework";

/** A macro gives a text, an amount in the metric's own unit, or nothing. */
export type MacroResult = string | { amount: number } | undefined;

type Piece = { text: string } | { amount: number } | "unit";

/** Formats an amount by the insight's metric. */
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

/** The unit of a duration depends on how long it is: each unit is that of the value beside it. */
function amountBeside(pieces: Piece[], at: number) {
  const isAmount = (piece: Piece) => typeof piece === "object" && "amount" in piece;
  const piece = pieces.slice(0, at).findLast(isAmount) ?? pieces.slice(at).find(isAmount);
  return piece as { amount: number } | undefined;
}

/**
 * Fills the macros in braces; braces that belong to none are dropped.
 * `run` answers null for a name that it does not know. A unit without any value beside it is that of `main`.
 */
export function fillTemplate(
  template: string,
  format: (amount: number) => FormattedValue | undefined,
  run: (name: string, args: string[]) => MacroResult | null,
  main: number | null | undefined,
): string {
  const pieces = piecesOf(template, run);
  return pieces
    .map((piece, index) => {
      if (piece === "unit") {
        const amount = amountBeside(pieces, index)?.amount ?? main;
        return amount == null ? "" : (format(amount)?.unit ?? "");
      }
      return "text" in piece ? piece.text : (format(piece.amount)?.value ?? "");
    })
    .join("");
}
