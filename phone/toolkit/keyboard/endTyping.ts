import { phone } from "../../controls";

const FIELDS = "textarea, input:not([type=checkbox], [type=radio], [type=range])";

/** The field whose keyboard the phone has put away by itself. */
let left: Element | null = null;

phone.on("keyboard", (height) => {
  left = height > 0 ? null : document.activeElement;
});

/** True if there was a field in use. */
export function endTyping() {
  const { activeElement } = document;
  if (!(activeElement instanceof HTMLElement) || !activeElement.matches(FIELDS)) return false;
  if (activeElement === left) return false;
  activeElement.blur();
  return true;
}
