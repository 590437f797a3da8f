import { useReducer, useRef } from "react";

/** Keeps what a map draws while it moves; what came meanwhile is drawn once it has settled. */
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
