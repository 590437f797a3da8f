import { followMouse, SLACK, swallowNextClick } from "./mouse";

type Point = { x: number; y: number };

type Pull = {
  isAllowed(): boolean;
  /** `distance` is how far the user has pulled. It is 0 when they let go. */
  onPull(distance: number): void;
  onRelease(distance: number): void;
};

const pointOf = ({ clientX, clientY }: MouseEvent | Touch): Point => ({ x: clientX, y: clientY });

/** Reports when the user pulls down a scroll view that is at its start. */
export function watchPull(scroller: HTMLElement, { isAllowed, onPull, onRelease }: Pull) {
  let start: Point | null = null;
  let distance = 0;

  /** Scrolling cancels the press on a row. A pulled list does not scroll, so the event is sent for it. */
  const endPress = () => scroller.dispatchEvent(new Event("scroll"));

  function begin(point: Point) {
    start = scroller.scrollTop > 0 ? null : point;
  }

  function move(event: Event, point: Point) {
    if (!isAllowed() || scroller.scrollTop > 0) {
      start = null;
      return;
    }
    start ??= point;
    const down = point.y - start.y;
    if (down < 0 && !distance) start = point;
    if (!distance && (down < SLACK || down < Math.abs(point.x - start.x))) return;
    if (event.cancelable) event.preventDefault();
    if (!distance) endPress();
    distance = Math.max(1, down);
    onPull(distance);
  }

  function end() {
    start = null;
    if (distance) onRelease(distance);
    distance = 0;
  }

  const touchStart = (event: TouchEvent) => begin(pointOf(event.touches[0]));
  const touchMove = (event: TouchEvent) =>
    event.touches.length === 1 && move(event, pointOf(event.touches[0]));
  function mouseDown(down: MouseEvent) {
    if (down.button !== 0) return;
    begin(pointOf(down));
    followMouse(
      (event) => move(event, pointOf(event)),
      () => {
        if (distance) swallowNextClick();
        end();
      },
    );
  }

  const gone = new AbortController();
  const { signal } = gone;
  scroller.addEventListener("touchstart", touchStart, { passive: true, signal });
  scroller.addEventListener("touchmove", touchMove, { passive: false, signal });
  scroller.addEventListener("touchend", end, { signal });
  scroller.addEventListener("touchcancel", end, { signal });
  scroller.addEventListener("mousedown", mouseDown, { signal });
  return () => gone.abort();
}
