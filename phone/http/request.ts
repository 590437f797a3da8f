import { phone } from "../controls";
import { splashScreen } from "../screen/splash";

/**
 * A browser keeps "User-Agent" to itself, refuses values beyond Latin-1 and cuts blanks at their ends. Those headers
 * travel in this one, as percent-encoded JSON: x-phone-headers: %7B%22User-Agent%22%3A%22...%22%7D. The services unpack
 * it.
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

/** Names of headers are in lower case. */
export type ReceivedHeaders = { map: Record<string, string[]> };

type Reply = { status: number; ok: boolean; headers: ReceivedHeaders; body: ArrayBuffer };

/** A large answer that may wait is not read while the app opens: that would hold up what is stored. */
type Sent = RequestInit & { headers?: Record<string, string>; canWait?: boolean };

/** Rejects when the network is lost, on the way as well. */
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
      credentials: "omit", // else the browser shows its own sign-in dialog for a refusal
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
