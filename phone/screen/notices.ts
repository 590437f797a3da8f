/*
 * Puts messages about the app's database on the page, outside the app. `startNotices` sorts the
 * events: a database taken by another window or a failed start blocks the app with an alert, while
 * storage that does not last gets just a quiet line.
 */
import { phone } from "../controls";
import { onDatabaseEvent, takeDatabaseBack } from "../database/events";
import { addElement } from "./addElement";

/**
 * In milliseconds; the line then gets the class "old" but stays on the page.
 */
const QUIET_LINE = 10_000;

const MISSING = {
  code: "A part of the app could not be loaded. Check your connection.",
  data: "Your stored data cannot be read. If the disk is full, make room, then try again.",
};

/** Replaces the app by a message, because it cannot continue. */
function stopApp(title: string, text: string, button: string) {
  const frame = document.getElementById("phone");
  // The first message stays: a later event finds "stopped" and changes nothing.
  if (!frame || document.getElementById("stopped")) return;
  // Takes the app out of reach of fingers and keyboard. The notice is appended to the frame
  // instead, so that its button can have the focus.
  document.getElementById("screen")?.setAttribute("inert", "");
  phone.set({ network: false, bluetooth: false }); // the app still runs, and must not disturb the other window
  const notice = addElement(frame, "section");
  notice.id = "stopped";
  notice.role = "alertdialog";
  notice.ariaLabel = title;
  addElement(notice, "h1", title);
  addElement(notice, "p", text);
  const back = addElement(notice, "button", button);
  back.onclick = takeDatabaseBack;
  back.focus();
}

export function sayQuietly(text: string) {
  // One line at a time, as the id must be unique.
  document.getElementById("note")?.remove();
  const line = addElement(document.body, "p", text);
  line.id = "note";
  line.role = "status";
  setTimeout(() => line.classList.add("old"), QUIET_LINE);
}

export const sayNotStarted = (missing: keyof typeof MISSING) =>
  stopApp("Kinetra could not start", MISSING[missing], "Try again");

export function startNotices() {
  onDatabaseEvent((event) => {
    if (event.event === "taken")
      stopApp(
        "Kinetra is open in another window",
        "It runs in one window at a time. Everything you did here is kept.",
        "Use it here",
      );
    if (event.event === "failed") sayNotStarted(event.missing);
    if (event.event === "ready" && !event.persistent)
      sayQuietly("This browser keeps nothing: when you close the page, your data here is gone.");
  });
}
