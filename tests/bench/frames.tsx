import { KinetraGestureResponder } from "@ui/Controls/Charts/Gestures/KinetraGestureResponder";
import type { ReactElement, ReactNode } from "react";
import { createRoot } from "react-dom/client";
import { View } from "react-native";
import { ratio } from "./measuring";

export const viewSize = { width: 390, height: 300 };
const DRAG_TIME = 800;

const empty = (
  <KinetraGestureResponder onDrag={() => {}}>
    <View style={viewSize} />
  </KinetraGestureResponder>
);

export const nextFrame = () => new Promise(requestAnimationFrame);

export function show(element: ReactNode) {
  const root = createRoot(document.getElementById("root")!);
  root.render(element);
  return () => root.unmount();
}

/** Maps use pointer events, charts use mouse events. */
function drag(target: Element, phase: "down" | "move" | "up", frame: number) {
  const place = { bubbles: true, clientX: 200 + 150 * Math.sin(frame / 15), clientY: 100 };
  target.dispatchEvent(new PointerEvent(`pointer${phase}`, { ...place, pointerId: 1, isPrimary: true }));
  target.dispatchEvent(new MouseEvent(`mouse${phase}`, place));
}

/** Number of frames while a finger moves to and fro, a little in each frame. */
async function countFrames(view: ReactElement, selector: string) {
  const remove = show(view);
  while (!document.querySelector(selector)) await nextFrame();
  for (let frame = 0; frame < 12; frame++) await nextFrame();
  const target = document.querySelector(selector)!;
  const before = target.innerHTML;
  drag(target, "down", 0);
  const end = performance.now() + DRAG_TIME;
  let frames = 0;
  while (performance.now() < end) {
    drag(target, "move", ++frames);
    await nextFrame();
  }
  if (view !== empty && target.innerHTML === before) throw new Error("Nothing moved.");
  drag(target, "up", frames);
  remove();
  return frames;
}

/** Percentage of frames that are missing, compared with an empty view that is dragged in the same way. */
export async function getDroppedFrames(view: ReactElement, selector: string) {
  const shown = await ratio(
    () => countFrames(view, selector),
    () => countFrames(empty, "#root > * > *"),
  );
  return Math.max(0, 100 * (1 - shown));
}
