/*
 * Tells whether the current phone is absent from a fixed list of makers and models, where an entry
 * can be narrowed to one system version.
 */
import type { AppImpl } from "@framework";

/**
 * Write manufacturer in lower case, since the phone's own is lowered before the comparison. The
 * model must match letter for letter. An entry without a version covers every system version.
 */
type Phone = { manufacturer: string; model: string; version?: string };

/** Phones on which connections to the devices often fail. */
export const UnsupportedPhonesList: Phone[] = [
  { manufacturer: "samsung", model: "SM-G901F" },
  { manufacturer: "htc", model: "HTC 10" },
  { manufacturer: "oneplus", model: "ONEPLUS A3000" },
  { manufacturer: "sony", model: "F5121" },
  { manufacturer: "motorola", model: "Moto G (4)" },
  { manufacturer: "sony", model: "E6653" },
  { manufacturer: "motorola", model: "XT1021" },
  { manufacturer: "motorola", model: "XT1565" },
];

export function isPhoneSupported(app: AppImpl) {
  const { manufacturer, model, systemVersion } = app.getAppInfo().deviceInfo;
  const maker = manufacturer.toLowerCase();
  return !UnsupportedPhonesList.some(
    (phone) =>
      phone.manufacturer === maker &&
      phone.model === model &&
      (!phone.version || phone.version === systemVersion),
  );
}
