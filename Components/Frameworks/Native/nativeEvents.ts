import { DeviceEventEmitter, type EmitterSubscription, NativeAppEventEmitter } from "react-native";
import { getPlatform } from "#phone/platform";

/** Events of the native modules travel on another channel on each platform. */
export function onNativeEvent<Event>(name: string, listener: (event: Event) => void): EmitterSubscription {
  const emitter = getPlatform() === "ios" ? NativeAppEventEmitter : DeviceEventEmitter;
  return emitter.addListener(name, listener) as EmitterSubscription;
}
