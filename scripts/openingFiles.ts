import type { Plugin, Rolldown } from "vite";

type Options = {
  /** The module that the page loads first. It is small. */
  start: string;
  /** The module that loads the app. */
  app: string;
};

/** Files with everything that the app needs at its start. A module goes into the first file that matches. */
const FILES: Record<string, RegExp> = {
  react: /node_modules.(react|react-dom|scheduler)\//,
  packages: /node_modules/,
  framework: /Components.Frameworks/,
  app: /./,
};

/** All modules that must be loaded before this one can run. */
function neededBy(entry: string, context: Rolldown.ChunkingContext) {
  const importsOf = (id: string) => context.getModuleInfo(id)?.importedIds ?? [];
  const needed = new Set(importsOf(entry));
  for (const id of needed) for (const next of importsOf(id)) needed.add(next);
  return needed;
}

function groupOf(name: string, entry: string, test: RegExp): Rolldown.CodeSplittingGroup {
  let needed: Set<string> | undefined;
  return {
    debugName: name,
    test,
    name(id, context) {
      needed ??= neededBy(entry, context);
      return needed.has(id) ? name : null;
    },
  };
}

/**
 * Bundles the app's start into a few files, and makes the page request them all at once: each additional file
 * takes time.
 */
export const openingFiles = ({ start, app }: Options): Plugin => ({
  name: "opening-files",
  apply: "build",

  config: () => ({
    build: {
      rolldownOptions: {
        output: {
          codeSplitting: {
            groups: [
              groupOf("start", start, /./),
              ...Object.entries(FILES).map(([name, test]) => groupOf(name, app, test)),
            ],
          },
        },
      },
    },
  }),

  transformIndexHtml: {
    order: "post",
    handler: (_page, { path, bundle = {} }) =>
      Object.values(bundle)
        .filter(({ name }) => path === "/index.html" && name && Object.hasOwn(FILES, name))
        .map(({ fileName }) => ({
          tag: "link",
          injectTo: "head",
          attrs: { rel: "modulepreload", crossorigin: true, href: `/${fileName}` },
        })),
  },
});
