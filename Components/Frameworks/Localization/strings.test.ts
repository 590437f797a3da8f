/*
 * Compares every string table with the English one, so that a translation has no unknown key, no
 * value other than text and no differing placeholders.
 */
import { expect, test } from "vitest";
import en from "./strings/en.json";

const tables = import.meta.glob<Record<string, unknown>>("./strings/*.json", {
  eager: true,
  import: "default",
});
const english: Record<string, string> = en;

/**
 * Duplicates are dropped and the rest sorted, since a translation may repeat or reorder its
 * placeholders.
 */
const placeholdersOf = (text: string) => [...new Set(text.match(/\{[^}]*\}/g))].sort().join(" ");

function faultOf(key: string, text: unknown) {
  if (!Object.hasOwn(english, key)) return "no such text in English";
  if (typeof text !== "string") return "no text";
  const [asked, given] = [english[key], text].map(placeholdersOf);
  return asked === given ? undefined : `has ${given || "no placeholder"} for ${asked || "none"}`;
}

test.each(Object.entries(tables))("the texts of %s fill the places of the English ones", (_, table) => {
  const faults = Object.entries(table).map(([key, text]) => [key, faultOf(key, text)]);
  expect(faults.filter(([, fault]) => fault)).toEqual([]);
});
