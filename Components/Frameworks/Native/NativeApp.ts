/*
 * Gathers the native facts about app and device into one typed object and derives the build flavor
 * from the app's id.
 */
import { NativeModules } from "react-native";

/**
 * Constants not listed here count as strings under whatever key is used, so the compiler does not
 * notice a misspelled one.
 */
const native: Record<string, string> & {
  VERSION_CODE: number;
  DEVICE_INFO_IS_TABLET: boolean;
  FITWS_SERVER_URL?: string;
  USE_TEST_IDS: boolean;
} = NativeModules.NativeAppInfoModule;

const FLAVORS = ["beta", "develop", "personal"] as const;

export type BuildFlavor = (typeof FLAVORS)[number] | "production";

export type AppInfo = {
  appId: string;
  buildFlavor: BuildFlavor;
  versionName: string;
  versionCode: number;
  appName: string;
  deviceInfo: {
    model: string;
    systemName: string;
    systemVersion: string;
    brand: string;
    manufacturer: string;
    isTablet: boolean;
  };
  testConfiguration: { fitwsServerUrl?: string };
};

/**
 * The part after the last dot decides: "com.example.beta" gives "beta", while "com.example.app"
 * gives "production". An id without a dot is compared as a whole, since lastIndexOf then gives -1
 * and the slice starts at 0.
 */
export function buildFlavor(appId: string): BuildFlavor {
  const last = appId.slice(appId.lastIndexOf(".") + 1);
  return FLAVORS.find((flavor) => flavor === last) ?? "production";
}

export const NativeApp = {
  USE_TEST_IDS: native.USE_TEST_IDS,

  getAppInfo: (): AppInfo => ({
    appId: native.APP_ID,
    buildFlavor: buildFlavor(native.APP_ID),
    versionName: native.VERSION_NAME,
    versionCode: native.VERSION_CODE,
    appName: native.APP_NAME,
    deviceInfo: {
      model: native.DEVICE_INFO_MODEL,
      systemName: native.DEVICE_INFO_SYSTEM_NAME,
      systemVersion: native.DEVICE_INFO_SYSTEM_VERSION,
      brand: native.DEVICE_INFO_BRAND,
      manufacturer: native.DEVICE_INFO_MANUFACTURER,
      isTablet: native.DEVICE_INFO_IS_TABLET,
    },
    testConfiguration: { fitwsServerUrl: native.FITWS_SERVER_URL },
  }),
};
