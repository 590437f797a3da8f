/** Steps that can be made to fail. */
export type WatchStep =
  | "discover"
  | "connect"
  | "pair"
  | "takeDeviceOwnership"
  | "sync"
  | "updateSatellites"
  | "setDeviceSettings"
  | "updateFirmware"
  | "importDevice";

/**
 * What should go wrong at each step: "silence" for no answer, "disconnect" for a lost connection, or the name
 * of a daemon's error, such as "pairingTimeout".
 */
export type WatchTrouble = Partial<Record<WatchStep, string>>;

/** "near", "away", or the status with which the phone reports that it cannot find the watch. */
export type WatchReach =
  | "near"
  | "away"
  | "trouble-reconnecting"
  | "trouble-reconnecting-pair-again"
  | "trouble-reconnecting-pair-from-scratch";

export type UpgradeNotice = {
  name: "info:app_upgrade" | "info:device_upgrade" | "info:platform_upgrade";
  required: "UPDATE_SOON" | "UPDATE_NOW";
};

/** Reads it from the page's address, for example "pair:pairingTimeout,sync:disconnect". */
export const readWatchTrouble = (text: string): WatchTrouble =>
  Object.fromEntries(text.split(",").map((one) => one.split(":")));

/** Reads it from the page's address, for example "app:now" or "device:soon". */
export function readUpgradeNotice(text: string): UpgradeNotice {
  const [what, when] = text.split(":");
  return {
    name: `info:${what}_upgrade` as UpgradeNotice["name"],
    required: when === "now" ? "UPDATE_NOW" : "UPDATE_SOON",
  };
}
