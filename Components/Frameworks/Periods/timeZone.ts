import { AppState } from "react-native";

const getTimeZone = () => Intl.DateTimeFormat().resolvedOptions().timeZone;

const listeners = new Set<() => void>();
let timeZone = getTimeZone();

AppState.addEventListener("change", () => {
  if (getTimeZone() === timeZone) return;
  timeZone = getTimeZone();
  for (const listener of listeners) listener();
});

/**
 * Calls back when the app returns to the screen in another time zone, where days begin at other moments. The
 * result ends that.
 */
export function onNewTimeZone(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
