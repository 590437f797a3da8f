/*
 * Works out what the four setting rows show, from the rows shown before and a newly reported
 * device record. The earlier rows are needed because a record alone doesn't tell that a change has
 * just been accepted. So a caller starts from FIRST_ROWS and has to pass each result back in with
 * the next record. No row is changed in place: each call of nextRows returns new ones.
 */
import type { DeviceRecord, DeviceSettingsState } from "@framework";
import type { DecorationType } from "@ui/Controls/Lists/StatusMark";

export type SettingRow<Value> = { value: Value; decoration: DecorationType | null; disabled: boolean };

type RowStates = {
  heartRate: boolean;
  phoneNotification: boolean;
  glanceGesture: boolean;
  wristPlacement: "left" | "right";
};

export type SettingRows = { [Setting in keyof RowStates]: SettingRow<RowStates[Setting]> };

const row = <Value>(value: Value): SettingRow<Value> => ({ value, decoration: null, disabled: false });

export const FIRST_ROWS: SettingRows = {
  heartRate: row(false),
  phoneNotification: row(false),
  glanceGesture: row(false),
  wristPlacement: row("right"),
};

/** The row for a reported value. A tick is shown once, right after a change has been accepted. */
function follow<Value>(
  held: SettingRow<Value>,
  reported: DeviceSettingsState[keyof DeviceSettingsState],
  settled: Value,
  failed: Value,
): SettingRow<Value> {
  // The held value stays while a change runs, so a switch doesn't jump before the device has
  // answered.
  if (reported === "in-progress") return { ...held, decoration: "spinner" };
  // What a failure falls back to is up to the caller: toggles pass false, the wrist passes the
  // value it already holds.
  if (reported === "failed") return { ...held, value: failed, decoration: "exclamation-mark" };
  // Reports of "in-progress", "on", "on" give a spinner, then a tick, then nothing. A second call
  // with the same record therefore already removes the tick.
  return { ...held, value: settled, decoration: held.decoration === "spinner" ? "tick-mark" : null };
}

const hasSettled = (reported: string) => reported !== "in-progress" && reported !== "failed";

export function nextRows(
  rows: SettingRows,
  { settings, capabilities, connection, sync, type }: DeviceRecord,
  isPhoneAllowed: boolean,
): SettingRows {
  const { heartRate, phoneNotification, glanceGesture, wristPlacement } = settings;
  const isResting =
    connection.status === "connected" && (sync.status === "synced" || sync.status === "sync-finished");
  // A row can be used only while the device is connected and has finished syncing, has the
  // capability, and reports neither a running nor a failed change.
  const isOff = (hasCapability: boolean, reported: string) =>
    !isResting || !hasCapability || !hasSettled(reported);
  // A band can notify without the permanent connection that other types need.
  const canNotify = settings.alwaysOnConnection === "on" || type.description === "band";

  const toggle = (
    held: SettingRow<boolean>,
    reported: DeviceSettingsState["heartRate"],
    disabled: boolean,
  ) => ({
    ...follow(held, reported, reported === "on", false),
    disabled,
  });
  const notification = toggle(
    rows.phoneNotification,
    phoneNotification,
    isOff(capabilities.phoneNotifications, phoneNotification) || !canNotify,
  );
  // A missing phone permission overrides the device's own "on", but not a spinner or an
  // exclamation mark, which still tell about the change itself.
  const isRefused = !isPhoneAllowed && hasSettled(phoneNotification);
  return {
    heartRate: toggle(rows.heartRate, heartRate, isOff(capabilities.heartRate, heartRate)),
    phoneNotification: isRefused
      ? { ...notification, value: false, decoration: "redCross-mark" }
      : notification,
    glanceGesture: toggle(
      rows.glanceGesture,
      glanceGesture,
      isOff(capabilities.glanceGesture, glanceGesture),
    ),
    wristPlacement: {
      ...follow(
        rows.wristPlacement,
        wristPlacement,
        wristPlacement === "left" ? ("left" as const) : ("right" as const),
        rows.wristPlacement.value,
      ),
      disabled: isOff(capabilities.wristPlacement, wristPlacement),
    },
  };
}
