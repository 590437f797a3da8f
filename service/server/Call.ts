import type { IncomingMessage } from "node:http";
import type { Service } from "../Service";
import { Refusal, refused } from "./answers";

/** The longest file that the app sends is its log, with 256 K characters. */
const FILE_LIMIT = 2 * 1024 * 1024;
const JSON_LIMIT = 256 * 1024;
const HOST = /^[\w.-]+(:\d+)?$|^\[[\da-f:]+\](:\d+)?$/i;

type Kinds = { string: string; number: number; boolean: boolean; object: Record<string, unknown> };
type Shape = Record<string, keyof Kinds>;
type Fields<S extends Shape> = Record<string, unknown> & { [K in keyof S]: Kinds[S[K]] };

const kindOf = (value: unknown) => (value === null || Array.isArray(value) ? "none" : typeof value);

/** Throws a refusal if `value` is no record or lacks one of these fields. */
export function fieldsOf<S extends Shape>(value: unknown, shape: S): Fields<S> {
  const record = value as Record<string, unknown>;
  const fits = ([name, kind]: [string, string]) =>
    Object.hasOwn(record, name) && kindOf(record[name]) === kind;
  if (kindOf(value) === "object" && Object.entries(shape).every(fits)) return record as Fields<S>;
  throw new Refusal(refused("invalidField"));
}

/** Answers with a refusal if the text cannot be parsed. */
export function parseOrRefuse<T>(text: string, reader: (text: string) => T): T {
  try {
    return reader(text);
  } catch {
    throw new Refusal(refused("invalidField"));
  }
}

/** The phone sends some headers packed into one, because browsers do not allow them separately. */
function unpackHeaders({ headers }: IncomingMessage) {
  const packed = headers["x-phone-headers"];
  if (typeof packed !== "string") return headers;
  const carried = Object.entries(
    fieldsOf(parseOrRefuse(parseOrRefuse(packed, decodeURIComponent), JSON.parse), {}),
  );
  return {
    ...headers,
    ...Object.fromEntries(carried.map(([name, value]) => [name.toLowerCase(), String(value)])),
  };
}

/** The server's address as the client knows it. Addresses in answers must begin with it. */
function originOf({ headers }: IncomingMessage): string {
  const host = headers.host ?? "";
  if (!HOST.test(host)) throw new Refusal({ status: 400 });
  return `${headers["x-forwarded-proto"] === "https" ? "https" : "http"}://${host}`;
}

/** A request, with everything that handlers need. */
export class Call {
  readonly method: string;
  readonly origin: string;
  readonly url: URL;
  readonly headers: IncomingMessage["headers"];
  params: Record<string, string> = {};

  constructor(
    readonly service: Service,
    private readonly request: IncomingMessage,
  ) {
    this.method = request.method ?? "GET";
    this.origin = originOf(request);
    this.url = parseOrRefuse(this.origin + request.url, (address) => new URL(address));
    this.headers = unpackHeaders(request);
  }

  async bytes(limit = FILE_LIMIT): Promise<Buffer> {
    const chunks: Buffer[] = [];
    let length = 0;
    for await (const chunk of this.request) {
      length += chunk.length;
      if (length > limit) throw new Refusal({ status: 413, headers: { Connection: "close" } });
      chunks.push(chunk);
    }
    return Buffer.concat(chunks);
  }

  async json(): Promise<unknown> {
    return parseOrRefuse((await this.bytes(JSON_LIMIT)).toString(), JSON.parse);
  }

  async fields<S extends Shape>(shape: S): Promise<Fields<S>> {
    return fieldsOf(await this.json(), shape);
  }
}
