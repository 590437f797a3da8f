/*
 * Writes a length with exactly one decimal, then its label.
 */
import { formatNumber } from "@framework";

export const toText = (length: number, label: string) =>
  `${formatNumber(length, { minimumFractionDigits: 1, maximumFractionDigits: 1 })} ${label}`;
