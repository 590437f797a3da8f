/*
 * Collects the licence texts of the packages in a build and puts them, as JSON, where a chunk
 * contains the marker. During a build, each rendered chunk adds its packages to a set, from which
 * the marked chunk gets its list. The development server has no such chunks, so there the second
 * plugin makes a whole build in memory and serves the module's chunk from it.
 */
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { build, type Plugin, type Rolldown } from "vite";

const MARK = "__OPEN_SOURCE_NOTICES__";
const PACKAGE = /^.*\/node_modules\/(@[^/]+\/)?[^/]+/;
const LICENCE = /^(licen[cs]e|copying|notice)/i;

/** A phone is narrower than the lines of these texts, so it should break them itself. */
const joinLines = (text: string) => text.replace(/\r/g, "").replace(/(.{60})\n[ \t]*(?=\S)/g, "$1 ");

type Package = { name: string; version: string; license?: string; repository?: string | { url: string } };

function noticeOf(folder: string) {
  const read = (file: string) => readFileSync(join(folder, file), "utf8").trim();
  const { name, version, license, repository }: Package = JSON.parse(read("package.json"));
  const source = typeof repository === "object" ? repository.url : repository;
  const facts = [
    `${name}@${version}`,
    `Version: ${version}`,
    source && `Source: ${source.replace(/^git\+/, "")}`,
    license && `Licenses:\n    ${license}`,
  ];
  const licences = readdirSync(folder).filter((file) => LICENCE.test(file));
  return {
    heading: name,
    text: [facts.filter(Boolean).join("\n"), ...licences.map(read).map(joinLines)].join("\n\n"),
  };
}

/**
 * A module with a rendered length of 0 left no code in the chunk, so it alone does not call for a
 * notice.
 */
const packagesIn = (chunks: Rolldown.RenderedChunk[]) =>
  chunks.flatMap(({ modules }) =>
    Object.entries(modules).flatMap(([id, { renderedLength }]) =>
      renderedLength > 0 ? (PACKAGE.exec(id)?.[0] ?? []) : [],
    ),
  );

/**
 * Gives the app the licences of all packages that the build contains. Workers are built separately and before
 * the app, so they need this plugin as well.
 */
export function openSourceNotices(): Plugin[] {
  const packages = new Set<string>();

  const whenBuilt: Plugin = {
    name: "open-source-notices",
    apply: "build",
    renderChunk(code, chunk, _options, { chunks }) {
      const isForNotices = code.includes(MARK);
      // The marked chunk looks at all chunks, as some may not have been rendered yet.
      for (const folder of packagesIn(isForNotices ? Object.values(chunks) : [chunk])) packages.add(folder);
      if (!isForNotices) return null;
      // Keyed by text, so a package that is installed twice in the same version appears once.
      const notices = new Map([...packages].map(noticeOf).map((notice) => [notice.text, notice]));
      const sorted = [...notices.keys()].sort().map((text) => notices.get(text));
      // A function, because `$` in a licence would have a special meaning in a replacement string.
      return { code: code.replace(MARK, () => JSON.stringify(sorted)), map: null };
    },
  };

  const inDevelopment: Plugin = {
    name: "open-source-notices-of-a-build",
    apply: "serve",
    async transform(code, id) {
      if (!code.includes(MARK)) return null;
      const { root } = this.environment.config;
      const { output } = (await build({
        root,
        logLevel: "error",
        build: { write: false },
      })) as Rolldown.RolldownOutput;
      const built = output.find((file) => file.type === "chunk" && file.facadeModuleId === id);
      return built?.type === "chunk" ? { code: built.code, map: null } : null;
    },
  };

  return [whenBuilt, inDevelopment];
}
