/*
 * Turns the keyboard height in the phone's controls into the events and metrics of a native
 * keyboard. A resize of the visible part of the page sets that height, and listeners hear of it
 * only if it differs from the last one.
 */
import type { KeyboardEvent, KeyboardEventName, KeyboardMetrics } from "react-native";
import { Keyboard as WebKeyboard } from "react-native-web";
import { phone } from "../../controls";
import { createEmitter } from "../../emitter";
import { Dimensions } from "../places/Dimensions";

const events = createEmitter();
let height = phone.state.keyboard;

function getFrame(keyboardHeight: number): KeyboardMetrics {
  const { width, height: screenHeight } = Dimensions.get("window");
  // On a screen 844 high, a keyboard of 300 begins at 544, and a hidden one at 844.
  return { screenX: 0, screenY: screenHeight - keyboardHeight, width, height: keyboardHeight };
}

function setHeight(next: number) {
  if (next === height) return;
  const event: KeyboardEvent = {
    duration: 250,
    easing: "keyboard",
    isEventFromThisApp: true,
    startCoordinates: getFrame(height),
    endCoordinates: getFrame(next),
  };
  // Replaced before the events go out, so that a listener asking for the metrics gets the new
  // ones.
  height = next;
  const turn = next > 0 ? "Show" : "Hide";
  for (const stage of ["Will", "Did"])
    for (const what of ["ChangeFrame", turn]) events.emit(`keyboard${stage}${what}`, event);
}

export const Keyboard = {
  addListener: (name: KeyboardEventName, listener: (event: KeyboardEvent) => void) =>
    events.addListener(name, listener),
  removeAllListeners: events.removeAllListeners,
  dismiss: () => WebKeyboard.dismiss(),
  isVisible: () => height > 0,
  metrics: () => (height > 0 ? getFrame(height) : undefined),
  scheduleLayoutAnimation() {},
};

phone.on("keyboard", setHeight);

/** Smaller changes of height come from the browser's own bars, not from a keyboard. */
const SMALLEST = 100;

// On a real phone the keyboard covers the page, and only the visible part becomes smaller.
window.visualViewport?.addEventListener("resize", () => {
  const seen = window.visualViewport as VisualViewport;
  // Zooming in shrinks the visible part too, so the scale is multiplied back: 400 seen at scale 2
  // of 800 hides nothing.
  const hidden = Math.round(window.innerHeight - seen.height * seen.scale);
  phone.set({ keyboard: hidden > SMALLEST ? hidden : 0 });
});
