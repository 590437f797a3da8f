import { getPlatform } from "../platform";
import { DeviceEventEmitter, NativeAppEventEmitter } from "../toolkit/native";

/** Timers may overtake one another, so each sends whatever has waited longest. */
const waiting: (() => void)[] = [];

/** Sends an event of a native module, never before the call that led to it has returned. */
export function emitNativeEvent(name: string, payload?: unknown) {
  const channel = getPlatform() === "ios" ? NativeAppEventEmitter : DeviceEventEmitter;
  waiting.push(() => channel.emit(name, payload));
  setTimeout(() => waiting.shift()?.());
}
