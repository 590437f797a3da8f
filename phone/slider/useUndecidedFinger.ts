import { type MouseEvent, type TouchEvent, useRef } from "react";

/** Smaller movements do not yet show whether the finger slides or scrolls. In points. */
const SLACK = 6;

type Finger = { x: number; y: number; way: "open" | "sliding" | "scrolling"; value?: number };

type Listeners = { onValueChange?(value: number): void; onSlidingComplete?(value: number): void };

/**
 * A finger that begins on the slider may want to scroll the page, but browsers move the slider to it at once.
 * Its value waits until the finger has moved sideways or is lifted. If it scrolls, the value is dropped.
 */
export function useUndecidedFinger({ onValueChange, onSlidingComplete }: Listeners) {
  const finger = useRef<Finger | null>(null);

  const slide = (held: Finger) => {
    held.way = "sliding";
    if (held.value !== undefined) onValueChange?.(held.value);
  };

  const letGo = () => {
    const held = finger.current;
    finger.current = null;
    if (held?.way === "sliding" && held.value !== undefined) onSlidingComplete?.(held.value);
  };

  return {
    take(value: number) {
      const held = finger.current;
      if (held) held.value = value;
      if (!held || held.way === "sliding") onValueChange?.(value);
      if (!held) onSlidingComplete?.(value);
    },
    handlers: {
      onMouseDown({ button }: MouseEvent) {
        if (button === 0) finger.current = { x: 0, y: 0, way: "sliding" };
      },
      onMouseUp: letGo,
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
        letGo();
      },
      onTouchCancel: letGo,
    },
  };
}
