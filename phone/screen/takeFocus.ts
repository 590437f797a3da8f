import type { View } from "react-native";

/** True if the focus is in a modal view that comes later on the page, and so is drawn above. */
function isBelowModal(element: HTMLElement, focused: Element | null) {
  const modal = focused?.closest('[aria-modal="true"]');
  return modal ? Boolean(element.compareDocumentPosition(modal) & Node.DOCUMENT_POSITION_FOLLOWING) : false;
}

const VIEW = '[tabindex="-1"]';

/** Finds what had the focus before a view took it. */
const openers = new WeakMap<Element, () => Element | null | undefined>();

export const nameOf = (element: Element) =>
  [element.getAttribute("role"), element.getAttribute("aria-label") ?? element.textContent].join();

/**
 * Moves the focus into a new view, unless it is there already or in a modal view above. Call the result when
 * the view is removed: it returns the focus to where it was. If that has gone, it goes to what was drawn anew
 * with the same role and name, else to what comes next, or to the page around.
 */
export function takeFocus(view: View | HTMLElement, opener = document.activeElement) {
  const element = view as HTMLElement;
  const { activeElement } = document;
  const page = opener?.closest(VIEW) ?? element.parentElement?.closest(VIEW) ?? document.body;
  const place = new Range(); // stays where it is, also when the opener is removed
  if (opener?.isConnected) place.selectNode(opener);
  if (!element.contains(activeElement) && !isBelowModal(element, activeElement))
    element.focus({ preventScroll: true });

  const findOpener = () => {
    if (!opener || opener.isConnected) return opener;
    if (!page.isConnected) return openers.get(page)?.();
    const name = nameOf(opener);
    const all = [...page.querySelectorAll<HTMLElement>("[role]")];
    const isNext = (one: HTMLElement) => one.tabIndex === 0 && place.comparePoint(one, 0) > 0;
    const namesakes = all.filter((one) => nameOf(one) === name);
    return namesakes.find(isNext) ?? namesakes.at(-1) ?? all.find(isNext) ?? page;
  };
  openers.set(element, findOpener);

  const giveBack = () => {
    const isFree = document.activeElement === document.body || element.contains(document.activeElement);
    const former = isFree && findOpener();
    if (former instanceof HTMLElement) former.focus({ preventScroll: true });
  };
  // Later, because the views around this one may be removed with it, and only then uncover the former place.
  return () => queueMicrotask(giveBack);
}
