import { endTyping } from "../keyboard/endTyping";
import { addBackHandler, callBackHandlers } from "./backKeyHandlers";
import { getTopLayer } from "./openLayers";

export const BackHandler = { exitApp() {}, addEventListener: addBackHandler };

/** Ends what is innermost: first the typing, then the top layer. Else it calls the handlers. True if it was used. */
function pressBack() {
  if (endTyping()) return true;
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
 * An additional entry in the browser's history catches its back button. Browsers skip such entries unless the
 * user has touched the page, so it is added after the first touch. If nobody uses a press, the entry is not
 * added again, and the next press leaves the app.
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
