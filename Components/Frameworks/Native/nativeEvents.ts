import { DeviceEventEmitter, type EmitterSubscription, NativeAppEventEmitter } from "react-native";
import { getPlatform } from "#phone/platform";

/** Each platform delivers the events of native modules in its own way. */
export function onNativeEvent<Event>(name: string, listener: (event: Event) => void): EmitterSubscription {
  const emitter = getPlatform() === "ios" ? NativeAppEventEmitter : DeviceEventEmitter;
  return emitter.addListener(name, listener) as EmitterSubscription;
}
