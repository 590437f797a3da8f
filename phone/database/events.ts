export type DatabaseEvent =
  | { event: "started" }
  | { event: "ready"; persistent: boolean }
  /** The app was opened in another window, which uses the databases now. */
  | { event: "taken" }
  | { event: "failed"; missing: "code" | "data" };

type Listener = (event: DatabaseEvent) => void;

const listeners: Listener[] = [];
let last: DatabaseEvent | undefined;

/** A listener that comes late is told the present state immediately. */
export function onDatabaseEvent(listener: Listener) {
  listeners.push(listener);
  if (last) listener(last);
}

export function tellDatabaseEvent(event: DatabaseEvent) {
  last = event;
  for (const listener of listeners) listener(event);
}

/** True after the app was opened in another window. This one must not change stored data any more. */
export const isTaken = () => last?.event === "taken";

export function refuseWhenTaken() {
  if (isTaken()) throw new Error("The app is open in another window.");
}

/** Reloads the page: the newest window is the one that may use the databases. */
export const takeDatabaseBack = () => location.reload();
