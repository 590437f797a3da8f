import { useReducer, useRef } from "react";

/** Returns the old value while the map is moving. Changes are drawn when it has come to rest. */
export function useStillWhileMoving<T>(latest: T) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const isMoving = useRef(false);
  const drawn = useRef(latest);
  const waiting = useRef(latest);
  waiting.current = latest;
  if (!isMoving.current) drawn.current = latest;

  return {
    drawn: drawn.current,
    isMoving,
    start() {
      isMoving.current = true;
    },
    settle() {
      isMoving.current = false;
      if (drawn.current !== waiting.current) redraw();
    },
  };
}
