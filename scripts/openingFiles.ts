import type { Plugin, Rolldown } from "vite";

type Options = {
  /** The page's own module, which stays small. */
  start: string;
  /** What it goes on to load. */
  app: string;
};

/** All that a module needs before it runs. */
function neededBy(entry: string, context: Rolldown.ChunkingContext) {
  const importsOf = (id: string) => context.getModuleInfo(id)?.importedIds ?? [];
  const needed = new Set(importsOf(entry));
  for (const id of needed) for (const next of importsOf(id)) needed.add(next);
  return needed;
}

function groupOf(name: string, entry: string, test?: RegExp): Rolldown.CodeSplittingGroup {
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

/** Each file costs the opening app time: what it always needs comes in a few, and the page asks for them at once. */
export const openingFiles = ({ start, app }: Options): Plugin => ({
  name: "opening-files",
  apply: "build",

  config: () => ({
    build: {
      rolldownOptions: {
        output: {
          codeSplitting: {
            groups: [
              groupOf("start", start),
              groupOf("react", app, /node_modules.(react|react-dom|scheduler)\//),
              groupOf("packages", app, /node_modules/),
              groupOf("framework", app, /Components.Frameworks/),
              groupOf("app", app),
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
        .filter(
          (file) =>
            path === "/index.html" && ["react", "packages", "framework", "app"].includes(file.name ?? ""),
        )
        .map(({ fileName }) => ({
          tag: "link",
          injectTo: "head",
          attrs: { rel: "modulepreload", crossorigin: true, href: `/${fileName}` },
        })),
  },
});
