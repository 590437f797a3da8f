/*
 * Sends the phone's requests to a real server on this machine. The server leaves the latest
 * request and its body in shared variables, which a test reads after its own answer has come, so
 * the tests must run one after another. Apart from /never, every path gets the same answer: 401,
 * an Expires header and three bytes.
 */
import { createServer, type IncomingMessage, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { afterAll, afterEach, beforeAll, expect, test } from "vitest";
import { files } from "#phone/files";
import { fetch, fileClient } from "#phone/http";
import { phone } from "../controls";

let server: Server;
let address: string;
let last: IncomingMessage;
let received: Buffer;

beforeAll(async () => {
  server = createServer(async (request, response) => {
    last = request;
    received = Buffer.concat(await request.toArray());
    // Leaves the request open, so that the network can be lost in the middle of it.
    if (request.url === "/never") return;
    response.writeHead(401, { Expires: "Thu, 01 Jan 2026 00:00:00 GMT" }).end(Buffer.from([0, 255, 128]));
  });
  // Port 0 lets the system choose a free port, which is known only once the server listens.
  await new Promise<void>((resolve) => server.listen(0, "127.0.0.1", resolve));
  address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});

afterAll(() => {
  server.closeAllConnections();
  server.close();
});
afterEach(() => phone.set({ network: true }));

test("headers that a browser would lose arrive packed, the others as they are", async () => {
  const headers = { Accept: "text/plain", "User-Agent": "fna1.0.0", password: "пароль ", filename: "é" };
  const response = await fetch(address, { method: "DELETE", headers });
  expect(response).toMatchObject({ ok: false, status: 401 });
  expect(response.headers.map.expires).toEqual(["Thu, 01 Jan 2026 00:00:00 GMT"]);
  expect(last.headers).toMatchObject({ accept: "text/plain", filename: "é" });
  expect(last.headers.password).toBeUndefined();
  expect(JSON.parse(decodeURIComponent(last.headers["x-phone-headers"] as string))).toEqual({
    "User-Agent": "fna1.0.0",
    password: "пароль ",
  });
});

test("files go out as they are and come in as Base64", async () => {
  // The array keeps only the low eight bits, so index 300 becomes 44 and every byte value occurs.
  const bytes = new Uint8Array(100_000).map((_, i) => i);
  await files.writeBytes("/documents/a", bytes);
  const { data } = await fileClient.upload(address, {}, "/documents/a");
  expect(last.method).toBe("POST");
  expect(received.equals(bytes)).toBe(true);
  // Base64 of the server's bytes 0, 255 and 128.
  expect(data).toBe("AP+A");
});

test("a lost network fails every request, one under way as well", async () => {
  const underWay = fetch(`${address}/never`);
  // The expectation is attached before the network goes, so the rejection finds a handler as soon
  // as it comes.
  const failure = expect(underWay).rejects.toThrow("Network request failed");
  await new Promise((resolve) => server.once("request", resolve));
  phone.set({ network: false });
  await failure;
  await expect(fileClient.download(address, {})).rejects.toThrow("Network request failed");
});
