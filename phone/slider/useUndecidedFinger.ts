import { type MouseEvent, type TouchEvent, useRef } from "react";

/** Smaller movements do not yet show whether the finger slides or scrolls. In points. */
const SLACK = 6;

type Finger = { id?: number; x: number; y: number; way: "open" | "sliding" | "scrolling"; value?: number };

type Listeners = { onValueChange?(value: number): void; onSlidingComplete?(value: number): void };

/**
 * A finger that begins on the slider may want to scroll the page, but browsers move the slider to it at once.
 * Its value waits until the finger has moved sideways or is lifted. If it scrolls, the value is dropped.
 */
export function useUndecidedFinger({ onValueChange, onSlidingComplete }: Listeners) {
  const finger = useRef<Finger | null>(null);
  /** Browsers also move the slider to a second finger, which does not count. */
  const mover = useRef<number>(undefined);

  const slide = (held: Finger) => {
    held.way = "sliding";
    if (held.value !== undefined) onValueChange?.(held.value);
  };

  const letGo = () => {
    const held = finger.current;
    finger.current = null;
    if (held?.way === "sliding" && held.value !== undefined) onSlidingComplete?.(held.value);
  };

  /** Returns the finger if it is the one that counts. */
  const follow = ({ changedTouches }: TouchEvent) => {
    mover.current = changedTouches[0].identifier;
    return mover.current === finger.current?.id ? finger.current : null;
  };

  const lift = (event: TouchEvent) => {
    const held = follow(event);
    mover.current = undefined;
    return held;
  };

  return {
    take(value: number) {
      const held = finger.current;
      if (mover.current !== held?.id) return;
      if (held) held.value = value;
      if (!held || held.way === "sliding") onValueChange?.(value);
      if (!held) onSlidingComplete?.(value);
    },
    handlers: {
      onMouseDown({ button }: MouseEvent) {
        if (button === 0) finger.current = { x: 0, y: 0, way: "sliding" };
      },
      onMouseUp: letGo,
      onTouchStart(event: TouchEvent) {
        const { identifier: id, clientX: x, clientY: y } = event.changedTouches[0];
        if (!finger.current || event.touches.length === 1) finger.current = { id, x, y, way: "open" };
        follow(event);
      },
      onTouchMove(event: TouchEvent) {
        const held = follow(event);
        if (held?.way !== "open") return;
        const { clientX, clientY } = event.changedTouches[0];
        const across = Math.abs(clientX - held.x);
        const along = Math.abs(clientY - held.y);
        if (Math.max(across, along) <= SLACK) return;
        if (along > across) held.way = "scrolling";
        else slide(held);
      },
      onTouchEnd(event: TouchEvent) {
        const held = lift(event);
        if (held?.way === "open") slide(held);
        if (held) letGo();
      },
      onTouchCancel(event: TouchEvent) {
        if (lift(event)) letGo();
      },
    },
  };
}
