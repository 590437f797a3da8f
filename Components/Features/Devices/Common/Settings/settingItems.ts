/*
 * Turns the state of the setting rows into list items for the settings page. The capabilities
 * decide which rows appear, the rows supply value, decoration and disabled state, and the changes
 * supply what happens on a press. The order of the checks is the order on the page.
 */
import type { DeviceRecord, StringTable } from "@framework";
import type { KinetraListItemProps } from "@ui/Controls/Lists/KinetraListItem";
import type { SettingRow, SettingRows } from "./settingRows";

/**
 * Keyed by the rows themselves, so a row added to SettingRows does not compile until it has a
 * change to go with it.
 */
export type SettingChanges = Record<keyof SettingRows, () => void>;

function toggle(
  { value, decoration, disabled }: SettingRow<boolean>,
  title: string,
  subtitle: string,
  onToggled: () => void,
): KinetraListItemProps {
  return {
    title,
    subtitle,
    action: "toggle",
    isToggleOn: value,
    decorationType: decoration,
    disabled,
    onToggled,
    testID: title,
  };
}

/** One row for each setting that the device has. */
export function settingItems(
  strings: StringTable,
  capabilities: DeviceRecord["capabilities"],
  { heartRate, phoneNotification, glanceGesture, wristPlacement }: SettingRows,
  changes: SettingChanges,
): KinetraListItemProps[] {
  // Without settings sync the list is empty, whatever the other capabilities say.
  if (!capabilities.settingsSync) return [];
  const items: KinetraListItemProps[] = [];
  if (capabilities.heartRate)
    items.push(toggle(heartRate, strings.all_day_hr_title, strings.all_day_hr_subtitle, changes.heartRate));
  // Either capability is enough for this row. A red cross swaps the subtitle for the one about the
  // missing permission.
  if (capabilities.phoneNotifications || capabilities.alwaysOnConnection)
    items.push(
      toggle(
        phoneNotification,
        strings.phone_notifications_title,
        phoneNotification.decoration === "redCross-mark"
          ? strings.phone_notifications__error_permission_subtitle
          : strings.phone_notifications_subtitle,
        changes.phoneNotification,
      ),
    );
  if (capabilities.glanceGesture)
    items.push(
      toggle(
        glanceGesture,
        strings.glance_gesture_title,
        glanceGesture.value ? strings.glance_gesture_subtitle_on : strings.glance_gesture_subtitle_off,
        changes.glanceGesture,
      ),
    );
  // Opens a page instead of switching in place. The subtitle's key is built from the value, so
  // "left" reads wrist_placement_left, and each possible value needs a string of that form.
  if (capabilities.wristPlacement)
    items.push({
      title: strings.wrist_placement_title,
      subtitle: strings[`wrist_placement_${wristPlacement.value}`],
      action: "nextScreen",
      decorationType: wristPlacement.decoration,
      disabled: wristPlacement.disabled,
      onItemClicked: changes.wristPlacement,
      testID: strings.wrist_placement_title,
    });
  return items;
}
