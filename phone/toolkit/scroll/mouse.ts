/** A drag begins after this many pixels; a shorter one is a press. */
export const SLACK = 6;

/** Follows a pressed mouse until it is let go. */
export function followMouse(onMove: (event: MouseEvent) => void, onEnd: (event: MouseEvent) => void) {
  function stop() {
    removeEventListener("mousemove", onMove);
    removeEventListener("mouseup", end);
  }
  function end(event: MouseEvent) {
    stop();
    onEnd(event);
  }
  addEventListener("mousemove", onMove);
  addEventListener("mouseup", end);
  return stop;
}

/** The browser takes the end of a drag for a click. */
export function swallowNextClick() {
  const swallow = (event: Event) => {
    event.stopPropagation();
    event.preventDefault();
  };
  addEventListener("click", swallow, { capture: true, once: true });
  setTimeout(() => removeEventListener("click", swallow, true));
}
