/*
 * Builds a user agent such as `fna2.1-345 (Android 14; Model)`; platforms other than "android" get
 * `fni`.
 */
import type { AppInfo } from "../Native/NativeApp";

export function userAgentOf({ versionName, versionCode, deviceInfo }: AppInfo, platform: string): string {
  const { systemName, systemVersion, model } = deviceInfo;
  const app = `fn${platform === "android" ? "a" : "i"}${versionName}-${versionCode}`;
  return `${app} (${systemName} ${systemVersion}; ${model})`;
}
