import { AppState } from "react-native";

/** What the clock is called and how it goes in January and in July: browsers tell it faster than the zone's name. */
function getTimeZone() {
  const year = new Date().getFullYear();
  return [0, 6].map((month) => new Date(year, month).toTimeString()).join();
}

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
