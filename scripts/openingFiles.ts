import { basename, dirname } from "node:path";
import type { Plugin, Rolldown } from "vite";
import { toScript } from "./toScript.ts";

type Options = {
  /** The module that the page loads first. It is small. */
  start: string;
  /** The module that loads the app. */
  app: string;
};

const OPENING = "opening";

/** All modules that must be loaded before this one can run. */
function neededBy(entry: string, context: Rolldown.ChunkingContext) {
  const importsOf = (id: string) => context.getModuleInfo(id)?.importedIds ?? [];
  const needed = new Set(importsOf(entry));
  for (const id of needed) for (const next of importsOf(id)) needed.add(next);
  return needed;
}

function groupOf(name: string, entry: string): Rolldown.CodeSplittingGroup {
  let needed: Set<string> | undefined;
  return {
    debugName: name,
    test: /./,
    name(id, context) {
      needed ??= neededBy(entry, context);
      return needed.has(id) ? name : null;
    },
  };
}

const chunksOf = (bundle: Rolldown.OutputBundle) =>
  Object.values(bundle).filter((file) => file.type === "chunk");

/** Without the text, the build would have another form than this plugin knows, and the app would not open. */
function replaceIn(chunks: Rolldown.OutputChunk[], text: string, replacement: string) {
  const containing = chunks.filter(({ code }) => code.includes(text));
  if (!containing.length) throw new Error(`No file of the build contains ${text}`);
  for (const chunk of containing) chunk.code = chunk.code.replaceAll(text, () => replacement);
}

/** The file from which others import what the script exports. */
const moduleNameOf = ({ fileName }: Rolldown.OutputChunk) =>
  `${dirname(fileName)}/opened-${basename(fileName)}`;

/** Code that completes when a script has run. */
const running = (address: string) =>
  `new Promise((onload,onerror)=>document.head.append(Object.assign(document.createElement("script"),{src:"${address}",onload,onerror})))`;

/**
 * Bundles the app's start into one file, and makes the page request it at once: each additional file takes time.
 * Without this plugin, the first cards come 35 % later.
 *
 * The file is a script, which accounts for half of that: Chromium stores the compiled code of scripts but not of
 * modules, and would compile them each time that the app is opened. All other files import from a small module,
 * which calls the script.
 */
export function openingFiles({ start, app }: Options): Plugin {
  /** False for developers' pages, which are built without the app's own page. */
  let isForApp = false;

  function findFiles(bundle: Rolldown.OutputBundle) {
    const opening = chunksOf(bundle).find(({ name }) => name === OPENING);
    const main = chunksOf(bundle).find(({ facadeModuleId }) => facadeModuleId === app);
    if (!opening || !main) throw new Error("The app's start has no files of its own in the build");
    return { opening, main };
  }

  return {
    name: "opening-files",
    apply: "build",

    config({ build }) {
      isForApp = !build?.rolldownOptions?.input;
      const groups = [groupOf("start", start), groupOf(OPENING, app)];
      return isForApp ? { build: { rolldownOptions: { output: { codeSplitting: { groups } } } } } : undefined;
    },

    augmentChunkHash: ({ name }) => (name === OPENING && isForApp ? toScript.toString() : undefined),

    generateBundle: {
      order: "post",
      handler(_options, bundle) {
        if (!isForApp) return;
        const { opening, main } = findFiles(bundle);
        const { fileName } = opening;
        const moduleName = moduleNameOf(opening);
        const loading = `import(\`./${basename(main.fileName)}\`)`;
        const others = chunksOf(bundle).filter((chunk) => chunk !== opening);
        replaceIn(others, basename(fileName), basename(moduleName));
        replaceIn(others, loading, `${running(`/${fileName}`)}.then(()=>${loading})`);

        const { script, module } = toScript(opening.code, this.parse(opening.code));
        opening.code = script;
        const map = bundle[`${fileName}.map`];
        if (map?.type === "asset") {
          const { mappings, ...rest } = JSON.parse(String(map.source));
          map.source = JSON.stringify({ ...rest, mappings: `;${mappings}` });
        }
        this.emitFile({ type: "asset", fileName: moduleName, source: module });
      },
    },

    transformIndexHtml: {
      order: "post",
      handler(_page, { bundle = {} }) {
        if (!isForApp) return;
        const { opening, main } = findFiles(bundle);
        const modules = [moduleNameOf(opening), main.fileName];
        const styles = [...(opening.viteMetadata?.importedCss ?? [])];
        return [
          { rel: "preload", as: "script", href: `/${opening.fileName}` },
          ...modules.map((file) => ({ rel: "modulepreload", crossorigin: true, href: `/${file}` })),
          ...styles.map((file) => ({ rel: "stylesheet", crossorigin: true, href: `/${file}` })),
        ].map((attrs) => ({ tag: "link", injectTo: "head", attrs }));
      },
    },
  };
}
