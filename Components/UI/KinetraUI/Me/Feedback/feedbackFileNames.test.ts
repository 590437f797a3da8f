/*
 * Checks the complete file name for a text file across systems, languages, version lengths and a
 * missing device.
 */
import { newTestApp } from "@tests/newTestApp";
import { expect, test } from "vitest";
import { newFileNames } from "./feedbackFileNames";

test.each([
  ["Android 7.1.1", "en_gb", "3.1.12", "", "XX1500000000_000000", "A711EN-GB_030112"],
  ["Android 10", "de_de", "3.1.12", "HX-1 1.8.42", "HX-1_010842", "A10DE-DE_030112"],
  ["iOS 11.2.1", "en_us", "10.0", "HX-1 2.0.0", "HX-1_020000", "I1121EN-US_100000"],
])("files from %s in %s", (system, loaded, versionName, device, writtenDevice, writtenPhone) => {
  const [systemName, systemVersion] = system.split(" ");
  const app = newTestApp({
    getAppInfo: () => ({ versionName, deviceInfo: { systemName, systemVersion } }) as never,
    getLocalizer: () => ({ getLocales: () => ({ loaded }) }) as never,
  });
  // An empty device string splits into an empty serial number and no firmware, so the first row
  // expects XX plus the time, followed by six zeros.
  const [serialNumber, firmware = "00.00.00"] = device.split(" ");
  // A fixed code and time keep the expected names constant.
  const nameOf = newFileNames(app, { serialNumber, firmware }, { code: 4821, time: 1_500_000_000 });
  expect(nameOf("text")).toBe(
    `0_00000000_00000000_${writtenDevice}_00AB0001_4821_1500000000_${writtenPhone}.AB`,
  );
});
