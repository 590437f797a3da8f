/*
 * Imports the licence chunk from dist/assets and checks which packages it names, so a build must
 * exist before the test runs.
 */
import { readdirSync } from "node:fs";
import { resolve } from "node:path";
import type { OpenSourceNotice } from "@ui/Me/About/OpenSourceNotices";
import { expect, test } from "vitest";

test("the licences are those of the packages in the build, with its fonts, its icons and its database", async () => {
  const folder = resolve("dist/assets");
  // The end of the name differs between builds. Without a match, the import below fails.
  const name = readdirSync(folder).find((file) => /^OpenSourceNotices-.*\.js$/.test(file))!;
  const { OpenSourceNotices } = await import(/* @vite-ignore */ `${folder}/${name}`);
  const texts = new Map(
    (OpenSourceNotices as OpenSourceNotice[]).map(({ heading, text }) => [heading, text]),
  );
  for (const font of ["figtree", "montserrat"])
    expect(texts.get(`@fontsource-variable/${font}`)).toContain("SIL OPEN FONT LICENSE");
  for (const one of ["@phosphor-icons/core", "@sqlite.org/sqlite-wasm", "react"])
    expect(texts.get(one)).toMatch(
      new RegExp(`^${one}@\\d.*\nVersion: .*\nSource: .*\nLicenses:\n {4}\\S+\n\n`),
    );
  // These must be absent, which shows that the list does not simply hold everything installed.
  for (const tool of ["vite", "typescript", "react-native"]) expect(texts.has(tool)).toBe(false);
});
