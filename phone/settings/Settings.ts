type ForPlatforms<T> = { android: T; ios: T };

/**
 * Address of map tiles, such as https://tiles.example/{z}/{x}/{y}.png, and who must be credited for them.
 * "@2x" in the address means that tiles have twice as many pixels. Without an address there are no tiles,
 * only the plain map.
 */
export type MapTiles = { address: string; attribution: string };

/** Addresses, keys and secrets of a build. Addresses end without "/". */
export type Settings = {
  servers: { test: string; production: string };
  publicSite: string;
  accountCreation: { consumerKey: string; consumerSecret: string };
  customerCare: { testAddress: string; testUser: string; productionUser: string; password: string };
  /** Where events are sent, and the id that they are counted under. */
  analytics: ForPlatforms<string> & { address: string };
  places: { address: string; key: string };
  /** Maps of China use their own tiles. */
  mapTiles: Record<"standard" | "chinese", Record<"standard" | "terrain" | "satellite", MapTiles>>;
  productPage: string;
  /** Terms of the service to which crashes are reported. */
  crashReporterTerms: string;
  sites: { corporate: string; blog: string; webApp: string; support: string };
  storeLinks: { kinetra: ForPlatforms<string>; pelora: ForPlatforms<string> };
  problemReport: ForPlatforms<string[]>;
  testAccountPassword: string;
};
