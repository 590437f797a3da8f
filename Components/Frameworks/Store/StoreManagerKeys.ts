/**
 * Builds the key strings for two stores, the phone's key-value store and the native secure
 * storage, from one shared prefix, and lists what outlives a sign-out. Both tables are `as const`,
 * so each key keeps its literal type and other code can map it to the type of its value. The set
 * of kept items holds property names such as `WebConfig`, not prefixed strings, so a lookup with a
 * full key finds nothing. If a key's text changes, values stored under the old text are no longer
 * found.
 */
const PREFIX = "com.halvex.kinetraapp.";

/** Items of the phone's key-value store. */
export const StoreManagerKeys = {
  WebConfigExpiryDate: `${PREFIX}webconfig.expirydate`,
  ProfileId: `${PREFIX}user.profileid`,
  ProfileInfo: `${PREFIX}user.profileinfo`,
  UnfinishedProfileFields: `${PREFIX}user.unfinishedProfileFields`,
  Rankings: `${PREFIX}user.rankings`,
  Guidance: `${PREFIX}user.guidance`,
  Trails: `${PREFIX}user.trails`,
  Workouts: `${PREFIX}user.workouts`,
  WorkoutDetails: `${PREFIX}user.workoutdetails`,
  GolfRounds: `${PREFIX}user.golfRounds`,
  ServerMode: `${PREFIX}user.server-mode`,
  ServerCustomUrl: `${PREFIX}user.server-custom-url`,
  DeviceColor: `${PREFIX}device.colors`,
  ProfileColor: `${PREFIX}profile.color`,
  UnfinishedCleanup: `${PREFIX}unfinishedCleanup`,
  LastDbMaintainance: `${PREFIX}db.lastCompress`,
  NativeActivityTrackingEnabled: `${PREFIX}nativeActivityTrackingEnabled`,
  RespectAnonymousUsageDataWebSetting: `${PREFIX}respectAnonymousUsageDataWebSetting`,
  MigrationStatus: `${PREFIX}migrationStatus`,
  DismissedCards: `${PREFIX}dismissed-assistive-cards`,
  DeviceSyncCountForFeedbackCard: `${PREFIX}deviceSyncCountForFeedbackCard`,
  FeedbackCardDismissedCount: `${PREFIX}FeedbackCardDismissedCount`,
  UserConfiguredFeatures: `${PREFIX}user-configured-features`,
  DevicePairingProblemsCount: `${PREFIX}devicePairingProblemsCount`,
  UserPermissionsStatus: `${PREFIX}user-permissions-status`,
  // The key depends on the connector: id `a1` gives the prefix plus
  // `user.connector.a1.mock-active`. The `as const` here is needed because the one on the table
  // does not reach into a function's result, which would widen to `string`.
  connectorMockDaemonActive: (connectorId: string) =>
    `${PREFIX}user.connector.${connectorId}.mock-active` as const,
  FitScoreTutorialPage: `${PREFIX}fitScoreTutorialPage`,
  AppLaunchCountForCohortsSetting: `${PREFIX}appLaunchCountForCohortsSetting`,
  UserProvidedFitnessLevelIndex: `${PREFIX}userProvidedFitnessLevelIndex`,
  VantaroEnabled: `${PREFIX}vantaroEnabled`,
  HelpUsImproveCardDismissedDate: `${PREFIX}dismissed-assistive-cards.HelpUsImproveCardDismissedDate`,
} as const;

/** Items of the native secure storage. */
export const StoreManagerSecureKeys = {
  AuthToken: `${PREFIX}user.token`,
  WebConfig: `${PREFIX}user.webconfig`,
} as const;

/** Names of the items, from both tables, that are kept at a sign-out. */
export const KEPT_AT_SIGN_OUT: ReadonlySet<string> = new Set<
  keyof typeof StoreManagerKeys | keyof typeof StoreManagerSecureKeys
>([
  "ServerMode",
  "ServerCustomUrl",
  "LastDbMaintainance",
  "WebConfigExpiryDate",
  "WebConfig",
  "MigrationStatus",
  "UserPermissionsStatus",
]);
