import { type PointerEvent, useRef } from "react";

/** Smaller movements do not yet show whether the finger slides or scrolls. In points. */
const SLACK = 6;

/**
 * A finger that begins on the slider may want to scroll the page, but browsers move the slider to it at once.
 * Until the finger has moved sideways or is lifted, its value waits; if the page scrolls, it is dropped.
 */
export function useUndecidedFinger(report?: (value: number) => void) {
  const finger = useRef<{ startX: number; value?: number } | null>(null);

  const decide = () => {
    const value = finger.current?.value;
    finger.current = null;
    if (value !== undefined) report?.(value);
  };

  const drop = () => {
    finger.current = null;
  };

  return {
    take(value: number) {
      if (finger.current) finger.current.value = value;
      else report?.(value);
    },
    handlers: {
      onPointerDown({ pointerType, clientX }: PointerEvent) {
        finger.current = pointerType === "touch" ? { startX: clientX } : null;
      },
      onPointerMove({ clientX }: PointerEvent) {
        if (finger.current && Math.abs(clientX - finger.current.startX) > SLACK) decide();
      },
      onPointerUp: decide,
      onTouchEnd: drop,
      onTouchCancel: drop,
    },
  };
}
