/*
 * Writes lines to the console and to the native logger on two levels, D and P, and turns values
 * into short texts for them. The levels are read from the native module once, while this module
 * loads. `Log.d` and `Log.p` throw if their level is off, so callers test it first or use
 * `taggedLog`.
 */
import { NativeModules } from "react-native";

type NativeLogger = {
  D: boolean;
  P: boolean;
  d(message: string, tag: string): void;
  p(message: string, tag: string): void;
  getLogPath(option?: unknown): Promise<string>;
  clear(): Promise<void>;
};

const LoggerModule: NativeLogger = NativeModules.LoggerModule;

const LIST_PREVIEW = 20;

function inspectNested(value: unknown): unknown {
  if (Array.isArray(value)) return `[${value.length}]`;
  if (value instanceof Error) return String(value);
  return typeof value === "object" && value !== null ? "{…}" : value;
}

/**
 * Goes one level deep: { a: [1, 2], b: {} } becomes { a: "[2]", b: "{…}" }. A list of 25 shows 20
 * items and then "… 25 in all".
 */
function inspectShallow(value: object): unknown {
  if (Array.isArray(value)) {
    const shown = value.slice(0, LIST_PREVIEW).map(inspectNested);
    return value.length > LIST_PREVIEW ? [...shown, `… ${value.length} in all`] : shown;
  }
  return Object.fromEntries(Object.entries(value).map(([key, one]) => [key, inspectNested(one)]));
}

function inspect(value: unknown, full = false): string {
  // Errors come first, because JSON would leave out their message and stack.
  if (value instanceof Error) return full ? (value.stack ?? String(value)) : String(value);
  if (typeof value !== "object" || value === null) return String(value);
  // An object that contains itself can be shown in short, where nested objects are not followed,
  // but makes `JSON.stringify` throw if `full` is set.
  return JSON.stringify(full ? value : inspectShallow(value));
}

const line = (tag: string, message: string) => `${new Date().toISOString()} - ${tag} - ${message}`;

/** Test `Log.D` or `Log.P` before a call, so that no text is built while the level is off. */
export const Log = {
  D: LoggerModule.D,
  P: LoggerModule.P,
  LOGFILE: "consoleLog.txt",

  d(tag: string, message: string) {
    const text = line(tag, message);
    if (!Log.D) throw new Error(`Log - d(): Trying to log [${text}] while Debug logging not enabled.`);
    console.debug(text);
    // The native logger takes the message first and the tag second, the reverse of this method.
    LoggerModule.d(message, tag);
  },

  p(tag: string, message: string) {
    const text = line(tag, message);
    if (!Log.P) throw new Error(`Log - p(): Trying to log [${text}] while Production logging not enabled.`);
    console.log(text);
    LoggerModule.p(message, tag);
  },

  inspect,

  getLogPath: (option?: unknown) => LoggerModule.getLogPath(option),

  clear: () => LoggerModule.clear(),
};

/** For texts that cost little to build: these functions test the level themselves. */
export const taggedLog = (tag: string) => ({
  debug(message: string) {
    if (Log.D) Log.d(tag, message);
  },
  log(message: string) {
    if (Log.P) Log.p(tag, message);
  },
});
