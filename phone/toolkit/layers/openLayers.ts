import { takeFocus } from "../../screen/takeFocus";
import { getScreen } from "../places/screen";

type OpenLayer = { element: HTMLElement; back(): void };

const layers: OpenLayer[] = [];

export const getTopLayer = () => layers.at(-1);

/** Only the topmost layer can be reached, by finger and by Tab alike. */
function leaveOnlyTopReachable() {
  const top = getTopLayer()?.element;
  for (const element of getScreen().children)
    (element as HTMLElement).inert = top !== undefined && element !== top;
}

const TAB_STOPS = "a[href], button, input, select, textarea, [tabindex='0']";

/** Tab goes round in the topmost layer, or in the topmost view that the app itself has marked as modal. */
function keepTabInside(event: KeyboardEvent) {
  if (event.key !== "Tab") return;
  const top = [...getScreen().querySelectorAll('.layer, [aria-modal="true"]')].at(-1);
  if (!top) return;
  const stops = [...top.querySelectorAll<HTMLElement>(TAB_STOPS)];
  const [from, to] = event.shiftKey ? [stops[0], stops.at(-1)] : [stops.at(-1), stops[0]];
  const { activeElement } = document;
  if (activeElement !== from && activeElement !== top && top.contains(activeElement)) return;
  event.preventDefault();
  to?.focus();
}

document.addEventListener("keydown", keepTabInside);

/** While a layer is open it takes every press of the back key, and every one beside its content. Returns its removal. */
export function openLayer(layer: OpenLayer, opener: Element | null) {
  layers.push(layer);
  const pressBeside = ({ target }: Event) => target === layer.element && layer.back();
  leaveOnlyTopReachable();
  layer.element.addEventListener("click", pressBeside);
  const giveFocusBack = takeFocus(layer.element, opener);

  return () => {
    layer.element.removeEventListener("click", pressBeside);
    layers.splice(layers.indexOf(layer), 1);
    leaveOnlyTopReachable();
    giveFocusBack();
  };
}
