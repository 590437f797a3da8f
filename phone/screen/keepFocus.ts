import { getScreen } from "../toolkit/places/screen";

/** Not text fields: they would open the keyboard. */
const STOPS = "a[href], button, [tabindex='0']:not(input, textarea)";
const REMEMBERED = 5;
/** By then, layers that close have given the focus back, and new views have measured themselves. In milliseconds. */
const PAUSE = 100;

let focused: Element | null = null;
/** What had the focus when it was removed, the newest last. When a full-screen view closes, it comes back. */
let lost: string[] = [];

const nameOf = (element: Element) =>
  [element.getAttribute("role"), element.getAttribute("aria-label") ?? element.textContent].join();

const stopsIn = (node: Node) =>
  node instanceof Element ? [...(node.matches(STOPS) ? [node] : []), ...node.querySelectorAll(STOPS)] : [];

function* siblingsAfter(node: Node | null) {
  for (let at = node; at; at = at.nextSibling) yield at;
}

/** Focuses the first element that can have the focus. */
function focusFirst(elements: Element[]) {
  elements.find((element) => {
    (element as HTMLElement).focus({ preventScroll: true });
    return document.activeElement === element;
  });
}

function passFocusOn(records: MutationRecord[]) {
  if (!focused || focused.isConnected) return;
  const gone = focused;
  focused = null;
  const removal = records.find(({ removedNodes }) => [...removedNodes].some((node) => node.contains(gone)));
  if (!removal) return;
  const known = lost;
  lost = [...lost, nameOf(gone)].slice(-REMEMBERED);
  const passOn = () => {
    if (document.activeElement !== document.body) return;
    const added = records.flatMap(({ addedNodes }) => [...addedNodes].flatMap(stopsIn));
    focusFirst([
      ...known.toReversed().flatMap((name) => added.filter((element) => nameOf(element) === name)),
      ...[...siblingsAfter(removal.nextSibling)].flatMap(stopsIn),
      ...added,
      ...stopsIn(removal.target),
      ...[...getScreen().querySelectorAll("[role=main]")].reverse(),
    ]);
  };
  requestAnimationFrame(() => setTimeout(passOn, PAUSE));
}

/**
 * Browsers drop the focus when its element is removed, such as a card that was dismissed. It goes to what comes
 * next.
 */
document.addEventListener("focusin", ({ target }) => {
  focused = target as Element;
});
document.addEventListener("focusout", ({ target }) => {
  // Some browsers tell this also of an element that is being removed.
  setTimeout(() => {
    if (focused === target && document.activeElement !== target) focused = null;
  });
});
new MutationObserver(passFocusOn).observe(getScreen(), { childList: true, subtree: true });
