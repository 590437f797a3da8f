import { getPlatform } from "../platform";
import { DeviceEventEmitter, NativeAppEventEmitter } from "../toolkit/native";

/** Events are sent in this order, even if their timers are not called in order. */
const waiting: (() => void)[] = [];

/** Sends an event of a native module, but not before the current call has returned. */
export function emitNativeEvent(name: string, payload?: unknown) {
  const channel = getPlatform() === "ios" ? NativeAppEventEmitter : DeviceEventEmitter;
  waiting.push(() => channel.emit(name, payload));
  setTimeout(() => waiting.shift()?.());
}
