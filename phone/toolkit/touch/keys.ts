const STEPS: Partial<Record<string, number>> = { ArrowLeft: -1, ArrowUp: -1, ArrowRight: 1, ArrowDown: 1 };
const MEMBERS: Partial<Record<string, string>> = { radiogroup: "radio", tablist: "tab", menu: "menuitem" };

/**
 * Arrow keys move through a group of choices, and start again at its end. In a group of radio buttons this
 * also selects.
 */
function moveInGroup(element: HTMLElement, step: number) {
  const group = element.closest<HTMLElement>("[role=radiogroup], [role=tablist], [role=menu]");
  const role = MEMBERS[group?.getAttribute("role") ?? ""];
  if (!group || element.getAttribute("role") !== role) return false;
  const members = [...group.querySelectorAll<HTMLElement>(`[role=${role}]:not([aria-disabled=true])`)];
  const next = members.at((members.indexOf(element) + step) % members.length);
  next?.focus();
  if (role === "radio") next?.click();
  return true;
}

/** Does for our buttons and choices what browsers do for their own. Returns true if the key was used. */
function pressKey(element: HTMLElement, { key, repeat }: KeyboardEvent) {
  const step = STEPS[key];
  if (step) return moveInGroup(element, step);
  if (key !== "Enter" || repeat || !element.matches("[role=link]:not(a)")) return false;
  element.click();
  return true;
}

document.addEventListener("keydown", (event) => {
  const { target, defaultPrevented } = event;
  if (target instanceof HTMLElement && !defaultPrevented && pressKey(target, event)) event.preventDefault();
});
