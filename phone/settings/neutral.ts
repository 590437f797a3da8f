/*
 * Gives each setting a harmless value and, by its keys, also decides what real settings must
 * contain: index.ts refuses given settings that lack one of them. A setting added here is
 * therefore required of each build that brings its own.
 */
import type { Settings } from "./Settings";

const noTiles = { address: "", attribution: "" };
/**
 * One object stands for all three kinds, and for both map regions below. A change made through one
 * place would show in the others, even in the copy, as structuredClone keeps shared references
 * shared.
 */
const plainMaps = { standard: noTiles, terrain: noTiles, satellite: noTiles };

/** For tests, and for pages without settings. None of its addresses exists. */
export const neutral: Settings = {
  servers: { test: "http://test.invalid", production: "http://production.invalid" },
  publicSite: "http://site.invalid",
  accountCreation: { consumerKey: "key", consumerSecret: "secret" },
  customerCare: {
    testAddress: "http://care.invalid",
    testUser: "test",
    productionUser: "production",
    password: "password",
  },
  analytics: { android: "android", ios: "ios", address: "http://analytics.invalid" },
  places: { address: "http://places.invalid", key: "key" },
  mapTiles: { standard: plainMaps, chinese: plainMaps },
  productPage: "http://products.invalid",
  crashReporterTerms: "http://crashes.invalid/terms",
  sites: {
    corporate: "http://corporate.invalid",
    blog: "http://blog.invalid",
    webApp: "http://app.invalid",
    support: "http://support.invalid",
  },
  storeLinks: {
    kinetra: { android: "http://store.invalid/kinetra/android", ios: "http://store.invalid/kinetra/ios" },
    pelora: { android: "http://store.invalid/pelora/android", ios: "http://store.invalid/pelora/ios" },
  },
  problemReport: { android: ["android@problems.invalid"], ios: ["ios@problems.invalid"] },
  testAccountPassword: "password",
};
