import "./face.css";

type Watch = { id: string; name: string; typeId: string };

/** The PINs that watches show now, by their ids. */
export const shownPins = new Map<string, string>();

const inBrowser = typeof document !== "undefined";
const elementId = (id: string) => `watch-${id}`;

function add(parent: Element, name: "p" | "output" | "div", text = "") {
  const element = document.createElement(name);
  element.textContent = text;
  parent.append(element);
  return element;
}

/** The watch lies beside the phone, or looks in at its edge where there is no room. */
export function showFace({ id, name, typeId }: Watch, pin: string) {
  shownPins.set(id, pin);
  if (!inBrowser) return;
  const watch = document.createElement("aside");
  watch.id = elementId(id);
  watch.className = typeId === "2" ? "watch band" : "watch";
  watch.ariaLabel = name;
  const face = add(watch, "div");
  add(face, "p", "PIN");
  add(face, "output", pin);
  add(watch, "p", name);
  document.body.append(watch);
}

export function hideFace(id: string) {
  shownPins.delete(id);
  if (inBrowser) document.getElementById(elementId(id))?.remove();
}
