type ForPlatforms<T> = { android: T; ios: T };

/** Pictures of the ground such as https://tiles.example/{z}/{x}/{y}.png, and who is to be named for them. With "@2x" in the address they are twice as fine; without an address the map is a plain one. */
export type MapTiles = { address: string; attribution: string };

/** Addresses, keys and secrets of a build. Addresses end without "/". */
export type Settings = {
  servers: { test: string; production: string };
  publicSite: string;
  accountCreation: { consumerKey: string; consumerSecret: string };
  customerCare: { testAddress: string; testUser: string; productionUser: string; password: string };
  /** Where events are sent, and the property that they count for. */
  analytics: ForPlatforms<string> & { address: string };
  places: { address: string; key: string };
  /** Maps in China have tiles of their own. */
  mapTiles: Record<"standard" | "chinese", Record<"standard" | "terrain" | "satellite", MapTiles>>;
  productPage: string;
  /** The terms of the service that crashes are reported to. */
  crashReporterTerms: string;
  sites: { corporate: string; blog: string; webApp: string; support: string };
  storeLinks: { kinetra: ForPlatforms<string>; pelora: ForPlatforms<string> };
  problemReport: ForPlatforms<string[]>;
  testAccountPassword: string;
};
