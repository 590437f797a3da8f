/** A mouse that moves less than this, in pixels, makes a press and not a drag. */
export const SLACK = 6;

/** Follows the pressed mouse until it is released. */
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

/** Browsers report a click at the end of a drag. */
export function swallowNextClick() {
  const swallow = (event: Event) => {
    event.stopPropagation();
    event.preventDefault();
  };
  addEventListener("click", swallow, { capture: true, once: true });
  setTimeout(() => removeEventListener("click", swallow, true));
}
