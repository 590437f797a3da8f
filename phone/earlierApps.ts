/** The account and the watch that the earlier companion app hands over. */
export type MigrationData = {
  userData?: { userId: string; authToken: string; authTokenType: string };
  deviceData?: { deviceType: "watch" | "band" | "fairlo"; id: string; name: string; serialNumber: string };
};

export type EarlierApp = {
  canMigrate: boolean;
  canMigrateGolfWatch: boolean;
  data: MigrationData;
  /** Steps of the import that should fail. */
  failing: ("start" | "complete" | "skip")[];
};

/**
 * One object that the entries below share, so changing it through one of them changes it for the
 * others.
 */
const userData = { userId: "earlier", authToken: "earlier-app", authTokenType: "Bearer" };

const watch: EarlierApp = {
  canMigrate: true,
  canMigrateGolfWatch: true,
  data: {
    userData,
    deviceData: { deviceType: "watch", id: "E1", name: "Earlier watch", serialNumber: "HX0901" },
  },
  failing: [],
};

/**
 * The flags and the `failing` array come from `watch`. `data` is replaced as a whole, not merged,
 * so the account has to be named again.
 */
const golf: EarlierApp = {
  ...watch,
  data: {
    userData,
    deviceData: { deviceType: "fairlo", id: "E2", name: "Earlier golf watch", serialNumber: "HX0902" },
  },
};

/**
 * `satisfies` checks the entries but keeps their exact keys, so a misspelled name is a type error.
 */
export const earlierApps = {
  watch,
  golf,
  golfStays: { ...golf, canMigrateGolfWatch: false },
  tooOld: { ...watch, canMigrate: false, canMigrateGolfWatch: false },
} satisfies Record<string, EarlierApp>;
