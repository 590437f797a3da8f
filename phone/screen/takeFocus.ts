import type { View } from "react-native";

/** What comes later on the page is drawn above. */
function isBelowModal(element: HTMLElement, focused: Element | null) {
  const modal = focused?.closest('[aria-modal="true"]');
  return modal ? Boolean(element.compareDocumentPosition(modal) & Node.DOCUMENT_POSITION_FOLLOWING) : false;
}

/**
 * Moves the focus into a view that has come on screen, unless it is there already or in a modal view above. Returns what
 * gives it back to where it was, for when the view goes.
 */
export function takeFocus(view: View | HTMLElement, opener = document.activeElement) {
  const element = view as HTMLElement;
  const { activeElement } = document;
  if (!element.contains(activeElement) && !isBelowModal(element, activeElement))
    element.focus({ preventScroll: true });

  return () => {
    const isFree = document.activeElement === document.body || element.contains(document.activeElement);
    if (isFree && opener instanceof HTMLElement) opener.focus({ preventScroll: true });
  };
}
