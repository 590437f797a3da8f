const QUIET = 120;

/**
 * Calls the listener when scrolling has stopped. Some browsers have no event for this; there it is assumed
 * after a pause.
 */
export function onScrollEnd(element: HTMLElement, listener: () => void) {
  if ("onscrollend" in window) {
    const ended = (event: Event) => event.target === element && listener();
    element.addEventListener("scrollend", ended);
    return () => element.removeEventListener("scrollend", ended);
  }
  let timer: ReturnType<typeof setTimeout> | undefined;
  const scrolled = () => {
    clearTimeout(timer);
    timer = setTimeout(listener, QUIET);
  };
  element.addEventListener("scroll", scrolled);
  return () => {
    clearTimeout(timer);
    element.removeEventListener("scroll", scrolled);
  };
}
