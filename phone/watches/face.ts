import { inBrowser } from "../inBrowser";
import { addElement } from "../screen/addElement";
import { BAND } from "./WatchRecord";
import "./face.css";

type Watch = { id: string; name: string; typeId: string };

/** The PINs that watches show now, by their ids. */
export const shownPins = new Map<string, string>();

const elementId = (id: string) => `watch-${id}`;

/** The watch lies beside the phone, or looks in at its edge where there is no room. */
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
