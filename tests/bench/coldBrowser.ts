/*
 * Runs Chromium with one profile folder and exchanges DevTools protocol messages with it over two
 * pipes. startBrowser opens a blank tab and attaches to it, so that later calls of ask go to that
 * tab. Requests and answers find each other by number through a shared map. The caller ends with
 * close, which returns once the process has exited.
 */
import { spawn } from "node:child_process";
import { once } from "node:events";
import type { Readable, Writable } from "node:stream";
import { findChromium } from "../../scripts/browsers.mjs";

// biome-ignore lint/suspicious/noExplicitAny: each method has an answer of its own
type Answer = { id?: number; result: any; error?: { message: string } };

const ARGUMENTS = ["--headless=new", "--no-sandbox", "--no-first-run", "--disable-background-networking"];

/**
 * Starts a browser that is told only what is needed. Libraries that drive browsers also ask for all messages and
 * stack traces, and pages open noticeably later then.
 */
export async function startBrowser(profile: string) {
  const browser = spawn(
    findChromium()!,
    [
      ...ARGUMENTS,
      `--user-data-dir=${profile}`,
      "--window-size=390,844",
      "--remote-debugging-pipe",
      "about:blank",
    ],
    { stdio: ["ignore", "ignore", "ignore", "pipe", "pipe"] },
  );
  const [requests, answers] = browser.stdio.slice(3) as [Writable, Readable];
  const waiting = new Map<number, (answer: Answer) => void>();
  let text = "";
  // A chunk can end inside a message, so whatever follows the last zero byte waits in text for the
  // next chunk. Events carry no id and are dropped.
  answers.setEncoding("utf8").on("data", (part: string) => {
    const messages = (text + part).split("\0");
    text = messages.pop()!;
    for (const answer of messages.map((message): Answer => JSON.parse(message)))
      if (answer.id) waiting.get(answer.id)?.(answer);
  });

  let sessionId: string | undefined;
  async function ask(method: string, params: object = {}) {
    // Answered entries stay in the map because its size gives the next id; deleting them would
    // hand out a number twice.
    const id = waiting.size + 1;
    requests.write(`${JSON.stringify({ id, method, params, sessionId })}\0`);
    const { result, error } = await new Promise<Answer>((resolve) => waiting.set(id, resolve));
    if (error) throw new Error(`${method}: ${error.message}`);
    return result;
  }

  const { targetId } = await ask("Target.createTarget", { url: "about:blank" });
  ({ sessionId } = await ask("Target.attachToTarget", { targetId, flatten: true }));

  return {
    ask,
    async close() {
      const ended = once(browser, "exit");
      // Without a session id the command is meant for the browser, not for the tab.
      sessionId = undefined;
      await ask("Browser.close");
      await ended;
    },
  };
}
