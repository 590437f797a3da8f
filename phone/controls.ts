import { type EarlierApp, earlierApps } from "./earlierApps";
import { createEmitter } from "./emitter";
import { inBrowser } from "./inBrowser";
import {
  readUpgradeNotice,
  readWatchTrouble,
  type UpgradeNotice,
  type WatchReach,
  type WatchTrouble,
} from "./watches/conditions";

export type Platform = "android" | "ios";
export type Place = { latitude: number; longitude: number; accuracy: number };
export type PermissionAnswer = "granted" | "denied" | "never_ask_again";

/** What the world around the app is like. Tests and developers change it through `window.phone` or the page's address. */
type PhoneState = {
  platform: Platform;
  /** What the phone calls itself; empty for the usual. */
  maker: string;
  model: string;
  language: string;
  network: boolean;
  /** The network is the mobile one, not Wi-Fi. */
  mobileData: boolean;
  /** Where the phone is; null when it cannot tell, "browser" to ask the browser. */
  position: Place | null | "browser";
  /** The answer to every question for a permission; "ask" shows the dialog. */
  permissions: PermissionAnswer | "ask";
  appState: "active" | "background" | "inactive";
  /** Height of the drawn keyboard in points, 0 when it is hidden. */
  keyboard: number;
  /** Somebody has set up mail on this phone. */
  mailAccount: boolean;
  /** The earlier companion app, where it is installed. */
  earlierApp: EarlierApp | null;
  /** Where steps are counted; some phones have none. */
  healthStore: boolean;
  /** The app ended with an error when it last ran. */
  crashed: boolean;
  bluetooth: boolean;
  locationServices: boolean;
  watches: WatchReach;
  watchTrouble: WatchTrouble;
  /** The ids of the watches that a search can find; null for all. `phone/watches/WatchRecord.ts` lists them. */
  watchesAround: string[] | null;
  /** In percent; null for each watch's own. */
  watchBattery: number | null;
  /** What the watches cannot do, such as "settingsSync". They tell it when they are next reported. */
  watchLacks: string[];
  /** The upgrade that the daemon of the watches asks for. */
  upgrade: UpgradeNotice | null;
  /** Test builds use the test server and send no analytics. */
  testBuild: boolean;
  /** Who the build is for; only "production" has no developer options. */
  flavor: "production" | "beta" | "develop" | "personal";
  /** Operations of native modules that fail, such as "KinetraMigrationModule.startMigration". */
  failing: string[];
};

const oneOf =
  <Value extends string>(...values: Value[]) =>
  (text: string) =>
    values.find((value) => value === text) ?? values[0];

function readLanguage(text: string) {
  try {
    return Intl.getCanonicalLocales(text)[0];
  } catch {
    return navigator.language;
  }
}

const readers: { [Key in keyof PhoneState]: (text: string) => PhoneState[Key] } = {
  platform: oneOf("android", "ios"),
  maker: String,
  model: String,
  language: readLanguage,
  network: (text) => text !== "off",
  mobileData: (text) => text === "on",
  position(text) {
    const [latitude, longitude] = text.split(",").map(Number);
    return Number.isFinite(latitude) && Number.isFinite(longitude)
      ? { latitude, longitude, accuracy: 10 }
      : null;
  },
  permissions: oneOf("ask", "granted", "denied", "never_ask_again"),
  appState: oneOf("active", "background", "inactive"),
  keyboard: Number,
  mailAccount: (text) => text !== "off",
  earlierApp: (text) => earlierApps[text as keyof typeof earlierApps] ?? null,
  healthStore: (text) => text !== "off",
  crashed: (text) => text === "on",
  bluetooth: (text) => text !== "off",
  locationServices: (text) => text !== "off",
  watches: oneOf(
    "near",
    "away",
    "trouble-reconnecting",
    "trouble-reconnecting-pair-again",
    "trouble-reconnecting-pair-from-scratch",
  ),
  watchTrouble: readWatchTrouble,
  watchesAround: (text) => text.split(","),
  watchBattery: Number,
  watchLacks: (text) => text.split(","),
  upgrade: readUpgradeNotice,
  testBuild: (text) => text === "on",
  flavor: oneOf("production", "beta", "develop", "personal"),
  failing: (text) => text.split(","),
};

const state: PhoneState = {
  platform: "android",
  maker: "",
  model: "",
  language: inBrowser ? navigator.language : "en-GB",
  network: true,
  mobileData: false,
  position: inBrowser ? "browser" : { latitude: 52.37, longitude: 4.89, accuracy: 10 },
  permissions: inBrowser ? "ask" : "granted",
  appState: "active",
  keyboard: 0,
  mailAccount: true,
  earlierApp: null,
  healthStore: true,
  crashed: false,
  bluetooth: true,
  locationServices: true,
  watches: "near",
  watchTrouble: {},
  watchesAround: null,
  watchBattery: null,
  watchLacks: [],
  upgrade: null,
  testBuild: false,
  flavor: "production",
  failing: [],
};

function readAddress(search: string): Partial<PhoneState> {
  const given = [...new URLSearchParams(search)].filter(([key]) => Object.hasOwn(readers, key));
  return Object.fromEntries(given.map(([key, text]) => [key, readers[key as keyof PhoneState](text)]));
}

if (inBrowser) Object.assign(state, readAddress(location.search));

const changes = createEmitter();

export const phone = {
  earlierApps,
  state: state as Readonly<PhoneState>,

  set(change: Partial<PhoneState>) {
    const changed = Object.entries(change).filter(([key, value]) => state[key as keyof PhoneState] !== value);
    Object.assign(state, change);
    for (const [key, value] of changed) changes.emit(key, value);
  },

  on<Key extends keyof PhoneState>(key: Key, listener: (value: PhoneState[Key]) => void) {
    return changes.addListener(key, listener);
  },
};

declare global {
  interface Window {
    phone: typeof phone;
  }
}

if (inBrowser) window.phone = phone;
