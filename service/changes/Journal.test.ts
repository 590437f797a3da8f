/*
 * Checks that a journal returns its entries unchanged and in order, even if one is very long.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { expect, test } from "vitest";
import { Journal } from "./Journal";

test("changes that are longer than what is read at once are whole", () => {
  const folder = mkdtempSync(join(tmpdir(), "journal-"));
  try {
    const journal = new Journal(join(folder, "kept.jsonl"));
    // "€" takes three bytes in UTF-8, so a read may end inside a character. The short entry shows
    // that reading continues correctly afterwards.
    const entries = ["€".repeat(1_000_000), "short"].map((detail) => ({ time: 1, kind: "email", detail }));
    for (const entry of entries) journal.write(entry);
    expect([...journal.read()]).toEqual(entries);
  } finally {
    rmSync(folder, { recursive: true });
  }
});
