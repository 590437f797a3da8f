/*
 * Translates between the settings that the app shows and the payload that the daemon understands.
 * The app's values can also say that a change is running or has failed, which the payload cannot
 * express. `settingsFromDaemon` is the way in, and `changedSettings` the way out: it first
 * resolves such values to plain ones and then applies the one change.
 */
import type { DeviceSettingsPayload } from "./Daemon/Daemon";

type Change = "in-progress" | "failed";

export type DeviceSettingsState = {
  heartRate: "on" | "off" | Change;
  phoneNotification: "on" | "off" | Change;
  glanceGesture: "on" | "off" | Change;
  wristPlacement: "left" | "right" | Change;
  alwaysOnConnection: "on" | "off" | "failed";
};

/**
 * `alwaysOnConnection` cannot be changed from here, but its value still travels in the payload.
 */
export type ChangeableSetting = Exclude<keyof DeviceSettingsState, "alwaysOnConnection">;

const LEFT = 1;
const RIGHT = 2;

/**
 * `alwaysOnConnection` is left out on purpose of the type: spread over held settings after a
 * disconnection, these defaults leave it untouched.
 */
export const DEFAULT_SETTINGS = {
  heartRate: "off",
  phoneNotification: "off",
  glanceGesture: "off",
  wristPlacement: "right",
} as const satisfies Partial<DeviceSettingsState>;

export const FAILED_SETTINGS: DeviceSettingsState = {
  heartRate: "failed",
  phoneNotification: "failed",
  glanceGesture: "failed",
  wristPlacement: "failed",
  alwaysOnConnection: "failed",
};

const toState = (isOn: boolean) => (isOn ? "on" : "off");

/**
 * Any wrist number other than `LEFT` is read as right.
 */
export const settingsFromDaemon = (payload: DeviceSettingsPayload): DeviceSettingsState => ({
  heartRate: toState(payload.heartRate),
  phoneNotification: toState(payload.phoneNotification),
  glanceGesture: toState(payload.glanceGesture),
  wristPlacement: payload.wristPlacement === LEFT ? "left" : "right",
  alwaysOnConnection: toState(payload.alwaysOnConnection),
});

/** A setting that is still being changed keeps the value of `lastSent`. */
function settingsForDaemon(
  settings: DeviceSettingsState,
  lastSent: DeviceSettingsPayload | undefined,
): DeviceSettingsPayload {
  // A toggle `in-progress` that was last sent as true stays true. With nothing sent before it
  // becomes false, and so does `failed`.
  const isOn = (key: Exclude<keyof DeviceSettingsState, "wristPlacement">) =>
    settings[key] === "in-progress" && lastSent ? lastSent[key] : settings[key] === "on";
  // `failed` gives right here, as does `in-progress` when nothing was sent before.
  const side = settings.wristPlacement === "left" ? LEFT : RIGHT;
  return {
    heartRate: isOn("heartRate"),
    phoneNotification: isOn("phoneNotification"),
    glanceGesture: isOn("glanceGesture"),
    alwaysOnConnection: isOn("alwaysOnConnection"),
    wristPlacement: settings.wristPlacement === "in-progress" && lastSent ? lastSent.wristPlacement : side,
  };
}

/** Flips a toggle. The wrist placement is taken from `settings` as it is. */
export function changedSettings(
  settings: DeviceSettingsState,
  changed: ChangeableSetting,
  lastSent: DeviceSettingsPayload | undefined,
): DeviceSettingsPayload {
  // The flip works on this resolved value, not on the shown one: an `in-progress` toggle last sent
  // as true goes out as false. For the wrist, the caller has to put the new side into `settings`
  // first.
  const payload = settingsForDaemon(settings, lastSent);
  return changed === "wristPlacement" ? payload : { ...payload, [changed]: !payload[changed] };
}
