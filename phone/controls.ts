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

/** Everything that can be chosen about the phone and its surroundings: through `window.phone` or the page's address. */
type PhoneState = {
  platform: Platform;
  /** Maker of the phone. Empty for the usual one. */
  maker: string;
  model: string;
  language: string;
  network: boolean;
  /** Connected through the mobile network, not through Wi-Fi. */
  mobileData: boolean;
  /** Position of the phone. Null if it is unknown, "browser" to ask the browser. */
  position: Place | null | "browser";
  /** Answer to all requests for permissions. "ask" shows the phone's dialog. */
  permissions: PermissionAnswer | "ask";
  appState: "active" | "background" | "inactive";
  /** Height of a drawn keyboard in points; 0 hides it. */
  keyboard: number;
  /** False if no mail account has been set up on the phone. */
  mailAccount: boolean;
  /** The earlier companion app; null if it is not installed. */
  earlierApp: EarlierApp | null;
  /** Whether the phone has a health store that counts steps. */
  healthStore: boolean;
  /** Whether the app crashed the last time. */
  crashed: boolean;
  bluetooth: boolean;
  locationServices: boolean;
  watches: WatchReach;
  watchTrouble: WatchTrouble;
  /** Ids of the watches that can be found; null for all. They are listed in `phone/watches/WatchRecord.ts`. */
  watchesAround: string[] | null;
  /** In percent. Null leaves each watch its own charge. */
  watchBattery: number | null;
  /** A version that is offered to the watches, such as "1.7.60". Empty for none. Applies to their next report. */
  newSoftware: string;
  /** Abilities that the watches do not have, such as "settingsSync". Applies to the next report of a watch. */
  watchLacks: string[];
  /** Set to make the watches' daemon ask for an upgrade. */
  upgrade: UpgradeNotice | null;
  /** Test builds use the test server and send no analytics. */
  testBuild: boolean;
  /** Who the build is for; only "production" has no developer options. */
  flavor: "production" | "beta" | "develop" | "personal";
  /** Operations of native modules that should fail, such as "KinetraMigrationModule.startMigration". */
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
  newSoftware: String,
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
  newSoftware: "",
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
