import { getTopLayer } from "./openLayers";

type Handler = () => boolean | null | undefined;

const handlers: Handler[] = [];

export const BackHandler = {
  exitApp() {},
  addEventListener(_event: "hardwareBackPress", handler: Handler) {
    handlers.push(handler);
    return { remove: () => void handlers.splice(handlers.indexOf(handler), 1) };
  },
};

/** An open layer comes first, then the handlers, newest first. True when somebody has used the press up. */
export function pressBack() {
  const layer = getTopLayer();
  if (!layer) return handlers.toReversed().some((handler) => handler());
  layer.back();
  return true;
}

document.addEventListener("keydown", (event) => {
  const idle = event.key === "Escape" && !event.repeat && !event.isComposing && !event.defaultPrevented;
  if (idle && pressBack()) event.preventDefault();
});

/**
 * The browser's back button is caught by one extra entry in its history. It is added after a first touch only, because
 * browsers pass over entries that a page adds unasked. A press that nobody uses stays on the entry below, so that the
 * next one leaves the app.
 */
const MARK = "backKey";
let caught = history.state?.[MARK] === true;

function catchBackButton() {
  if (caught) return;
  caught = true;
  history.pushState({ ...history.state, [MARK]: true }, "");
}

window.addEventListener("pointerup", catchBackButton, true);
window.addEventListener("keyup", catchBackButton, true);
window.addEventListener("popstate", ({ state }) => {
  caught = state?.[MARK] === true;
  if (!caught && pressBack()) history.forward();
});
