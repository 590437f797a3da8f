import { followMouse, SLACK, swallowNextClick } from "./mouse";

type Point = { x: number; y: number };

type Pull = {
  isAllowed(): boolean;
  /** The distance that the finger has pulled, 0 when it lets go. */
  onPull(distance: number): void;
  onRelease(distance: number): void;
};

const pointOf = ({ clientX, clientY }: MouseEvent | Touch): Point => ({ x: clientX, y: clientY });

/** Follows a finger or a mouse that pulls a scroll view down while that stands at its start. */
export function watchPull(scroller: HTMLElement, { isAllowed, onPull, onRelease }: Pull) {
  let start: Point | null = null;
  let distance = 0;

  /** The row under the finger lets go of its press when its list scrolls; a pulled list stands still. */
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
