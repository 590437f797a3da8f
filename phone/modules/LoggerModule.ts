import { files } from "#phone/files";
import { inBrowser } from "../inBrowser";

const PATH = `${files.documents}/consoleLog.txt`;
const LIMIT = 256 * 1024;
const WRITE_AFTER_MS = 1000;

let text: Promise<string> | undefined;
let writes: Promise<unknown> = Promise.resolve();
let lines: string[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;

/** Removes the oldest lines. */
const shorten = (log: string) =>
  log.length > LIMIT ? log.slice(log.indexOf("\n", log.length - LIMIT) + 1) : log;

async function write() {
  clearTimeout(timer);
  timer = undefined;
  const added = lines.join("");
  lines = [];
  text = (text ?? files.readText(PATH).catch(() => "")).then((before) => shorten(before + added));
  const whole = await text;
  const written = writes.then(() => files.writeText(PATH, whole));
  writes = written.catch(() => {});
  await written;
}

function log(level: string) {
  return (message: string, tag: string) => {
    lines.push(`${new Date().toISOString()} ${level} ${tag}: ${message}\n`);
    if (inBrowser) timer ??= setTimeout(() => void write().catch(console.error), WRITE_AFTER_MS);
  };
}

export const LoggerModule = {
  D: inBrowser && __DEV__,
  P: inBrowser,
  d: log("D"),
  p: log("P"),

  /** `header` is written to the log before the path is returned. */
  async getLogPath(header?: unknown) {
    if (typeof header === "string" && header) lines.push(`${header}\n`);
    await write();
    return PATH;
  },

  async clear() {
    lines = [];
    text = Promise.resolve("");
    await write();
  },
};
