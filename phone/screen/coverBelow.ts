import type { View } from "react-native";
import { getScreen } from "../toolkit/places/screen";

const covers = new Map<HTMLElement, number>();

function cover(element: HTMLElement, change: 1 | -1) {
  const count = (covers.get(element) ?? 0) + change;
  covers.set(element, count);
  element.inert = count > 0;
  if (count === 0) covers.delete(element);
}

const isWithin = (inner: DOMRect, outer: DOMRect) =>
  inner.left >= outer.left - 1 &&
  inner.top >= outer.top - 1 &&
  inner.right <= outer.right + 1 &&
  inner.bottom <= outer.bottom + 1;

/** The elements before it on the page, which are drawn below it. */
function coveredBy(view: HTMLElement): HTMLElement[] {
  const box = view.getBoundingClientRect();
  const covered: HTMLElement[] = [];
  for (let at: Element = view; at.parentElement && at.parentElement !== getScreen(); at = at.parentElement)
    for (let below = at.previousElementSibling; below; below = below.previousElementSibling)
      if (below instanceof HTMLElement && isWithin(below.getBoundingClientRect(), box)) covered.push(below);
  return covered;
}

/** Whether fingers, keyboard and screen readers reach the view. */
export function setReachable(view: View | null, isReachable: boolean) {
  if (view) (view as unknown as HTMLElement).inert = !isReachable;
}

/** Makes everything below a view unreachable for fingers, keyboard and screen readers. The result undoes that. */
export function coverBelow(view: View) {
  const covered = coveredBy(view as unknown as HTMLElement);
  for (const element of covered) cover(element, 1);
  return () => {
    for (const element of covered) cover(element, -1);
  };
}
