import { AppState } from "react-native";
import { fetch } from "#phone/http";
import { settings } from "#phone/settings";
import { Log } from "../Native/Log";
import type { EventDetails } from "./AnalyticsDispatcher";

type Hit =
  { type: "screen"; name: string } | ({ type: "event"; category: string; action: string } & EventDetails);
type Batch = (Hit & { time: string })[];

const SEND_AFTER_MS = 10_000;
const MOST_WAITING = 500;

/** Only server errors are worth a second try: a batch that was refused would be refused again. */
async function post(property: string, events: Batch): Promise<boolean> {
  try {
    const { status } = await fetch(settings.analytics.address, {
      method: "POST",
      headers: { "Content-Type": "application/json" },
      body: JSON.stringify({ property, events }),
    });
    return status < 500;
  } catch (error) {
    if (Log.P) Log.p("AnalyticsClient", `Events are kept for later: ${Log.inspect(error)}`);
    return false;
  }
}

/**
 * Sends reported events in batches. What cannot be sent goes with the next batch; when too much waits, the
 * oldest is dropped.
 */
export class AnalyticsClient {
  private waiting: Batch = [];
  private timer: ReturnType<typeof setTimeout> | undefined;
  private isSending = false;

  constructor(private readonly property: string) {
    AppState.addEventListener("change", (state) => {
      if (state === "background") void this.send();
    });
  }

  report(hit: Hit) {
    this.waiting = [...this.waiting, { ...hit, time: new Date().toISOString() }].slice(-MOST_WAITING);
    this.timer ??= setTimeout(() => void this.send(), SEND_AFTER_MS);
  }

  private async send() {
    clearTimeout(this.timer);
    this.timer = undefined;
    if (this.isSending || !this.waiting.length) return;
    this.isSending = true;
    const sent = this.waiting;
    if (await post(this.property, sent)) this.waiting = this.waiting.filter((hit) => !sent.includes(hit));
    this.isSending = false;
  }
}
