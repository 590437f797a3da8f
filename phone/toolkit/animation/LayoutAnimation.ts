/*
 * Animates a change of layout after it has happened. The places of all elements on the screen are
 * kept first, then the next change to the page triggers a second measurement, and each element
 * plays from its old place to the new one. react-native-web's LayoutAnimation gets here through
 * UIManager, to which the function is attached.
 */
import type { LayoutAnimationConfig } from "react-native";
import { LayoutAnimation, UIManager } from "react-native-web";
import { isMotionReduced } from "../../platform";
import { getScreen } from "../places/screen";

const EASINGS: Record<string, string> = {
  spring: "cubic-bezier(.2, 1.5, .4, 1)",
  linear: "linear",
  easeIn: "ease-in",
  easeOut: "ease-out",
  easeInEaseOut: "ease-in-out",
  keyboard: "cubic-bezier(.4, 0, .2, 1)",
};

/** If the layout has not changed after this time (in milliseconds), the animation is cancelled. */
const PATIENCE = 500;

type Boxes = Map<Element, DOMRect>;
type Shift = { x: number; y: number };

const still: Shift = { x: 0, y: 0 };

function measureAll(): Boxes {
  const elements = [...getScreen().querySelectorAll("*")];
  return new Map(elements.map((element) => [element, element.getBoundingClientRect()]));
}

/** Moves each element from its old place to the new one. Movements that its parent already makes are subtracted. */
function glide(before: Boxes, config: LayoutAnimationConfig, duration: number) {
  const easing = EASINGS[config.update?.type ?? "easeInEaseOut"];
  const shifts = new Map<Element, Shift>();
  // Parents come before their children in document order, so the shift of a parent is known when
  // its child is reached. All is measured before the first animation starts.
  for (const [element, now] of measureAll()) {
    const was = before.get(element);
    const parent = element.parentElement as Element;
    const carried = shifts.get(parent) ?? still;
    // If a parent moved from 100 to 160 and its child from 120 to 200, their shifts are -60 and
    // -80, and the child itself animates only -20. A new or hidden element takes over its parent's
    // shift and so adds no movement of its own.
    const shift = was?.width && now.width ? { x: was.left - now.left, y: was.top - now.top } : carried;
    shifts.set(element, shift);
    if (!was && config.create && before.has(parent)) element.animate({ opacity: [0, 1] }, duration);
    const x = shift.x - carried.x;
    const y = shift.y - carried.y;
    if (Math.abs(x) + Math.abs(y) > 0.5)
      element.animate(
        { transform: [`translate(${x}px, ${y}px)`, "none"] },
        { duration, easing, composite: "add" },
      );
  }
}

function configureNextLayoutAnimation(config: LayoutAnimationConfig, onEnd: () => void = () => {}) {
  // These are the old places, so the call must come before the layout changes.
  const before = measureAll();
  const duration = isMotionReduced() ? 0 : (config.duration ?? 300);
  const changes = new MutationObserver(() => {
    stop();
    glide(before, config, duration);
    setTimeout(onEnd, duration);
  });
  const tooLate = setTimeout(() => {
    stop();
    onEnd();
  }, PATIENCE);
  function stop() {
    changes.disconnect();
    clearTimeout(tooLate);
  }
  changes.observe(getScreen(), {
    subtree: true,
    childList: true,
    characterData: true,
    attributes: true,
    attributeFilter: ["class", "style"],
  });
}

Object.assign(UIManager, { configureNextLayoutAnimation });

export { LayoutAnimation };
