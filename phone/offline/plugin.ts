import { createHash } from "node:crypto";
import { fileURLToPath } from "node:url";
import type { Plugin } from "vite";

const WORKER = "service-worker.js";

/** Builds the service worker with the list of all files that the app may ask for. */
export const offline: Plugin = {
  name: "offline",
  apply: "build",
  enforce: "post",

  buildStart() {
    const id = fileURLToPath(new URL("./worker.ts", import.meta.url));
    this.emitFile({ type: "chunk", id, fileName: WORKER });
  },

  generateBundle(_options, bundle) {
    const worker = bundle[WORKER];
    if (worker?.type !== "chunk") throw new Error(`${WORKER} was not built`);
    const names = Object.keys(bundle).filter((name) => name.startsWith("assets/") && !name.endsWith(".map"));
    const page = bundle["index.html"];
    const version = createHash("sha256").update(names.sort().join());
    if (page?.type === "asset") version.update(page.source);
    worker.code = worker.code
      .replaceAll("__FILES__", JSON.stringify(names.map((name) => `/${name}`)))
      .replaceAll("__VERSION__", JSON.stringify(version.digest("hex").slice(0, 16)));
  },
};
