export type DatabaseEvent =
  | { event: "started" }
  | { event: "ready"; persistent: boolean }
  /** Another window has opened the app and owns the databases now. */
  | { event: "taken" }
  | { event: "failed"; reason: string };

type Listener = (event: DatabaseEvent) => void;

const listeners: Listener[] = [];
let last: DatabaseEvent | undefined;

/** A late listener learns at once how things stand. */
export function onDatabaseEvent(listener: Listener) {
  listeners.push(listener);
  if (last) listener(last);
}

export function tellDatabaseEvent(event: DatabaseEvent) {
  last = event;
  for (const listener of listeners) listener(event);
}

/** The newest window owns what the app keeps: an older one changes nothing of it any more. */
export const isTaken = () => last?.event === "taken";

export function refuseWhenTaken() {
  if (isTaken()) throw new Error("The app is open in another window.");
}

/** A new start of the page makes this window the newest one, which owns the databases. */
export const takeDatabaseBack = () => location.reload();
