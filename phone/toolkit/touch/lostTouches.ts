const ENDS = ["touchend", "touchcancel"] as const;

/**
 * A touch ends at the element where it began. If that has been removed meanwhile, the views around it would
 * never hear of the end.
 */
function reportEnd(start: TouchEvent) {
  const { target } = start;
  const around = start.composedPath();
  const report = (end: TouchEvent) => {
    for (const name of ENDS) target?.removeEventListener(name, report as EventListener);
    const rest = around.find((node) => node instanceof Node && node.isConnected);
    if (rest === target) return;
    const { type, touches, changedTouches } = end;
    rest?.dispatchEvent(
      new TouchEvent(type, { bubbles: true, touches: [...touches], changedTouches: [...changedTouches] }),
    );
  };
  for (const name of ENDS) target?.addEventListener(name, report as EventListener);
}

window.addEventListener("touchstart", reportEnd, { capture: true, passive: true });
