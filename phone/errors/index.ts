import { onDatabaseEvent } from "../database/events";
import { inBrowser } from "../inBrowser";
import { keptFacts } from "../keptFacts";

export type ErrorHandler = (error: unknown, isFatal?: boolean) => void;

/** A phone would close the app here. The next start learns of it. */
let handler: ErrorHandler = (error, isFatal) => {
  console.error(error);
  if (isFatal) keptFacts.write("crashed", true);
};

/** The one place where errors end that nobody caught. */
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

/** What an app runs into after another window has taken its place is no crash. */
onDatabaseEvent(({ event }) => {
  if (event === "taken") globalErrors.setGlobalHandler(() => {});
});

/** The browser tells of these, though nothing is wrong. */
const isHarmless = (message: string) => message.startsWith("ResizeObserver loop");

if (inBrowser)
  window.addEventListener("error", ({ error, message }) => {
    if (!isHarmless(message)) globalErrors.report(error ?? new Error(message));
  });
