import { terminateResponder } from "react-native-web/dist/modules/useResponderEvents/ResponderSystem.js";
import { type Axis, getCrossAxis } from "./axis";
import { followMouse, SLACK, swallowNextClick } from "./mouse";
import { onScrollEnd } from "./scrollEnd";

/**
 * After the mouse is released, the view continues for the distance that it would cover in this time, in
 * milliseconds.
 */
const RUN = 300;
/** If the mouse rested this long before it was released, the view stops immediately. In milliseconds. */
const REST = 60;

/** If scroll views are nested, the innermost one that can move gets the drag. */
let dragged: HTMLElement | null = null;

function isOwnedByControl(target: EventTarget | null, scroller: HTMLElement, { offset }: Axis) {
  const kept = offset === "scrollLeft" ? ["none", "pan-y"] : ["none"];
  for (
    let element = target as HTMLElement | null;
    element && element !== scroller;
    element = element.parentElement
  )
    if (element.matches("input, textarea, select") || kept.includes(getComputedStyle(element).touchAction))
      return true;
  return false;
}

/** Where the view stops. If the steps are about as long as the view, they are pages, and one swipe turns only one. */
function findRest(offset: number, from: number, speed: number, step: number, view: number) {
  const free = offset + speed * RUN;
  if (!step) return free;
  if (step < view * 0.9) return step * Math.round(free / step);
  const page = from / step;
  return step * Math.round(Math.max(page - 1, Math.min(page + 1, (offset + (speed * RUN) / 2) / step)));
}

type Drag = {
  axis: Axis;
  /** Distance between the offsets at which the view may stop. 0 allows any offset. */
  getStep(): number;
  onHold(held: boolean): void;
};

/** Lets the user drag the view with the mouse, like with a finger. */
export function dragWithMouse(scroller: HTMLElement, { axis, getStep, onHold }: Drag) {
  const cross = getCrossAxis(axis).pointer;
  let snapType = "";

  function start(down: MouseEvent) {
    if (down.button !== 0 || isOwnedByControl(down.target, scroller, axis)) return;
    const from = scroller[axis.offset];
    let offset = from;
    let last = { at: down[axis.pointer], time: down.timeStamp };
    let speed = 0;

    /** Safari's engine scrolls by itself when the pressed mouse leaves the view. */
    const keepOffset = () => {
      scroller[axis.offset] = offset;
    };

    function take(event: MouseEvent) {
      const along = Math.abs(event[axis.pointer] - down[axis.pointer]);
      // A mouse that drags something else, across the view, can come back to where it began.
      if (along < SLACK || along < Math.abs(event[cross] - down[cross])) return;
      if (dragged || scroller[axis.length] <= scroller[axis.view]) return stop();
      dragged = scroller;
      // The toolkit cancels a press only if a finger scrolls. If an update changes that, scroll.test.tsx fails.
      terminateResponder();
      if (scroller.style.scrollSnapType !== "none") snapType = scroller.style.scrollSnapType;
      scroller.style.scrollSnapType = "none";
      scroller.addEventListener("scroll", keepOffset, true);
      onHold(true);
    }

    function move(event: MouseEvent) {
      if (dragged !== scroller) take(event);
      if (dragged !== scroller) return;
      const at = event[axis.pointer];
      const passed = event.timeStamp - last.time;
      if (passed > 0) speed = 0.6 * speed + (0.4 * (last.at - at)) / passed;
      last = { at, time: event.timeStamp };
      offset = from + down[axis.pointer] - at;
      keepOffset();
    }

    function end(event: MouseEvent) {
      if (dragged !== scroller) return;
      dragged = null;
      scroller.removeEventListener("scroll", keepOffset, true);
      keepOffset();
      requestAnimationFrame(() => onHold(false)); // until then the browser still tells of the last movement
      swallowNextClick();
      if (event.timeStamp - last.time > REST) speed = 0;
      glideTo(findRest(scroller[axis.offset], from, speed, getStep(), scroller[axis.view]));
    }

    const stop = followMouse(move, end);
  }

  function glideTo(rest: number) {
    const settle = () => {
      scroller.style.scrollSnapType = snapType;
    };
    const end = Math.max(0, Math.min(rest, scroller[axis.length] - scroller[axis.view]));
    if (Math.abs(end - scroller[axis.offset]) < 1) return settle();
    const stopWaiting = onScrollEnd(scroller, () => {
      stopWaiting();
      settle();
    });
    scroller.scroll({ [axis.to]: end, behavior: "smooth" });
  }

  scroller.addEventListener("mousedown", start);
  return () => scroller.removeEventListener("mousedown", start);
}
