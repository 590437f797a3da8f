import { inBrowser } from "../inBrowser";
import { addElement } from "../screen/addElement";
import { BAND } from "./WatchRecord";
import "./face.css";

type Watch = { id: string; name: string; typeId: string };

/** The PINs that watches are showing now, by watch id. */
export const shownPins = new Map<string, string>();

const elementId = (id: string) => `watch-${id}`;

/** Shows the watch beside the phone. If there is no room, it is only partly visible at the edge. */
export function showFace({ id, name, typeId }: Watch, pin: string) {
  shownPins.set(id, pin);
  if (!inBrowser) return;
  const watch = addElement(document.body, "aside");
  watch.id = elementId(id);
  watch.className = typeId === BAND ? "watch band" : "watch";
  watch.ariaLabel = name;
  const face = addElement(watch, "div");
  addElement(face, "p", "PIN");
  addElement(face, "output", pin);
  addElement(watch, "p", name);
}

export function hideFace(id: string) {
  shownPins.delete(id);
  if (inBrowser) document.getElementById(elementId(id))?.remove();
}
