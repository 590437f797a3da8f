/*
 * Keeps the colour indexes of the profile and the devices in memory, backed by the store. The
 * getters answer at once from memory, so `readStoredColors` has to complete before they reflect
 * what was stored.
 */
import { type AppImpl, StoreManagerKeys } from "@framework";
import { deviceColors } from "./colors";

type DeviceColors = Record<string, number>;

const { DeviceColor, ProfileColor } = StoreManagerKeys;
let deviceColorIndexes: DeviceColors = {};
let profileColor = { index: 0 };

async function readDeviceColors(app: AppImpl) {
  const stored = await app.getStoreManager().getItem(DeviceColor);
  // Any other kind of value, such as a string or an array, counts as no devices.
  return stored && typeof stored === "object" && !Array.isArray(stored) ? stored : {};
}

export async function readStoredColors(app: AppImpl) {
  deviceColorIndexes = await readDeviceColors(app);
  const stored = await app.getStoreManager().getItem(ProfileColor);
  if (stored) {
    profileColor = stored;
    return;
  }
  // `Math.random` stays below 1, so five colours give an index from 0 to 4.
  const index = Math.floor(Math.random() * deviceColors.length);
  profileColor = { index };
  void storeProfileColor(app, index);
}

export function getDeviceColor(deviceId: string) {
  // The check for an own property keeps an ID such as "constructor" from finding an inherited
  // member.
  const index = Object.hasOwn(deviceColorIndexes, deviceId) ? deviceColorIndexes[deviceId] : 0;
  return typeof index === "number" ? index : 0;
}

export const getProfileColor = () => profileColor.index;

export async function storeDeviceColor(app: AppImpl, deviceId: string, colorIndex: number) {
  // Reads the store again before merging, so devices stored earlier are kept even if memory has
  // not been filled yet.
  deviceColorIndexes = { ...(await readDeviceColors(app)), [deviceId]: colorIndex };
  await app.getStoreManager().setItem(DeviceColor, deviceColorIndexes);
}

export const storeProfileColor = (app: AppImpl, index: number) =>
  app.getStoreManager().setItem(ProfileColor, { index });
