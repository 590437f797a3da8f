import { readFile, writeFile } from "node:fs/promises";
import { join } from "node:path";
import type { Plugin } from "vite";

const countLines = ({ mappings }: { mappings: string }) => mappings.split(";").length;
const fromProject = (source: string) => source.replace(/^(\.\.\/)+/, "");

/**
 * Adds the file "source.map" to the build: the source maps of all scripts in one. `file` names the script of
 * each section.
 */
export const symbolMap: Plugin = {
  name: "symbol-map",
  apply: "build",

  async writeBundle({ dir = "" }, bundle) {
    let line = 0;
    const sections = [];
    for (const name of Object.keys(bundle).filter((file) => file.endsWith(".js.map"))) {
      const map = JSON.parse(await readFile(join(dir, name), "utf8"));
      sections.push({ offset: { line, column: 0 }, map: { ...map, sources: map.sources.map(fromProject) } });
      line += countLines(map);
    }
    await writeFile(join(dir, "source.map"), JSON.stringify({ version: 3, sections }));
  },
};
