import { phone } from "../controls";

export const AppState = {
  isAvailable: true,
  get currentState() {
    return phone.state.appState;
  },
  /** Only "change" ever happens here. */
  addEventListener(event: "change" | "memoryWarning" | "focus" | "blur", listener: (state: string) => void) {
    return event === "change" ? phone.on("appState", listener) : { remove() {} };
  },
};

if (typeof document !== "undefined")
  document.addEventListener("visibilitychange", () =>
    phone.set({ appState: document.visibilityState === "hidden" ? "background" : "active" }),
  );
