import { AppState } from "react-native";

const getTimeZone = () => Intl.DateTimeFormat().resolvedOptions().timeZone;

const listeners: (() => void)[] = [];
let timeZone = getTimeZone();

AppState.addEventListener("change", () => {
  if (getTimeZone() === timeZone) return;
  timeZone = getTimeZone();
  for (const listener of listeners) listener();
});

/** Calls back when the app returns to the screen in another time zone, where days begin at other moments. */
export const onNewTimeZone = (listener: () => void) => void listeners.push(listener);
