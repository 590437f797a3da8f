export type MigrationStatus =
  | "idle"
  | "notAvailable"
  | "available"
  | "availableWithFairlo"
  | "cannotMigrate"
  | "inProgress"
  | "failed"
  | "success"
  | "completed"
  /** Imported, but the golf watch stayed with the earlier app. */
  | "completedFairlo"
  | "skipped";

export type MigrationError =
  | "migrationNotSupported"
  | "noConnection"
  | "locationPermissionNotGranted"
  | "phonePermissionNotGranted"
  | "contactsPermissionNotGranted"
  | "migrationFailed"
  | "importDeviceError"
  | "loginError";

/** Read `error` only with "cannotMigrate" and "failed": other statuses may leave an old one there. */
export type MigrationState = { status: MigrationStatus; error: MigrationError | null };

/** How an import ended, as the phone remembers it. */
export const MIGRATION_OUTCOMES = ["completed", "completedFairlo", "skipped"] as const;
export type MigrationOutcome = (typeof MIGRATION_OUTCOMES)[number];

/** What the earlier app hands over. Fields that are not listed here are passed on to the device daemon. */
export type MigrationData = {
  deviceData?: { deviceType: string };
  userData?: { userId?: string; authToken: string; authTokenType: string };
};
