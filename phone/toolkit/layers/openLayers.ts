import { takeFocus } from "../../screen/takeFocus";
import { getScreen } from "../places/screen";

type OpenLayer = { element: HTMLElement; back(): void };

const layers: OpenLayer[] = [];

export const getTopLayer = () => layers.at(-1);

/** Makes everything below the top layer unreachable for fingers and keyboard. */
function leaveOnlyTopReachable() {
  const top = getTopLayer()?.element;
  for (const element of getScreen().children)
    (element as HTMLElement).inert = top !== undefined && element !== top;
}

const TAB_STOPS = "a[href], button, input, select, textarea, [tabindex='0']";

/** Keeps the Tab key inside the top layer, or inside the top view that the app has marked as modal. */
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

/**
 * The layer gets all presses of the back key, and all presses outside its content. Returns a function that
 * closes it.
 */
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
