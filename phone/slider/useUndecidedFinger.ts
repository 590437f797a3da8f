import { type TouchEvent, useRef } from "react";

/** Smaller movements do not yet show whether the finger slides or scrolls. In points. */
const SLACK = 6;

type Finger = { x: number; y: number; way: "open" | "sliding" | "scrolling"; value?: number };

/**
 * A finger that begins on the slider may want to scroll the page, but browsers move the slider to it at once.
 * Its value waits until the finger has moved sideways or is lifted. If it scrolls, the value is dropped.
 */
export function useUndecidedFinger(report?: (value: number) => void) {
  const finger = useRef<Finger | null>(null);

  const slide = (held: Finger) => {
    held.way = "sliding";
    if (held.value !== undefined) report?.(held.value);
  };

  return {
    take(value: number) {
      const held = finger.current;
      if (held && held.way !== "sliding") held.value = value;
      else report?.(value);
    },
    handlers: {
      onTouchStart({ touches }: TouchEvent) {
        const { clientX: x, clientY: y } = touches[0];
        finger.current = { x, y, way: "open" };
      },
      onTouchMove({ touches }: TouchEvent) {
        const held = finger.current;
        if (held?.way !== "open") return;
        const across = Math.abs(touches[0].clientX - held.x);
        const along = Math.abs(touches[0].clientY - held.y);
        if (Math.max(across, along) <= SLACK) return;
        if (along > across) held.way = "scrolling";
        else slide(held);
      },
      onTouchEnd() {
        if (finger.current?.way === "open") slide(finger.current);
        finger.current = null;
      },
      onTouchCancel() {
        finger.current = null;
      },
    },
  };
}
