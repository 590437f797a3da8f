type Way = { x?: number; y?: number };

const FRAME = 16;
const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Drags a view with the mouse from its middle, in `steps` frames, and holds still before letting go. */
export async function dragMouse(view: Element, { x = 0, y = 0 }: Way, { steps = 8, rest = 80 } = {}) {
  const box = view.getBoundingClientRect();
  const send = (type: string, part: number) =>
    view.dispatchEvent(
      new MouseEvent(type, {
        bubbles: true,
        cancelable: true,
        clientX: box.left + box.width / 2 + x * part,
        clientY: box.top + box.height / 2 + y * part,
      }),
    );
  send("mousedown", 0);
  for (let step = 1; step <= steps; step++) {
    await wait(FRAME);
    send("mousemove", step / steps);
  }
  if (rest) await wait(rest);
  send("mouseup", 1);
}

/** Pulls a view down with one finger. */
export async function pullDown(view: Element, distance: number) {
  const send = (type: string, clientY: number) => {
    const touch = new Touch({ identifier: 1, target: view, clientX: 100, clientY });
    const touches = type === "touchend" ? [] : [touch];
    view.dispatchEvent(
      new TouchEvent(type, { bubbles: true, cancelable: true, touches, changedTouches: [touch] }),
    );
  };
  send("touchstart", 100);
  for (let step = 1; step <= 5; step++) {
    await wait(FRAME);
    send("touchmove", 100 + (distance * step) / 5);
  }
  send("touchend", 100 + distance);
}
