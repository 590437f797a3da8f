/*
 * Maps the phone's language to a code of the web sites and builds the addresses that the app opens
 * from it. Support pages are looked up in a table by country, with the American page in place of a
 * missing one; corporate, blog and store addresses come from the settings. Nothing is kept between
 * calls, so callers pass the locales or the platform themselves, and `openURL` is a separate last
 * step.
 */
import { Linking } from "react-native";
import { settings } from "#phone/settings";
import type { Platform } from "../Application/AppImpl";
import { Log } from "../Native/Log";
import type { LocaleInfo } from "./Localizer";
import { FEATURES_SUPPORT_URLS, type SupportPage } from "./supportPages";

/**
 * Consulted for bare languages of two or three letters. A value that is no key of the support
 * pages ends up as "en_us".
 */
const LANGUAGE_TO_SUPPORT_LOCALE: Partial<Record<string, string>> = {
  en: "en_us",
  de: "de_de",
  gsw: "de_ch",
  es: "es_es",
  fr: "fr_fr",
  nl: "nl_nl",
  pt: "pt_pt",
  fi: "fi_fi",
  da: "da_dk",
  sv: "sv_se",
  no: "no_no",
  it: "it_it",
  pl: "pl_pl",
  cs: "cs_cz",
  tr: "tr_tr",
  zh: "zh_cn",
  ja: "ja_jp",
};

/** The code by which the sites and the web service know a language: "de-CH" is "de_ch" there. */
function getValidLanguageCode(tag: string): string {
  // A string pattern replaces the first hyphen alone: "zh-Hant-TW" becomes "zh_hant-tw", from
  // which the next line keeps "zh".
  const text = tag.replace("-", "_").toLowerCase();
  const code = text.length > 5 && text.indexOf("_") > 0 ? text.slice(0, text.indexOf("_")) : text;
  const known = code.length === 2 || code.length === 3 ? LANGUAGE_TO_SUPPORT_LOCALE[code] : code;
  // `hasOwn` keeps inherited names such as "constructor" out, so the result can index the support
  // pages without a check.
  return known && Object.hasOwn(FEATURES_SUPPORT_URLS, known) ? known : "en_us";
}

/**
 * The cast holds as long as the American entry has every page.
 */
const supportPage = ({ actual }: LocaleInfo, page: SupportPage) =>
  (FEATURES_SUPPORT_URLS[getValidLanguageCode(actual)][page] ?? FEATURES_SUPPORT_URLS.en_us[page]) as string;

const corporatePage = ({ actual }: LocaleInfo, path: string) =>
  `${settings.sites.corporate}/${getValidLanguageCode(actual)}${path}`;

/**
 * Whatever is not "ios" gets the Android link.
 */
const storeLink = (app: keyof typeof settings.storeLinks, os: Platform) =>
  settings.storeLinks[app][os === "ios" ? "ios" : "android"];

/** The web addresses that the app opens, in the phone's language if the site has it. */
export const LinkProvider = {
  getValidLanguageCode,

  // The platform's name is itself the key of the page.
  getSupportWebsite: (locales: LocaleInfo, os: Platform) => supportPage(locales, os),
  getBodyCompositionWebsite: (locales: LocaleInfo) => supportPage(locales, "bodyComposition"),
  getSleepMeasuringWebsite: (locales: LocaleInfo) => supportPage(locales, "sleep"),
  getMigrationHelpUrl: (locales: LocaleInfo) => supportPage(locales, "migration"),
  getAutoPausesHelpUrl: (locales: LocaleInfo) => supportPage(locales, "autoPauseHelp"),
  getVantaroHelpUrl: (locales: LocaleInfo) => supportPage(locales, "vantaroHelp"),
  getCustomerCareSupportWebsite: (locales: LocaleInfo) => supportPage(locales, "customerCareSupport"),

  /** Customer care answers in the language of the app's texts, which can differ from the phone's. */
  getCustomerCareUrl: ({ loaded }: LocaleInfo) =>
    (FEATURES_SUPPORT_URLS[getValidLanguageCode(loaded)].customerCare ??
      FEATURES_SUPPORT_URLS.en_gb.customerCare) as string,

  getBlogWebsite: ({ actual }: LocaleInfo) => `${settings.sites.blog}/${getValidLanguageCode(actual)}`,

  getTermsConditionWebsite: (locales: LocaleInfo) =>
    corporatePage(locales, "/legal/terms-and-conditions/all-countries/"),
  getTermsOfUseWebsite: (locales: LocaleInfo) => corporatePage(locales, "/legal/terms-of-use/"),
  getPrivacyPolicyWebsite: (locales: LocaleInfo) =>
    corporatePage(locales, "/privacy/kinetra/#KinetraWatches"),
  getHowWeUseYourDataWebsite: (locales: LocaleInfo) => corporatePage(locales, "/privacy/kinetra/"),
  getOpenSourceDeviceWebsite: (locales: LocaleInfo) => corporatePage(locales, "/opensource/kinetra-devices/"),

  getProductWebsite: () => settings.productPage,
  getConnectedAppsWebsite: () => `${settings.sites.webApp}/app/settings/exporters/`,

  getKinetraDownloadWebsite: (os: Platform) => storeLink("kinetra", os),
  getPeloraDownloadWebsite: (os: Platform) => storeLink("pelora", os),

  // Returns at once. A rejected attempt is caught here, so the caller learns nothing of it.
  openURL(address: string) {
    Linking.openURL(address).catch((error: unknown) => {
      if (Log.P) Log.p("LinkProvider", `Error opening ${address} in web browser: ${Log.inspect(error)}`);
    });
  },
};
