import type { ViewProps, ViewStyle } from "react-native";

/** Styles for views that handle touches themselves. Movements in the other direction scroll the page. */
export const keepsTouches = {
  all: { touchAction: "none" } as ViewStyle,
  sideways: { touchAction: "pan-y" } as ViewStyle,
};

/** For buttons beside a text field: pressing them does not close the keyboard. */
export const leavesFocus = { onMouseDown: (event: MouseEvent) => event.preventDefault() } as ViewProps;

export type Step = 1 | -1;

const STEPS: Partial<Record<string, Step>> = { ArrowLeft: -1, ArrowDown: -1, ArrowRight: 1, ArrowUp: 1 };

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
