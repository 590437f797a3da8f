const ENDS = ["touchend", "touchcancel"] as const;

/** What lay around each touched element when it was touched. */
const surroundings = new WeakMap<EventTarget, EventTarget[]>();

/**
 * A touch ends at the element where it began. If that has been removed meanwhile, the views around it would
 * never hear of the end.
 */
function reportEnd({ target, currentTarget, type, touches, changedTouches }: TouchEvent) {
  if (target !== currentTarget) return;
  const rest = surroundings.get(target!)?.find((node) => node instanceof Node && node.isConnected);
  if (rest === target) return;
  rest?.dispatchEvent(
    new TouchEvent(type, { bubbles: true, touches: [...touches], changedTouches: [...changedTouches] }),
  );
}

function watchEnds(start: TouchEvent) {
  const element = start.target as HTMLElement;
  surroundings.set(element, start.composedPath());
  for (const name of ENDS) element.addEventListener(name, reportEnd);
}

window.addEventListener("touchstart", watchEnds, { capture: true, passive: true });
