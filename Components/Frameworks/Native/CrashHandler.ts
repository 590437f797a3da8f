/*
 * Puts a handler in front of the global one that sends an error to the native reporter, with its
 * frames translated back to the source. An error passes the consent check, the loading of the
 * symbols, the parsing of its stack and the translation, in that order. A failure on the way is
 * logged and ends the report, but the previous handler still gets the error.
 */
import { globalErrors } from "#phone/errors";
import { files } from "#phone/files";
import { Log } from "./Log";
import { type CrashFrame, NativeFabricModule } from "./NativeFabricModule";
import type { SymbolMap } from "./SymbolMap";

const TRANSLATED_FRAMES = 10;

const log = (message: string, error: unknown) => {
  if (Log.P) Log.p("CrashHandler", `${message}: ${Log.inspect(error)}`);
};

async function parseStack(error: Error): Promise<CrashFrame[]> {
  const { parse } = await import("stacktrace-parser");
  return parse(error.stack ?? "").map(({ file, lineNumber, column, methodName }) => ({
    fileName: file || "<unknown file name>",
    lineNumber: lineNumber ?? 0,
    columnNumber: column ?? 0,
    functionName: methodName === "<unknown>" ? "<unknown function name>" : methodName,
  }));
}

/**
 * The empty list lets `flatMap` drop a frame that has no name in the source.
 */
function translate(frame: CrashFrame, symbols: SymbolMap): CrashFrame[] {
  const found = symbols.find(frame);
  if (!found?.name) return [];
  const { source, line, column, name } = found;
  return [
    { fileName: `${source}@${line},${column}`, lineNumber: line, columnNumber: column, functionName: name },
  ];
}

async function loadSymbols() {
  try {
    const { SymbolMap } = await import("./SymbolMap");
    return new SymbolMap(await files.readAsset("source.map"));
  } catch (error) {
    log("Error while loading source map", error);
    return null;
  }
}

async function report(error: unknown) {
  try {
    if (!(await NativeFabricModule.isCrashlyticsEnabled())) return;
    const symbols = await loadSymbols();
    if (!symbols) return;
    const parsed = await parseStack(error as Error);
    const translated = parsed.slice(0, TRANSLATED_FRAMES).flatMap((frame) => translate(frame, symbols));
    // If one of the first ten frames is translated, only translated ones are sent; otherwise the
    // whole parsed stack is.
    const frames = translated.length ? translated : parsed;
    // Without a stack there is no first frame: reading its name throws, and the catch ends the
    // report.
    NativeFabricModule.recordCustomException(frames[0].functionName, (error as Error).message, frames);
  } catch (failure) {
    log("Error while handling exception", failure);
  }
}

/** Reports every uncaught error, then passes it on to the handler that was there before. */
export function initCrashHandler() {
  // A second call would find this handler here and report an error twice.
  const previous = globalErrors.getGlobalHandler();
  globalErrors.setGlobalHandler((error) => {
    void report(error).finally(() => previous(error, true));
  });
}
