import { NativeApp } from "@framework";
import { getPlatform } from "#phone/platform";

export const IS_TEST_MODE = NativeApp.USE_TEST_IDS;

/** Ids for automated tests. Only test builds have them. */
export const testProps = (id: string): { testID?: string; accessibilityLabel?: string } => ({
  testID: IS_TEST_MODE ? id : undefined,
  accessibilityLabel: IS_TEST_MODE && getPlatform() === "android" ? id : undefined,
});
