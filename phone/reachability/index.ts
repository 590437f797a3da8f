/*
 * Tells whether the app is connected: the phone's network must be on and, in a browser, the
 * browser must be online too. A listener hears of changes in this combined answer.
 */
import { phone } from "../controls";
import { inBrowser } from "../inBrowser";

const isOnline = () => phone.state.network && (!inBrowser || navigator.onLine);

export const reachability = {
  isConnected: async () => isOnline(),

  addEventListener(_event: "connectionChange", listener: (connected: boolean) => void) {
    let known = isOnline();
    const check = () => {
      // With the phone's network off, a browser going offline changes nothing, so the listener is
      // not called.
      if (known === isOnline()) return;
      known = !known;
      listener(known);
    };
    const subscription = phone.on("network", check);
    const leave = new AbortController();
    if (inBrowser)
      for (const name of ["online", "offline"])
        window.addEventListener(name, check, { signal: leave.signal });
    return {
      remove() {
        subscription.remove();
        leave.abort();
      },
    };
  },
};
