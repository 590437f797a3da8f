/*
 * Tells whether the app is in front, read from the phone's controls. In a browser a hidden page
 * puts it in the background, and a visible one makes it active.
 */
import { phone } from "../controls";
import { inBrowser } from "../inBrowser";

export const AppState = {
  isAvailable: true,
  get currentState() {
    return phone.state.appState;
  },
  /** Only "change" is ever called. */
  addEventListener(event: "change" | "memoryWarning" | "focus" | "blur", listener: (state: string) => void) {
    return event === "change" ? phone.on("appState", listener) : { remove() {} };
  },
};

if (inBrowser)
  document.addEventListener("visibilitychange", () =>
    phone.set({ appState: document.visibilityState === "hidden" ? "background" : "active" }),
  );
