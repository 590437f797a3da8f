/*
 * Offers a toolkit that needs no page: the screen has a fixed size, styles are plain objects, and
 * opened links and alerts are only recorded in lists for the caller to read. Interactions are
 * counted here with a set of handles, and waiting work is released when the last one is cleared.
 */
import type { AlertButton, ScaledSize } from "react-native";
import { createEmitter } from "../emitter";
import { installModules } from "../modules";
import { addBackHandler, callBackHandlers } from "./layers/backKeyHandlers";

export {
  AppState,
  DeviceEventEmitter,
  NativeAppEventEmitter,
  NativeModules,
  PermissionsAndroid,
} from "./native";

installModules();

export const Platform = {
  OS: "web",
  Version: 0,
  // A choice for another platform is ignored, and a null for the web falls back to the default.
  select: <T>(choices: { web?: T; default?: T }) => choices.web ?? choices.default,
};

const screen: ScaledSize = { width: 390, height: 844, scale: 2, fontScale: 1 };

export const Dimensions = {
  get: () => screen,
  addEventListener: () => ({ remove() {} }),
};

export const PixelRatio = {
  get: () => screen.scale,
  getFontScale: () => screen.fontScale,
  getPixelSizeForLayoutSize: (size: number) => Math.round(size * screen.scale),
  // With a scale of 2 the steps are half a point: 10.3 becomes 20.6, then 21, then 10.5.
  roundToNearestPixel: (size: number) => Math.round(size * screen.scale) / screen.scale,
};

const running = new Set<number>();
let waiting: (() => void)[] = [];
let handles = 0;

/** Runs work when all interactions have ended, and never before the caller has returned. */
export const InteractionManager = {
  createInteractionHandle() {
    running.add(++handles);
    return handles;
  },
  clearInteractionHandle(handle: number) {
    running.delete(handle);
    if (running.size) return;
    // This only resolves promises. The tasks run after this method has returned, so one that waits
    // anew joins the fresh list and is not lost.
    for (const go of waiting) go();
    waiting = [];
  },
  runAfterInteractions(task?: () => unknown) {
    let cancelled = false;
    const quiet = running.size ? new Promise<void>((resolve) => waiting.push(resolve)) : Promise.resolve();
    // Cancelling is possible until the task begins. The promise is still fulfilled, with
    // undefined, so whoever awaits it goes on.
    const done = quiet.then(() => (cancelled ? undefined : task?.()));
    return {
      // biome-ignore lint/suspicious/noThenProperty: the phone's own object can be awaited
      then: done.then.bind(done),
      done: done.then.bind(done),
      cancel() {
        cancelled = true;
      },
    };
  },
};

export const StatusBar = { currentHeight: 0 };

const links = createEmitter();

export const Linking = {
  opened: [] as string[],
  async openURL(url: string) {
    Linking.opened.push(url);
  },
  canOpenURL: async () => true,
  getInitialURL: async (): Promise<string | null> => null,
  addEventListener: links.addListener,
  emit: links.emit,
};

export type ShownAlert = { title: string; message?: string; buttons: AlertButton[] };

export const Alert = {
  shown: [] as ShownAlert[],
  alert(title: string, message?: string, buttons: AlertButton[] = [{ text: "OK" }]) {
    Alert.shown.push({ title, message, buttons });
  },
};

export const BackHandler = { exitApp() {}, addEventListener: addBackHandler, press: callBackHandlers };

export const StyleSheet = {
  hairlineWidth: 0.5,
  absoluteFill: { position: "absolute", top: 0, right: 0, bottom: 0, left: 0 },
  create: <T>(styles: T) => styles,
  // Nested lists are flattened to any depth and later styles win. Entries such as null or false
  // add nothing, and the result is a new object.
  flatten: <T extends object>(style: T | T[]) => Object.assign({}, ...[style].flat(Number.POSITIVE_INFINITY)),
  compose: (first: unknown, second: unknown) => [first, second],
};
