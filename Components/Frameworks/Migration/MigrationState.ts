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
  /** The golf watch stayed with the earlier app. */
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

/** `error` belongs to "cannotMigrate" and "failed"; other statuses may leave an older one in place. */
export type MigrationState = { status: MigrationStatus; error: MigrationError | null };

/** How an import ended, as the phone remembers it. */
export const MIGRATION_OUTCOMES = ["completed", "completedFairlo", "skipped"] as const;
export type MigrationOutcome = (typeof MIGRATION_OUTCOMES)[number];

/** What the earlier app hands over. The fields that are not named here go to the device daemon unread. */
export type MigrationData = {
  deviceData?: { deviceType: string };
  userData?: { userId?: string; authToken: string; authTokenType: string };
};
