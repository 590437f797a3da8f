import { NativeApp } from "@framework";
import { getPlatform } from "#phone/platform";

export const IS_TEST_MODE = NativeApp.USE_TEST_IDS;

/** What automated tests find an element by; empty outside test builds. */
export const testProps = (id: string): { testID?: string; accessibilityLabel?: string } => ({
  testID: IS_TEST_MODE ? id : undefined,
  accessibilityLabel: IS_TEST_MODE && getPlatform() === "android" ? id : undefined,
});
