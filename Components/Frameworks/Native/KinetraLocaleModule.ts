/*
 * Offers the constants of the native locale module as functions, so that callers depend neither on
 * the native names nor on a missing language.
 */
import { NativeModules } from "react-native";

export type Country = { name: string; code: string };

type NativeLocale = {
  SORTED_ISO_COUNTRIES: Country[];
  CURRENT_ISO_COUNTRY: Country;
  CURRENT_LANGUAGE: string | null;
  DECIMAL_SEPARATOR: string;
  GROUPING_SEPARATOR: string;
  DOES_LOCALE_USES_IMPERIAL_UNITS: boolean;
};

const native: NativeLocale = NativeModules.KinetraLocaleModule;

export const KinetraLocaleModule = {
  getSortedISOCountries: () => native.SORTED_ISO_COUNTRIES,
  getCurrentCountry: () => native.CURRENT_ISO_COUNTRY,
  // A language of null becomes "", so callers can treat the result as a string.
  getCurrentLanguage: () => native.CURRENT_LANGUAGE ?? "",
  getDecimalSeparator: () => native.DECIMAL_SEPARATOR,
  getGroupingSeparator: () => native.GROUPING_SEPARATOR,
  doesLocaleUsesImperialUnits: () => native.DOES_LOCALE_USES_IMPERIAL_UNITS,
};
