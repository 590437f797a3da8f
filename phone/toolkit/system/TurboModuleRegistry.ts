/*
 * Looks up native modules by name, where `getEnforcing` gives an empty object for a missing one
 * instead of throwing.
 */
import { NativeModules } from "../native";

export const TurboModuleRegistry = {
  get: (name: string) => NativeModules[name] ?? null,
  getEnforcing: (name: string) => NativeModules[name] ?? {},
};
