import { createEmitter } from "../emitter";

/** The phone's native modules by name. */
// biome-ignore lint/suspicious/noExplicitAny: each wrapper in the app names the type of its own module
export const NativeModules: Record<string, any> = {};

/** Events of native modules arrive here on Android, and through the next object on iOS. */
export const DeviceEventEmitter = createEmitter();
export const NativeAppEventEmitter = createEmitter();

export { PermissionsAndroid } from "../permissions";
export { AppState } from "./AppState";
