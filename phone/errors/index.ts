import { onDatabaseEvent } from "../database/events";
import { inBrowser } from "../inBrowser";
import { keptFacts } from "../keptFacts";

export type ErrorHandler = (error: unknown, isFatal?: boolean) => void;

/** A real phone would close the app here. The next start is told that it crashed. */
let handler: ErrorHandler = (error, isFatal) => {
  console.error(error);
  if (isFatal) keptFacts.write("crashed", true);
};

/** Takes all errors that nobody has caught. */
export const globalErrors = {
  getGlobalHandler: () => handler,
  setGlobalHandler(next: ErrorHandler) {
    handler = next;
  },
  report(error: unknown) {
    handler(error, true);
  },
  onUnhandledRejection(listener: (error: unknown) => void) {
    if (inBrowser) window.addEventListener("unhandledrejection", ({ reason }) => listener(reason));
    else process.on("unhandledRejection", listener);
  },
};

/** After another window has taken over the databases, errors are to be expected and are no crash. */
onDatabaseEvent(({ event }) => {
  if (event === "taken") globalErrors.setGlobalHandler(() => {});
});

/** Browsers report this although nothing is wrong. */
const isHarmless = (message: string) => message.startsWith("ResizeObserver loop");

if (inBrowser)
  window.addEventListener("error", ({ error, message }) => {
    if (!isHarmless(message)) globalErrors.report(error ?? new Error(message));
  });
