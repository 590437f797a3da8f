/*
 * Offers one way of sending in two forms: fetch gives the answer as text, fileClient as Base64.
 * Both rest on send, so both reject with its error when the network is lost, while a status such
 * as 401 counts as a normal answer.
 */
import { files } from "#phone/files";
import { toBase64 } from "./base64";
import { type ReceivedHeaders, send } from "./request";

export type HttpRequest = {
  method?: string;
  headers?: Record<string, string>;
  body?: string;
  canWait?: boolean;
};

export type HttpResponse = { ok: boolean; status: number; headers: ReceivedHeaders; text(): Promise<string> };
export type FileResponse = { status: number; data: string; headers: ReceivedHeaders };

export async function fetch(url: string, request: HttpRequest = {}): Promise<HttpResponse> {
  const { ok, status, headers, body } = await send(url, request);
  // The body has arrived in full by now, so text() needs no network and, unlike the browser's own,
  // can be called more than once.
  return { ok, status, headers, text: async () => new TextDecoder().decode(body) };
}

async function transfer(url: string, request: Parameters<typeof send>[1]): Promise<FileResponse> {
  const { status, headers, body } = await send(url, request);
  return { status, headers, data: toBase64(new Uint8Array(body)) };
}

/** For files. Answers are Base64 texts. Uploads are read from the phone's files; without a path they are empty. */
export const fileClient = {
  download: (url: string, headers: Record<string, string>) => transfer(url, { headers }),

  async upload(url: string, headers: Record<string, string>, filePath: string) {
    const body = filePath ? await files.readBytes(filePath) : new Uint8Array();
    return transfer(url, { method: "POST", headers, body: body as Uint8Array<ArrayBuffer> });
  },
};
