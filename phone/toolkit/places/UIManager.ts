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
const measureLayout = manager.measure;
const lastPlaces = new WeakMap<HTMLElement, Place>();

function getPagePlace(node: HTMLElement) {
  const corner = getPageCorner();
  const { left, top, width, height } = node.getBoundingClientRect();
  return { x: left - corner.x, y: top - corner.y, width, height };
}

/** A hidden screen has no size. It keeps the one from when it was last visible. */
manager.measure = (node, done) =>
  measureLayout(node, (x, y, width, height) => {
    const seen = node.getClientRects().length > 0;
    const page = getPagePlace(node);
    const place: Place = (!seen && lastPlaces.get(node)) || [x, y, width, height, page.x, page.y];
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
