/*
 * Writes a small app of four files to a temporary folder and builds it in memory, to check that
 * `openingFiles` refuses a build in which it cannot find the import it must replace.
 */
import { mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { build } from "vite";
import { afterAll, expect, test } from "vitest";
import { openingFiles } from "./openingFiles";

const FILES = {
  "index.html": `<script type="module" src="/start.ts"></script>`,
  "start.ts": `import("./main").then(({ main }) => main());`,
  "main.ts": `import { greet } from "./greet"; export const main = () => greet("phone");`,
  "greet.ts": `export const greet = (name: string) => console.log("Hello", name);`,
};

const root = mkdtempSync(join(tmpdir(), "opening-"));
for (const [name, text] of Object.entries(FILES)) writeFileSync(join(root, name), text);
afterAll(() => rmSync(root, { recursive: true }));

const buildApp = (minify: boolean) =>
  build({
    root,
    configFile: false,
    logLevel: "silent",
    build: { write: false, minify },
    plugins: [openingFiles({ start: join(root, "start.ts"), app: join(root, "main.ts") })],
  });

test("a build fails when it imports the app in another way than the one that is replaced", async () => {
  // The plugin searches for the import with its path in backquotes. The minified build has that
  // form; the other does not, so `replaceIn` throws.
  await expect(buildApp(true)).resolves.toBeDefined();
  await expect(buildApp(false)).rejects.toThrow("No file of the build contains import(");
});
