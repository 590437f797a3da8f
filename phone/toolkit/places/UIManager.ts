import { UIManager } from "react-native-web";
import { getPageCorner } from "./screen";

type Place = [x: number, y: number, width: number, height: number, pageX: number, pageY: number];

interface Measuring {
  measure(node: HTMLElement, done: (...place: Place) => void): void;
  measureInWindow(
    node: HTMLElement,
    done: (x: number, y: number, width: number, height: number) => void,
  ): void;
}

const manager = UIManager as unknown as Measuring;
const lastPlaces = new WeakMap<HTMLElement, Place>();

function getPagePlace(node: HTMLElement) {
  const corner = getPageCorner();
  const { left, top, width, height } = node.getBoundingClientRect();
  return { x: left - corner.x, y: top - corner.y, width, height };
}

/** Nearly all views are placed by their parent. Then the browser knows the distance, whatever lies around both. */
function getDistance(node: HTMLElement, parent: HTMLElement) {
  const { offsetLeft, offsetTop, offsetParent } = node;
  return offsetParent === parent
    ? { x: offsetLeft + parent.clientLeft, y: offsetTop + parent.clientTop }
    : { x: offsetLeft - parent.offsetLeft, y: offsetTop - parent.offsetTop };
}

function getPlace(node: HTMLElement): Place {
  const page = getPagePlace(node);
  const { x, y } = getDistance(node, node.parentElement!);
  return [x, y, node.offsetWidth, node.offsetHeight, page.x, page.y];
}

let waiting: (() => void)[] = [];

/** Views that change together are told together, so that the app draws once. */
function later(tell: () => void) {
  if (waiting.push(tell) > 1) return;
  setTimeout(() => {
    const now = waiting;
    waiting = [];
    for (const one of now) queueMicrotask(one);
  });
}

/** A hidden screen has no size. It keeps the one from when it was last visible. */
manager.measure = (node, done) =>
  later(() => {
    if (!node.isConnected) return;
    const isHidden = node.getClientRects().length === 0;
    const place = (isHidden && lastPlaces.get(node)) || getPlace(node);
    lastPlaces.set(node, place);
    done(...place);
  });

manager.measureInWindow = (node, done) => {
  setTimeout(() => {
    const { x, y, width, height } = getPagePlace(node);
    done(x, y, width, height);
  });
};

export { UIManager };
