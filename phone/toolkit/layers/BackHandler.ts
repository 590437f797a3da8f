import { addBackHandler, callBackHandlers } from "./backKeyHandlers";
import { getTopLayer } from "./openLayers";

export const BackHandler = { exitApp() {}, addEventListener: addBackHandler };

/** An open layer comes first, then the handlers. True when somebody has used the press up. */
function pressBack() {
  const layer = getTopLayer();
  if (!layer) return callBackHandlers();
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
