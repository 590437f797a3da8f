import { StyleSheet } from "react-native-web";
import AnimatedProps from "react-native-web/dist/vendor/react-native/Animated/nodes/AnimatedProps.js";
import { findNodeHandle } from "../places/findNodeHandle";

type Values = Record<string, unknown>;

/** How the animated values of an element are read and written. */
type Surface = {
  valuesOf(properties: Values): Values;
  has(element: Element, name: string): boolean;
  write(element: Element, name: string, value: unknown): void;
};

const styleOf = (element: Element) => (element as HTMLElement).style as unknown as Values;
const hyphened = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

const styles: Surface = {
  valuesOf: ({ style }) => ({ ...StyleSheet.resolve([style as object])[1] }),
  has: (element, name) => Boolean(styleOf(element)[name]),
  write(element, name, value) {
    styleOf(element)[name] = value ?? "";
  },
};

const attributes: Surface = {
  valuesOf: ({ style: _, ...rest }) =>
    Object.fromEntries(Object.entries(rest).map(([name, value]) => [hyphened(name), value])),
  has: (element, name) => element.hasAttribute(name),
  write(element, name, value) {
    if (value == null) element.removeAttribute(name);
    else element.setAttribute(name, String(value));
  },
};

const surfaceOf = (element: Element) => (element instanceof SVGElement ? attributes : styles);

/** Objects in a style, such as a shadow's offset, are listed even if none of their values is animated. */
const moves = (value: unknown) => typeof value !== "object" || Object.keys(value ?? {}).length > 0;

/** True if React has set all of these values on this element. */
function canWrite(element: Element, animated: Values) {
  const { style = {}, ...rest } = animated as { style?: Values };
  const surface = surfaceOf(element);
  const [own, foreign] = surface === styles ? [style, rest] : [rest, style];
  const shown = Object.entries(surface.valuesOf(animated));
  if (Object.keys(foreign).length || shown.length < Object.values(own).filter(moves).length) return false;
  return shown.every(([name, value]) => typeof value !== "object" && surface.has(element, name));
}

/** The values that were written directly, without React knowing. */
const written = new WeakMap<Element, Values>();

function write(element: Element, values: Values) {
  const before = written.get(element) ?? {};
  const surface = surfaceOf(element);
  for (const name in values) if (values[name] !== before[name]) surface.write(element, name, values[name]);
  written.set(element, { ...before, ...values });
}

/**
 * React leaves out values that have not changed since it last rendered, although they may have been animated
 * meanwhile. So they are written again.
 */
function writeAgain(element: Element, properties: Values) {
  const before = written.get(element);
  if (!before) return;
  const values = surfaceOf(element).valuesOf(properties);
  written.delete(element);
  write(element, Object.fromEntries(Object.keys(before).map((name) => [name, values[name] ?? null])));
}

const { __attach: attach, update: render } = AnimatedProps.prototype;
const targets = new WeakMap<AnimatedProps, Element>();

/**
 * Writes each frame directly to the element; React renders only what cannot be written that way. This
 * replaces methods of an internal class. If an update changes it, animation.test.tsx fails.
 */
Object.assign(AnimatedProps.prototype, {
  /** Called after each render. */
  __attach(this: AnimatedProps) {
    attach.call(this);
    const element = findNodeHandle(this._animatedView as Element | null);
    if (!element) return;
    writeAgain(element, this.__getValue());
    if (canWrite(element, this.__getAnimatedValue())) targets.set(this, element);
  },

  update(this: AnimatedProps) {
    const element = targets.get(this);
    if (element) write(element, surfaceOf(element).valuesOf(this.__getAnimatedValue()));
    else render.call(this);
  },
});
