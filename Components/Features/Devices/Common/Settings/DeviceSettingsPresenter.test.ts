/*
 * Tests the settings presenter against a simulated watch that is already paired. openSettings
 * signs in, waits for the watch and returns helpers that read the latest props, so a test acts on
 * a row, lets time pass and compares how the row looks before and after the watch answers.
 */
import { pass } from "@framework/Devices/newTestPhone";
import { newTestView } from "@ui/Binding/newTestView";
import { Alert } from "react-native";
import { afterEach, expect, test, vi } from "vitest";
import { newTestDevices } from "../newTestDevices";
import { DeviceSettingsPresenter } from "./DeviceSettingsPresenter";

afterEach(() => void vi.useRealTimers());

/**
 * Permission for phone notifications is set before the sign-in, so the presenter finds it when it
 * first checks. The returned object also carries everything from newTestDevices.
 */
async function openSettings({ isPhoneAllowed = true } = {}) {
  const devices = await newTestDevices();
  devices.permissions.checkPhoneNotificationPermission.mockResolvedValue(isPhoneAllowed);
  await devices.signIn("runner@example.com");
  await pass(20);
  // Looks the record up at each call, because the connector replaces it when the watch reports a
  // change.
  const device = () => devices.connector.getPairedDevices()[0];
  const onDeviceUnpaired = vi.fn();
  const presenter = new DeviceSettingsPresenter({ app: devices.app, device: device(), onDeviceUnpaired });
  const props = newTestView(presenter);
  await pass(0);
  const row = (title: string) => props().settings.find((one) => one.title === title)!;
  // The order is switch position, decoration, disabled. For example, [true, "spinner", true] is a
  // row still on that waits for the watch.
  const look = (title: string) => {
    const { isToggleOn, decorationType, disabled } = row(title);
    return [isToggleOn, decorationType, disabled];
  };
  return { ...devices, device, onDeviceUnpaired, props, row, look };
}

test("a switch turns when the watch has taken the change, which is ticked once", async () => {
  const { row, look, connector, device } = await openSettings();
  const name = "All-day heart rate";
  expect(look(name)).toEqual([true, null, false]);
  row(name).onToggled?.();
  await pass(0);
  expect(look(name)).toEqual([true, "spinner", true]);
  await pass(1);
  expect(look(name)).toEqual([false, "tick-mark", false]);
  // The tick belongs to the report that confirmed the change, so a further sync has to clear it.
  await connector.syncSettings(device());
  await pass(5);
  expect(look(name)).toEqual([false, null, false]);
});

test("what the watch refuses is marked until it reports how things stand", async () => {
  const { row, look, phone } = await openSettings();
  phone.set({ watchTrouble: { setDeviceSettings: "failed" } });
  row("Raise to wake").onToggled?.();
  await pass(1);
  // The refused change was to "Raise to wake", yet the other rows carry the mark too, since the
  // watch refuses its settings as a whole.
  expect(look("Phone notifications")).toEqual([false, "exclamation-mark", true]);
  expect(row("Wrist")).toMatchObject({ subtitle: "Left", decorationType: "exclamation-mark" });
  await pass(6);
  expect(look("Raise to wake")).toEqual([true, null, false]);
});

test("notifications need a permission; those that are on already wait for nothing else", async () => {
  const settings = await openSettings({ isPhoneAllowed: false });
  const { row, look, permissions, connector } = settings;
  const name = "Phone notifications";
  const change = vi.spyOn(connector, "changePhoneNotifcationDeviceSettings");
  expect(look(name)).toEqual([false, "redCross-mark", false]);

  permissions.requestPhoneNotificationPermission.mockResolvedValueOnce(false);
  row(name).onToggled?.();
  await pass(0);
  expect(change).not.toHaveBeenCalled();

  const watch = settings.device();
  // Turns the setting on at the watch directly, while the phone still lacks the permission. Only
  // the permission is then missing when the row is toggled again.
  await connector.changePhoneNotifcationDeviceSettings(watch);
  await pass(2);
  // The spy has just counted the test's own call, which would spoil the check that toggling sends
  // nothing.
  change.mockClear();
  permissions.checkContactsPermission.mockResolvedValue(false);
  row(name).onToggled?.();
  await pass(0);
  expect(change).not.toHaveBeenCalled();
  expect(look(name)).toEqual([true, null, false]);
  expect(permissions.requestContactsPermission).toHaveBeenCalledOnce();
});

test("the other wrist is sent, and the record that others see stays as the watch reported it", async () => {
  const { row, ui, device } = await openSettings();
  row("Wrist").onItemClicked?.();
  const [, { onValueChanged }] = ui.startScreen.mock.calls[0];
  const before = device();
  // "Left" is what the watch has already, so nothing is sent and the record stays the very same
  // object.
  onValueChanged("Left");
  await pass(0);
  expect(device()).toBe(before);
  onValueChanged("Right");
  // The change must go out in a copy. The record read earlier may not turn to "right" along with
  // it.
  expect(before.settings.wristPlacement).toBe("left");
  await pass(2);
  expect(row("Wrist").subtitle).toBe("Right");
});

test("a forgotten device closes its page once it is gone", async () => {
  const { props, ui, onDeviceUnpaired, device } = await openSettings();
  const alert = vi.spyOn(Alert, "alert").mockImplementation(() => {});
  props().onForget();
  expect(alert.mock.calls[0][1]).toMatch(/^Watch 2148 /);
  // Presses the second button of the dialog, the one that confirms.
  alert.mock.calls[0][2]?.[1].onPress?.();
  expect(ui.exitScreenOf).not.toHaveBeenCalled();
  await pass(2);
  expect(ui.exitScreenOf).toHaveBeenCalledOnce();
  expect(onDeviceUnpaired).toHaveBeenCalledOnce();
  expect(device()).toBeUndefined();
});
