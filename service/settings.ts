import type { Settings } from "../phone/settings/Settings";
import type { Fault } from "./server/faults";

type Environment = Record<string, string | undefined>;

const SAMPLE_PASSWORD = "kinetra2024";

const noTiles = { address: "", attribution: "" };
const plainMaps = { standard: noTiles, terrain: noTiles, satellite: noTiles };

/** Settings for a page whose services all run on this server. */
const samplePageSettings = (origin: string): Settings => ({
  servers: { test: origin, production: origin },
  publicSite: origin,
  accountCreation: {
    consumerKey: "5d0f3c1b7a9e48261f4b6c8d0e2a7395",
    consumerSecret: "0x3f9a1c7e5b2d8046f1a3c5e7092b4d6f8a0c2e4x6",
  },
  customerCare: {
    testAddress: `${origin}/care`,
    testUser: "caretest",
    productionUser: "kinetra_carer",
    password: "welcome24",
  },
  analytics: { address: `${origin}/analytics`, android: "sample-android", ios: "sample-ios" },
  places: { address: `${origin}/places`, key: "sample-places-key" },
  mapTiles: { standard: plainMaps, chinese: plainMaps },
  productPage: `${origin}/sites/products/watches`,
  crashReporterTerms: `${origin}/sites/crash-reports/terms`,
  sites: {
    corporate: `${origin}/sites/corporate`,
    blog: `${origin}/sites/blog`,
    webApp: `${origin}/sites/web`,
    support: `${origin}/sites/support`,
  },
  storeLinks: {
    kinetra: {
      android: `${origin}/sites/store/details?id=com.halvex.kinetraapp`,
      ios: `${origin}/sites/store/app/id1000000001`,
    },
    pelora: {
      android: `${origin}/sites/store/details?id=com.halvex.pelora`,
      ios: `${origin}/sites/store/app/id1000000002`,
    },
  },
  problemReport: { android: ["android@problems.example"], ios: ["ios@problems.example"] },
  testAccountPassword: SAMPLE_PASSWORD,
});

const variableName = (path: string[]) =>
  ["KINETRA", ...path.map((key) => key.replace(/[A-Z]/g, "_$&").toUpperCase())].join("_");

function overridden<T>(value: T, environment: Environment, path: string[] = []): T {
  const given = environment[variableName(path)];
  const read = () => {
    if (typeof value === "string") return given ?? value;
    if (Array.isArray(value)) return given?.split(",") ?? value;
    const parts = Object.entries(value as object);
    return Object.fromEntries(
      parts.map(([key, part]) => [key, overridden(part, environment, [...path, key])]),
    );
  };
  return read() as T;
}

/** Environment variables replace single settings: KINETRA_SERVERS_TEST sets `servers.test`. Lists have commas. */
export const pageSettings = (origin: string, environment: Environment = process.env): Settings =>
  overridden(samplePageSettings(origin), environment);

export type ServiceSettings = {
  /** Password of all sample accounts. */
  password: string;
  /** Key for signing tokens. Default: a random one, which is stored with the changes. */
  tokenKey?: string;
  earlierAppToken: string;
  seed: number;
  /** Where the sample users live. Default: where the server runs. */
  timeZone: string;
  /** Number of activities in the main account. Default: as many as a real user would have. */
  activities?: number;
  faults: Fault[];
};

/** "UTC" if the machine does not know its time zone, or has one that `Intl` refuses, such as "GMT+03:00". */
function localTimeZone() {
  const { timeZone = "UTC" } = Intl.DateTimeFormat().resolvedOptions();
  try {
    Intl.DateTimeFormat("en", { timeZone });
    return timeZone;
  } catch {
    return "UTC";
  }
}

export function serviceSettings(environment: Environment = process.env): ServiceSettings {
  const { KINETRA_PASSWORD, KINETRA_TOKEN_KEY, KINETRA_EARLIER_APP_TOKEN } = environment;
  const { KINETRA_SEED, KINETRA_TIME_ZONE, KINETRA_ACTIVITIES, KINETRA_FAULTS } = environment;
  return {
    password: KINETRA_PASSWORD ?? SAMPLE_PASSWORD,
    tokenKey: KINETRA_TOKEN_KEY || undefined,
    earlierAppToken: KINETRA_EARLIER_APP_TOKEN ?? "earlier-app",
    seed: Number(KINETRA_SEED ?? 1),
    timeZone: KINETRA_TIME_ZONE ?? localTimeZone(),
    activities: KINETRA_ACTIVITIES ? Number(KINETRA_ACTIVITIES) : undefined,
    faults: KINETRA_FAULTS
      ? JSON.parse(KINETRA_FAULTS)
      : [{ method: "POST", path: "/service/webapi/v2/user/self", delay: 300 }],
  };
}
