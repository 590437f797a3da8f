import { phone } from "../controls";
import { splashScreen } from "../screen/splash";

/**
 * Browsers do not let pages set "User-Agent", refuse values with characters beyond Latin-1, and trim blanks.
 * Such headers are sent together in this one, as percent-encoded JSON: x-phone-headers: %7B%22User-
 * Agent%22%3A%22...%22%7D. Our services unpack it.
 */
const CARRIER = "x-phone-headers";
const BEYOND_LATIN_1 = /[\u0100-\uffff]/;

const needsCarrier = ([name, value]: [string, string]) =>
  name.toLowerCase() === "user-agent" || BEYOND_LATIN_1.test(value) || value !== value.trim();

function packHeaders(headers: Record<string, string> = {}): Record<string, string> {
  const all = Object.entries(headers);
  const carried = all.filter(needsCarrier);
  if (!carried.length) return headers;
  const plain = all.filter((header) => !needsCarrier(header));
  return {
    ...Object.fromEntries(plain),
    [CARRIER]: encodeURIComponent(JSON.stringify(Object.fromEntries(carried))),
  };
}

/** Header names are in lower case. */
export type ReceivedHeaders = { map: Record<string, string[]> };

type Reply = { status: number; ok: boolean; headers: ReceivedHeaders; body: ArrayBuffer };

/** With `canWait`, a large answer is not read while the app opens: that would delay reading what is stored. */
type Sent = RequestInit & { headers?: Record<string, string>; canWait?: boolean };

/** Also rejects if the network is lost during the request. */
export async function send(url: string, { headers, canWait, ...request }: Sent): Promise<Reply> {
  const lost = () => new TypeError("Network request failed");
  if (!phone.state.network) throw lost();
  const stop = new AbortController();
  const watch = phone.on("network", (connected) => connected || stop.abort());
  try {
    const response = await globalThis.fetch(url, {
      ...request,
      headers: packHeaders(headers),
      signal: stop.signal,
      cache: "no-store",
      credentials: "omit", // otherwise the browser would show its own sign-in dialog after a 401
    });
    const map = Object.fromEntries([...response.headers].map(([name, value]) => [name, [value]]));
    if (canWait) await splashScreen.gone();
    const body = await response.arrayBuffer();
    return { status: response.status, ok: response.ok, headers: { map }, body };
  } catch (error) {
    throw stop.signal.aborted || error instanceof TypeError ? Object.assign(lost(), { cause: error }) : error;
  } finally {
    watch.remove();
  }
}
