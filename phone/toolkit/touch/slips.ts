import { SLACK } from "../scroll/mouse";

let pressed: MouseEvent | null = null;
/** The way that was held back, in pixels. */
let slip: { x: number; y: number } | null = null;

/**
 * Browsers hold back the first points of a finger that moves, so that a press may slip. They do not for a mouse.
 * Views that follow its place on the page do not see what was held back, or they would begin with a jump.
 */
function follow(move: MouseEvent) {
  if (!pressed) return;
  const [x, y] = [move.clientX - pressed.clientX, move.clientY - pressed.clientY];
  const way = Math.hypot(x, y);
  if (!slip && way < SLACK) return move.stopPropagation();
  slip ??= { x: (x * SLACK) / way, y: (y * SLACK) / way };
  Object.defineProperties(move, {
    pageX: { value: move.pageX - slip.x },
    pageY: { value: move.pageY - slip.y },
  });
}

function press(down: MouseEvent) {
  pressed = down;
  slip = null;
}

function letGo() {
  pressed = null;
}

window.addEventListener("mousedown", press, true);
window.addEventListener("mouseup", letGo, true);
for (const move of ["mousemove", "pointermove"] as const) window.addEventListener(move, follow, true);
