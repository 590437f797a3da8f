import { readFile } from "node:fs/promises";
import type { Server } from "node:http";
import { join } from "node:path";
import { html, send } from "../server/answers";
import { pageSettings } from "../settings";
import type { Pages } from "./built";
import { withSettings } from "./withSettings";

/** A list of files that Vite must not hand out would replace its own, so it is added to that one. */
async function startVite(root: string, server: Server) {
  const { createServer, resolveConfig } = await import("vite");
  const { deny } = (await resolveConfig({ root, configFile: false }, "serve")).server.fs;
  const fs = { deny: [...deny, "kept.jsonl"] };
  return createServer({ root, appType: "mpa", server: { middlewareMode: true, hmr: { server }, fs } });
}

/** Serves the sources with hot reload, on the same port. */
export function developmentPages(root: string, server: Server) {
  const starting = startVite(root, server);

  const pages: Pages = async (call, request, response) => {
    const vite = await starting;
    if (!["/", "/index.html"].includes(call.url.pathname)) return vite.middlewares(request, response);
    const page = withSettings(await readFile(join(root, "index.html"), "utf8"), pageSettings(call.origin));
    await send(request, response, html(await vite.transformIndexHtml(request.url ?? "/", page)));
  };
  return { pages, close: async () => (await starting).close() };
}
