import type { GestureResponderEvent, ViewProps, ViewStyle } from "react-native";

/** Styles for views that handle touches themselves. Movements in the other direction scroll the page. */
export const keepsTouches = {
  all: { touchAction: "none" } as ViewStyle,
  sideways: { touchAction: "pan-y" } as ViewStyle,
};

/** Whether a finger is still on the view that is told of a touch. Others may lie elsewhere on the screen. */
export function isStillTouched(event: GestureResponderEvent | TouchEvent) {
  const { currentTarget, touches } = event as TouchEvent;
  return [...touches].some(({ target }) => (currentTarget as Node).contains(target as Node));
}

/** Whether the finger has begun on a row that it can drag back to the right. */
export function isOnMovedRow({ nativeEvent }: GestureResponderEvent) {
  let node = nativeEvent.target as unknown as Element | null;
  while (node && node.scrollLeft <= 0) node = node.parentElement;
  return node !== null;
}

/** Whether a mouse was pressed in a text field, where it selects text. A finger does not. */
export function isSelectingText({ nativeEvent }: GestureResponderEvent) {
  const { type, target } = nativeEvent as unknown as MouseEvent;
  return type === "mousedown" && (target as Element).matches("input, textarea");
}

/** For buttons beside a text field: pressing them does not close the keyboard. */
export const leavesFocus = { onMouseDown: (event: MouseEvent) => event.preventDefault() } as ViewProps;

export type Step = 1 | -1;

const STEPS: Partial<Record<string, Step>> = { ArrowLeft: -1, ArrowDown: -1, ArrowRight: 1, ArrowUp: 1 };

/** For menus: the up and down keys move the focus to the next entry. */
export const walksByKey = {
  onKeyDown(event: KeyboardEvent) {
    const step = { ArrowDown: 1, ArrowUp: -1 }[event.key];
    if (!step) return;
    event.preventDefault();
    const entries = [
      ...(event.currentTarget as HTMLElement).querySelectorAll<HTMLElement>("[role=menuitem]"),
    ];
    const current = entries.indexOf(document.activeElement as HTMLElement);
    const next = current < 0 && step < 0 ? -1 : (current + step) % entries.length;
    entries.at(next)?.focus();
  },
} as ViewProps;

/** For custom sliders: lets the arrow keys do the same as a swipe to the side. */
export const stepsByKey = (move: (step: Step) => void) =>
  ({
    tabIndex: 0,
    onKeyDown(event: KeyboardEvent) {
      const step = STEPS[event.key];
      if (!step) return;
      event.preventDefault();
      move(step);
    },
  }) as ViewProps;
