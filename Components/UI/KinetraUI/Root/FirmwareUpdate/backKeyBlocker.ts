import { BackHandler } from "react-native";

let blocker: { remove(): void } | null = null;

/** Nobody leaves a screen while a device installs its software. */
export function blockBackKey() {
  blocker ??= BackHandler.addEventListener("hardwareBackPress", () => true);
}

export function freeBackKey() {
  blocker?.remove();
  blocker = null;
}
