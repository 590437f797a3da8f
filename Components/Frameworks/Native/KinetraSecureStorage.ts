/*
 * Stores strings by key through the native secure storage, under shorter method names. Reading can
 * yield null, which callers must handle; the three calls are asynchronous.
 */
import { NativeModules } from "react-native";

type NativeSecureStorage = {
  getStringForKey(key: string): Promise<string | null>;
  setStringForKey(key: string, value: string): Promise<void>;
  removeStringForKey(key: string): Promise<void>;
};

const native: NativeSecureStorage = NativeModules.KinetraSecureStorage;

export const KinetraSecureStorage = {
  getItem: (key: string) => native.getStringForKey(key),
  setItem: (key: string, value: string) => native.setStringForKey(key, value),
  removeItem: (key: string) => native.removeStringForKey(key),
};
