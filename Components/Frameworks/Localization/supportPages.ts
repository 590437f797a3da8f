/*
 * Builds the table of support addresses once, when the module loads. Each locale code is joined
 * with each page's path below the configured support site, unless the page is listed as missing
 * for that code, which gives null.
 */
import { settings } from "#phone/settings";

/** Where each page lies below the support site of a country. */
const PATHS = {
  ios: "/articles/kinetra-ios",
  android: "/articles/kinetra-android",
  bodyComposition: "/articles/body-composition",
  sleep: "/articles/sleep",
  migration: "/articles/migration",
  autoPauseHelp: "/articles/auto-pause",
  vantaroHelp: "/topics/fitness-age",
  customerCare: "",
  customerCareSupport: "/contact#email",
};

export type SupportPage = keyof typeof PATHS;
type SupportPages = Record<SupportPage, string | null>;

/**
 * The space that ends each line but the last matters: the codes are split at spaces, and without
 * it "zh_tw" and "cs_cz" would become one code.
 */
const CODES =
  "en_us en_ee en_ie en_lv en_lt en_ma en_si en_za en_gb en_ru en_au en_id en_my en_nz en_sg en_ca en_in zh_cn zh_tw " +
  "cs_cz da_dk nl_be nl_nl fi_fi fr_be fr_ca fr_fr fr_lu fr_ch de_de de_at de_ch it_it ja_jp no_no pl_pl pt_br es_ar " +
  "es_es es_mx es_cl pt_pt sv_se ko_kr tr_tr en_hu en_gr en_hr";

const PAGES = Object.keys(PATHS) as SupportPage[];
const HUNGARY_LACKS: SupportPage[] = [
  "ios",
  "android",
  "sleep",
  "migration",
  "autoPauseHelp",
  "vantaroHelp",
  "customerCareSupport",
];

/**
 * A code that is not listed has all pages. Greece keeps only customerCare, whose empty path leads
 * to the country's start page; Croatia has none at all.
 */
const MISSING: Partial<Record<string, SupportPage[]>> = {
  en_in: ["sleep"],
  ko_kr: ["sleep"],
  tr_tr: ["sleep", "migration", "autoPauseHelp", "vantaroHelp"],
  en_hu: HUNGARY_LACKS,
  en_gr: [...HUNGARY_LACKS, "bodyComposition"],
  en_hr: PAGES,
};

function pagesOf(code: string): SupportPages {
  const address = (page: SupportPage) =>
    MISSING[code]?.includes(page) ? null : `${settings.sites.support}/${code}${PATHS[page]}`;
  return Object.fromEntries(PAGES.map((page) => [page, address(page)])) as SupportPages;
}

/** The support site's pages by locale code; null where a country has no such page. */
export const FEATURES_SUPPORT_URLS: Record<string, SupportPages> = Object.fromEntries(
  CODES.split(" ").map((code) => [code, pagesOf(code)]),
);
