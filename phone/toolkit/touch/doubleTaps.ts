import { nameOf } from "../../screen/takeFocus";

/** How long after a press, in milliseconds, and how near, in pixels, another one is its double. */
const DOUBLE_TAP = 500;
const REACH = 24;
/** Who presses "Back" again after this time means the next one. */
const SAME_NAME = 350;

const CONTROL = "[role], a, input, textarea";
const ROW = "[role=option], [role=radio]";

let isFinger = false;
let last: { click: MouseEvent; pressed: Element } | undefined;

const getControl = (element: Element) => element.closest(CONTROL) ?? element;

/** Rows move away under the finger, so that a quick tap on the next one counts. */
function getPressed(element: Element) {
  const control = getControl(element);
  return control.matches(ROW) ? getControl(control.parentElement!) : control;
}

function isSecondTap(click: MouseEvent, target: Element) {
  if (!last || click.detail <= (isFinger ? 0 : 1) || last.pressed.contains(target)) return false;
  if (target.closest("[role=menu]")) return false; // opens under the finger, and waits by itself
  const way = Math.hypot(click.clientX - last.click.clientX, click.clientY - last.click.clientY);
  const isSameName = nameOf(getControl(target)) === nameOf(last.pressed);
  return way < REACH && click.timeStamp - last.click.timeStamp < (isSameName ? SAME_NAME : DOUBLE_TAP);
}

/** The second tap of a double tap must not press what has come in the place of the first. */
function guard(click: MouseEvent) {
  const target = click.target as Element;
  if (!isSecondTap(click, target)) {
    last = { click, pressed: getPressed(target) };
    return;
  }
  click.stopPropagation();
  click.preventDefault(); // or a switch would turn all the same
}

function watchPointer({ pointerType }: PointerEvent) {
  isFinger = pointerType === "touch";
}

window.addEventListener("pointerdown", watchPointer, true);
window.addEventListener("click", guard, true);
