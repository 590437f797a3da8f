/*
 * Builds the names of feedback files. The parts that the files share are worked out once, and the
 * returned function adds the kind, so files of one sending differ only there.
 */
import { type AppImpl, LinkProvider } from "@framework";

const KINDS = { log: "00AB0000", text: "00AB0001", email: "00AB0002" };

export type SendingDevice = { serialNumber: string; firmware: string };

/** "1.8.42" becomes "010842". */
const digitsOf = (version: string) => {
  const parts = version.split(".");
  // Missing parts become "00", so "10.0" gives "100000"; a part of three digits is not shortened.
  return [0, 1, 2].map((index) => (parts[index] ?? "").padStart(2, "0")).join("");
};

/** Names the files that are sent together. `time` is in seconds since 1970. */
export function newFileNames(
  app: AppImpl,
  { serialNumber, firmware }: SendingDevice,
  { code, time }: { code: number; time: number },
) {
  const { versionName, deviceInfo } = app.getAppInfo();
  const system = deviceInfo.systemName === "iOS" ? "I" : "A";
  const locale = LinkProvider.getValidLanguageCode(app.getLocalizer().getLocales().loaded);
  // Android 7.1.1 with en_gb gives "A711EN-GB".
  const phone =
    system + deviceInfo.systemVersion.replaceAll(".", "") + locale.toUpperCase().replace("_", "-");
  const device = `${serialNumber || `XX${time}`}_${digitsOf(firmware)}`;
  return (kind: keyof typeof KINDS) =>
    `0_00000000_00000000_${device}_${KINDS[kind]}_${code}_${time}_${phone}_${digitsOf(versionName)}.AB`;
}
