type ForPlatforms<T> = { android: T; ios: T };

/** Addresses, keys and secrets of a build. Addresses end without "/". */
export type Settings = {
  servers: { test: string; production: string };
  publicSite: string;
  accountCreation: { consumerKey: string; consumerSecret: string };
  customerCare: { testAddress: string; testUser: string; productionUser: string; password: string };
  /** Where events are sent, and the property that they count for. */
  analytics: ForPlatforms<string> & { address: string };
  places: { address: string; key: string };
  productPage: string;
  sites: { corporate: string; blog: string; webApp: string; support: string };
  storeLinks: { kinetra: ForPlatforms<string>; pelora: ForPlatforms<string> };
  problemReport: ForPlatforms<string[]>;
  testAccountPassword: string;
};
