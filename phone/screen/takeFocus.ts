import type { View } from "react-native";

/** True if the focus is in a modal view that comes later on the page, and so is drawn above. */
function isBelowModal(element: HTMLElement, focused: Element | null) {
  const modal = focused?.closest('[aria-modal="true"]');
  return modal ? Boolean(element.compareDocumentPosition(modal) & Node.DOCUMENT_POSITION_FOLLOWING) : false;
}

/**
 * Moves the focus into a new view, unless it is there already or in a modal view above. Call the result when
 * the view is removed: it returns the focus to where it was, or to the page around that place if it has gone.
 */
export function takeFocus(view: View | HTMLElement, opener = document.activeElement) {
  const element = view as HTMLElement;
  const { activeElement } = document;
  const openerPage = opener?.closest<HTMLElement>('[tabindex="-1"]');
  if (!element.contains(activeElement) && !isBelowModal(element, activeElement))
    element.focus({ preventScroll: true });

  const giveBack = () => {
    const isFree = document.activeElement === document.body || element.contains(document.activeElement);
    const former = opener?.isConnected ? opener : openerPage;
    if (isFree && former instanceof HTMLElement) former.focus({ preventScroll: true });
  };
  // Later, because the views around this one may be removed with it, and only then uncover the former place.
  return () => queueMicrotask(giveBack);
}
