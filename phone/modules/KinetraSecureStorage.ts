import { createStorage } from "../storage/storage";
import { openVault } from "../vault";

export const secrets = createStorage(() => openVault("secrets"));

export const KinetraSecureStorage = {
  getStringForKey: secrets.getItem,
  setStringForKey: secrets.setItem,
  removeStringForKey: secrets.removeItem,
};
