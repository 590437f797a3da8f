/*
 * Serves the built app from one folder. The start page is read anew for each request and gets the
 * page settings for the origin of the call. Other paths are resolved inside the folder and sent as
 * files: as a 304 if the browser has the same version, from the compressed copies if there is one,
 * or else streamed, whole or as a byte range. Whatever is no regular file ends in `notFound`.
 */
import { createReadStream, type Stats } from "node:fs";
import { readFile, stat } from "node:fs/promises";
import type { IncomingMessage, ServerResponse } from "node:http";
import { extname, join, resolve, sep } from "node:path";
import { pipeline } from "node:stream";
import { acceptedEncoding, html, notFound, send } from "../server/answers";
import { type Call, parseOrRefuse } from "../server/Call";
import { pageSettings } from "../settings";
import { PreparedFiles } from "./PreparedFiles";
import { withSettings } from "./withSettings";

export type Pages = (call: Call, request: IncomingMessage, response: ServerResponse) => Promise<void>;

const TYPES: Record<string, string> = {
  ".css": "text/css; charset=utf-8",
  ".html": "text/html; charset=utf-8",
  ".ico": "image/x-icon",
  ".jpg": "image/jpeg",
  ".js": "text/javascript; charset=utf-8",
  ".json": "application/json; charset=utf-8",
  ".map": "application/json; charset=utf-8",
  ".mp4": "video/mp4",
  ".png": "image/png",
  ".svg": "image/svg+xml",
  ".txt": "text/plain; charset=utf-8",
  ".wasm": "application/wasm",
  ".webm": "video/webm",
  ".webmanifest": "application/manifest+json",
  ".webp": "image/webp",
  ".woff": "font/woff",
  ".woff2": "font/woff2",
};

/** The file for a path. Undefined if it lies outside the folder. */
function fileIn(folder: string, path: string): string | undefined {
  // Decoded before it is resolved, so that "%2e%2e" counts as ".." in the check below.
  const file = resolve(join(folder, parseOrRefuse(path, decodeURIComponent)));
  // The separator matters: without it, a neighbour such as "dist-old" would pass as part of
  // "dist".
  return file.startsWith(folder + sep) && !file.includes("\0") ? file : undefined;
}

/**
 * A file that cannot be read counts as missing.
 */
const statusOf = (file: string) => stat(file).catch(() => undefined);

/** First and last byte of the requested range, or "beyond" if the file is shorter. */
function rangeOf(header: string | undefined, size: number) {
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(header ?? "") ?? [];
  // Without a header, or with a form not handled here such as several ranges, the whole file is
  // sent.
  if (!first && !last) return;
  // With a size of 10, "bytes=-2" means the last two bytes and starts at 8, while "bytes=-20"
  // starts at 0.
  const start = first ? Number(first) : Math.max(0, size - Number(last));
  const end = first && last ? Math.min(Number(last), size - 1) : size - 1;
  // With a size of 10, "bytes=2-99" ends at 9, but "bytes=10-" starts after the last byte and is
  // "beyond".
  return start <= end ? { start, end } : "beyond";
}

/** Files in /assets/ have a hash of their content in their names, so they never change. */
const cachingOf = (path: string) =>
  path.startsWith("/assets/") ? "public, max-age=31536000, immutable" : "no-cache";

export function builtPages(dist: string): Pages {
  const folder = resolve(dist);
  const prepared = new PreparedFiles(folder);

  async function sendPage(call: Call, request: IncomingMessage, response: ServerResponse) {
    const page = await readFile(join(folder, "index.html"), "utf8").catch(() => undefined);
    const answer = page
      ? html(withSettings(page, pageSettings(call.origin)))
      : {
          ...html("<!doctype html><title>Halvex Kinetra</title><p>The app is not built yet: run npm start."),
          status: 503,
        };
    await send(request, response, { ...answer, headers: { ...answer.headers, "Cache-Control": "no-cache" } });
  }

  function sendFile(file: string, status: Stats, request: IncomingMessage, response: ServerResponse) {
    const path = request.url ?? "";
    // Size and modification time in base 36, so the tag changes with the file without reading its
    // content.
    const tag = `"${status.size.toString(36)}-${status.mtimeMs.toString(36)}"`;
    const headers = {
      "Content-Type": TYPES[extname(file)] ?? "application/octet-stream",
      "Cache-Control": cachingOf(path),
      "X-Content-Type-Options": "nosniff",
      ETag: tag,
      Vary: "Accept-Encoding",
    };
    // Comes before the range, so a browser with the current version gets no body at all.
    if (request.headers["if-none-match"] === tag) return response.writeHead(304, headers).end();

    const encoding = acceptedEncoding(request);
    const range = rangeOf(request.headers.range, status.size);
    // Ranges count the bytes of the uncompressed file, so a compressed copy serves only whole
    // requests.
    const small = encoding && !range && prepared.find(file, status.mtimeMs, encoding);
    if (small) {
      response.writeHead(200, { ...headers, "Content-Encoding": encoding, "Content-Length": small.length });
      return response.end(small);
    }
    if (range === "beyond")
      return response.writeHead(416, { "Content-Range": `bytes */${status.size}` }).end();
    // Both ends are inclusive, hence the 1 added to the length. An empty file has the end -1 and
    // so the length 0.
    const { start, end } = range ?? { start: 0, end: status.size - 1 };
    response.writeHead(range ? 206 : 200, {
      ...headers,
      "Accept-Ranges": "bytes",
      "Content-Length": end - start + 1,
      ...(range && { "Content-Range": `bytes ${start}-${end}/${status.size}` }),
    });
    // An empty file must stop here, because a stream cannot be opened with the end -1.
    if (request.method === "HEAD" || !status.size) return response.end();
    // `pipeline` closes the file when the client leaves early. The empty callback takes that
    // error, as the headers are already sent.
    pipeline(createReadStream(file, { start, end }), response, () => {});
  }

  return async (call, request, response) => {
    const { pathname } = call.url;
    // Both names go to `sendPage`, since the raw index.html would lack its settings.
    if (pathname === "/" || pathname === "/index.html") return sendPage(call, request, response);
    const file = fileIn(folder, pathname);
    const status = file ? await statusOf(file) : undefined;
    if (file && status?.isFile()) sendFile(file, status, request, response);
    else await send(request, response, notFound);
  };
}
