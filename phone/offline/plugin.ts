/*
 * Adds the service worker to a Vite build and tells it which files to store. `buildStart` emits
 * the worker as a chunk of its own; once the bundle is complete, `generateBundle` splits the
 * assets into two lists and puts them and a version in place of the placeholders in the worker's
 * code.
 */
import { createHash } from "node:crypto";
import { fileURLToPath } from "node:url";
import type { Plugin } from "vite";

const WORKER = "service-worker.js";

type Options = {
  /** Files that most users never need. They are stored only after they have been used. */
  whenUsed: RegExp;
};

/** Builds the service worker, with a list of all files of the app. */
export const offline = ({ whenUsed }: Options): Plugin => ({
  name: "offline",
  apply: "build",
  enforce: "post",

  buildStart() {
    const id = fileURLToPath(new URL("./worker.ts", import.meta.url));
    // The fixed name has no hash, because the page registers the worker under the same address
    // after every build.
    this.emitFile({ type: "chunk", id, fileName: WORKER });
  },

  generateBundle: {
    order: "post",
    handler(_options, bundle) {
      const worker = bundle[WORKER];
      if (worker?.type !== "chunk") throw new Error(`${WORKER} was not built`);
      const names = Object.keys(bundle).filter(
        (name) => name.startsWith("assets/") && !name.endsWith(".map"),
      );
      const isForFew = (name: string) => {
        const file = bundle[name];
        const sources = file.type === "chunk" ? file.moduleIds : file.originalFileNames;
        // A single source that does not match makes the file one that is always stored. So does an
        // empty list of sources, for which `every` alone would give true.
        return sources.length > 0 && sources.every((source) => whenUsed.test(source));
      };
      const list = (files: string[]) => JSON.stringify(files.map((name) => `/${name}`));
      const page = bundle["index.html"];
      // Sorted, so that the version depends on which files there are and not on their order in the
      // bundle.
      const version = createHash("sha256").update(names.sort().join());
      // The page is called index.html whatever it contains, so its content has to count as well.
      if (page?.type === "asset") version.update(page.source);
      worker.code = worker.code
        .replaceAll("__FILES__", list(names.filter((name) => !isForFew(name))))
        .replaceAll("__WHEN_USED__", list(names.filter(isForFew)))
        .replaceAll("__VERSION__", JSON.stringify(version.digest("hex").slice(0, 16)));
    },
  },
});
