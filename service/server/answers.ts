/*
 * Describes answers as plain values and writes them to the connection. Handlers return an `Answer`
 * or throw a `Refusal` that carries one, and neither touches the response. `send` then adds the
 * common headers, the length and, for long bodies, compression.
 */
import type { IncomingMessage, OutgoingHttpHeaders, ServerResponse } from "node:http";
import { promisify } from "node:util";
import { brotliCompress, constants, gzip } from "node:zlib";

export type Answer = { status: number; headers?: OutgoingHttpHeaders; body?: string | Uint8Array };

export const json = (value: unknown, headers?: OutgoingHttpHeaders): Answer => ({
  status: 200,
  headers: { "Content-Type": "application/json; charset=utf-8", ...headers },
  body: JSON.stringify(value),
});

export const html = (body: string): Answer => ({
  status: 200,
  headers: { "Content-Type": "text/html; charset=utf-8" },
  body,
});

export const png = (body: Uint8Array): Answer => ({
  status: 200,
  headers: { "Content-Type": "image/png" },
  body,
});

/**
 * This object and the constants below are shared between requests, so they must not be changed.
 */
export const done: Answer = { status: 200 };
export const notFound: Answer = { status: 404 };
/** Has no body, which tells the client that the sign-in is no longer valid. */
export const tokenRefused: Answer = { status: 401 };

const REASONS = {
  emailInUse: "RQX400300",
  invalidField: "RQX400101",
  wrongPassword: "RQX400201",
  accountServer: "RQX600100",
};

/**
 * The status has to follow the spread, because `json` sets 200. The outer code stays the same, and
 * the particular one is in the details.
 */
export const refusedWith = (code: string, status = 400): Answer => ({
  ...json({ code: "RQX400000", details: [{ code }] }),
  status,
});

export const refused = (reason: keyof typeof REASONS, status?: number) =>
  refusedWith(REASONS[reason], status);

/** Handlers can throw it to answer immediately. */
export class Refusal extends Error {
  constructor(readonly answer: Answer) {
    super(`Refused with status ${answer.status}`);
  }
}

const WORTH_COMPRESSING = 16_384;

/**
 * Effort has a different scale for each: brotli goes up to 11, gzip up to 9.
 */
const compressors = {
  br: (body: string | Uint8Array, quality: number) =>
    promisify(brotliCompress)(body, { params: { [constants.BROTLI_PARAM_QUALITY]: quality } }),
  gzip: (body: string | Uint8Array, level: number) => promisify(gzip)(body, { level }),
};
export type Encoding = keyof typeof compressors;

export const compress = (encoding: Encoding, body: string | Uint8Array, effort: number) =>
  compressors[encoding](body, effort);

export function acceptedEncoding(request: IncomingMessage): Encoding | undefined {
  // "gzip;q=0.8, br" is split into "gzip", "q=0.8" and "br". Brotli is then chosen, because it is
  // tried first, whatever the client's order.
  const accepted = String(request.headers["accept-encoding"] ?? "").split(/[,;\s]+/);
  return (["br", "gzip"] as const).find((encoding) => accepted.includes(encoding));
}

export async function send(request: IncomingMessage, response: ServerResponse, answer: Answer) {
  const { status, headers, body = "" } = answer;
  const encoding = body.length > WORTH_COMPRESSING ? acceptedEncoding(request) : undefined;
  // Made a buffer even without compression, because Content-Length counts bytes and not
  // characters: "é" is one character but two bytes.
  const content = encoding ? await compress(encoding, body, 1) : Buffer.from(body);
  // An answer's own headers can replace the first two, but not the length, which must fit the
  // content.
  response.writeHead(status, {
    "Cache-Control": "no-store",
    "X-Content-Type-Options": "nosniff",
    ...headers,
    "Content-Length": content.length,
    ...(encoding && { "Content-Encoding": encoding, Vary: "Accept-Encoding" }),
  });
  response.end(content);
}
