import type { Plugin, Rolldown } from "vite";

type Options = {
  /** The page's own module, which stays small. */
  start: string;
  /** What it goes on to load. */
  app: string;
};

/** What the app always needs, file by file: each holds what those above have left. */
const FILES: Record<string, RegExp> = {
  react: /node_modules.(react|react-dom|scheduler)\//,
  packages: /node_modules/,
  framework: /Components.Frameworks/,
  app: /./,
};

/** All that a module needs before it runs. */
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

/** Each file costs the opening app time: these are few, and the page asks for them at once. */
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
