import { cdp } from "vitest/browser";

type Way = { x?: number; y?: number };

const FRAME = 16;
const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Fingers are as quick on a busy machine: an event tells the time for which it was planned. */
function sendAt(timeStamp: number, view: Element, event: Event) {
  Object.defineProperty(event, "timeStamp", { value: timeStamp });
  view.dispatchEvent(event);
}

/** Drags a view by its middle with the mouse, in `steps` frames, and pauses before releasing it. */
export async function dragMouse(view: Element, { x = 0, y = 0 }: Way, { steps = 8, rest = 80 } = {}) {
  const box = view.getBoundingClientRect();
  const start = performance.now();
  const send = (type: string, part: number, time: number) =>
    sendAt(
      start + time,
      view,
      new MouseEvent(type, {
        bubbles: true,
        cancelable: true,
        clientX: box.left + box.width / 2 + x * part,
        clientY: box.top + box.height / 2 + y * part,
      }),
    );
  send("mousedown", 0, 0);
  for (let step = 1; step <= steps; step++) {
    await wait(FRAME);
    send("mousemove", step / steps, step * FRAME);
  }
  if (rest) await wait(rest);
  send("mouseup", 1, steps * FRAME + rest);
}

type Place = [x: number, y: number];

function sendTouches(time: number, view: Element, type: string, places: Place[]) {
  const changedTouches = places.map(
    ([clientX, clientY], identifier) => new Touch({ identifier, target: view, clientX, clientY }),
  );
  const touches = type === "touchend" ? [] : changedTouches;
  sendAt(time, view, new TouchEvent(type, { bubbles: true, cancelable: true, touches, changedTouches }));
}

/** Moves fingers over a view in `steps` frames, and pauses before lifting them. */
export async function moveFingers(view: Element, from: Place[], to: Place[], { steps = 5, rest = 0 } = {}) {
  const begin = performance.now();
  sendTouches(begin, view, "touchstart", from);
  for (let step = 1; step <= steps; step++) {
    await wait(FRAME);
    const on = (start: number, end: number) => start + ((end - start) * step) / steps;
    const places = from.map(([x, y], finger): Place => [on(x, to[finger][0]), on(y, to[finger][1])]);
    sendTouches(begin + step * FRAME, view, "touchmove", places);
  }
  if (rest) await wait(rest);
  sendTouches(begin + steps * FRAME + rest, view, "touchend", to);
}

/** Pulls a view down with a finger, as if to refresh it. */
export const pullDown = (view: Element, distance: number) =>
  moveFingers(view, [[100, 100]], [[100, 100 + distance]]);

/** Puts a finger on the page with real touches, which the browser itself answers too, for example by scrolling. */
export async function putFinger(start: Place) {
  const frame = window.frameElement!.getBoundingClientRect();
  const scale = frame.width / window.innerWidth;
  const send = (type: "touchStart" | "touchMove" | "touchEnd", ...places: Place[]) =>
    cdp().send("Input.dispatchTouchEvent", {
      type,
      touchPoints: places.map(([x, y]) => ({ x: frame.left + scale * x, y: frame.top + scale * y })),
    });
  let [fromX, fromY] = start;
  await send("touchStart", start);
  return {
    async moveTo([x, y]: Place, steps = 10) {
      for (let step = 1; step <= steps; step++) {
        await wait(FRAME);
        await send("touchMove", [fromX + ((x - fromX) * step) / steps, fromY + ((y - fromY) * step) / steps]);
      }
      [fromX, fromY] = [x, y];
    },
    addFinger: (place: Place) => send("touchStart", [fromX, fromY], place),
    /** All fingers leave. */
    lift: () => send("touchEnd"),
  };
}

/** Moves a finger across the page with real touches. */
export async function swipe(from: Place, to: Place, steps?: number) {
  const finger = await putFinger(from);
  await finger.moveTo(to, steps);
  await finger.lift();
}
