/*
 * Turns a node's scroll events, its touches and the calls of `hold` into the four phases of
 * scrolling that React Native knows. While the node is held, the first scroll begins a drag;
 * letting go ends the drag and begins the momentum, which ends at the browser's scroll end or
 * after a pause without scrolling. The flags `held`, `dragging` and `gliding` keep the phases in
 * order, and `last` and `velocity` hold the latest movement.
 */
import type { NativeScrollEvent, NativeSyntheticEvent } from "react-native";
import { isStillTouched } from "../../touch";
import { onScrollEnd } from "./scrollEnd";

type Vector = { x: number; y: number };

type ScrollPhase = "onScrollBeginDrag" | "onScrollEndDrag" | "onMomentumScrollBegin" | "onMomentumScrollEnd";

/** A view that does not move for so long after it was let go rests. In milliseconds. */
const REST = 60;
/** Chromium does not tell the end of a movement that follows another closely. It is assumed after a pause. */
const PAUSE = 300;
const TOUCHES = ["touchstart", "touchend", "touchcancel"] as const;

function eventOf(node: HTMLElement, velocity: Vector) {
  const nativeEvent: NativeScrollEvent = {
    contentOffset: { x: node.scrollLeft, y: node.scrollTop },
    contentSize: { width: node.scrollWidth, height: node.scrollHeight },
    layoutMeasurement: { width: node.clientWidth, height: node.clientHeight },
    contentInset: { top: 0, left: 0, bottom: 0, right: 0 },
    zoomScale: 1,
    velocity,
  };
  return { nativeEvent, timeStamp: Date.now() } as NativeSyntheticEvent<NativeScrollEvent>;
}

/** Reports dragging and the movement after it separately, as on a phone. `hold` is told when the mouse drags. */
export function watchScrolling(
  node: HTMLElement,
  tell: (phase: ScrollPhase, event: NativeSyntheticEvent<NativeScrollEvent>) => void,
) {
  let held = false;
  // Differs from `held`: a finger that touches without scrolling holds the view but does not drag
  // it.
  let dragging = false;
  let gliding = false;
  let last = { x: node.scrollLeft, y: node.scrollTop, time: 0 };
  let velocity: Vector = { x: 0, y: 0 };

  const emit = (phase: ScrollPhase) => tell(phase, eventOf(node, velocity));

  function rest() {
    // The scroll end and several timers can all lead here. The first one clears `gliding`, so the
    // end is told once.
    if (!gliding || held || !node.isConnected) return;
    gliding = false;
    emit("onMomentumScrollEnd");
  }

  function restIfStillFor(pause: number) {
    const { time } = last;
    // The frame callback compares times: any scroll since then has changed `last.time`, and that
    // scroll started its own wait.
    setTimeout(requestAnimationFrame, pause, () => time === last.time && rest());
  }

  function scrolled(event: Event) {
    // Scroll events do not bubble, but a capturing listener also gets those of views inside this
    // one.
    if (event.target !== node) return;
    const now = performance.now();
    // At least 1 ms, so that two events at the same time do not divide by zero. 24 pixels in 16 ms
    // give a velocity of 1.5.
    const passed = Math.max(1, now - last.time);
    velocity = { x: (node.scrollLeft - last.x) / passed, y: (node.scrollTop - last.y) / passed };
    last = { x: node.scrollLeft, y: node.scrollTop, time: now };
    if (held && !dragging) {
      dragging = true;
      gliding = false;
      emit("onScrollBeginDrag");
    }
    // Scrolling that nobody holds, for example by a wheel or by code, is told as momentum without
    // a drag.
    if (!held && !gliding) {
      gliding = true;
      emit("onMomentumScrollBegin");
    }
    restIfStillFor(PAUSE);
  }

  function hold(down: boolean) {
    held = down;
    if (down) return;
    if (dragging) {
      dragging = false;
      gliding = true;
      if (performance.now() - last.time > REST) velocity = { x: 0, y: 0 };
      emit("onScrollEndDrag");
      emit("onMomentumScrollBegin");
    }
    // Also ends a glide that a finger stopped without dragging, since `rest` does nothing while
    // the view is held.
    restIfStillFor(REST);
  }

  const touched = (event: TouchEvent) => hold(isStillTouched(event));
  const stopWaiting = onScrollEnd(node, rest);
  node.addEventListener("scroll", scrolled, true);
  for (const name of TOUCHES) node.addEventListener(name, touched, { passive: true });

  return {
    hold,
    stop() {
      stopWaiting();
      node.removeEventListener("scroll", scrolled, true);
      for (const name of TOUCHES) node.removeEventListener(name, touched);
    },
  };
}
