/** Steps at which something can go wrong with a watch. */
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
 * What goes wrong at a step: "silence" for no answer at all, "disconnect" for a lost link, else the daemon's own word,
 * such as "pairingTimeout".
 */
export type WatchTrouble = Partial<Record<WatchStep, string>>;

/** "near", "away", or how the phone reports a watch that it cannot find again. */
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

/** From the page's address: "pair:pairingTimeout,sync:disconnect". */
export const readWatchTrouble = (text: string): WatchTrouble =>
  Object.fromEntries(text.split(",").map((one) => one.split(":")));

/** From the page's address: "app:now" or "device:soon". */
export function readUpgradeNotice(text: string): UpgradeNotice {
  const [what, when] = text.split(":");
  return {
    name: `info:${what}_upgrade` as UpgradeNotice["name"],
    required: when === "now" ? "UPDATE_NOW" : "UPDATE_SOON",
  };
}
