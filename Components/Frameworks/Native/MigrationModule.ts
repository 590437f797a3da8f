/*
 * Passes migration commands to the native module and brings their outcomes back as events. The
 * three commands return nothing themselves: their success or failure reaches the callbacks given
 * to `initialise`. Call that before the first command, or an event may find no listener.
 */
import { NativeModules } from "react-native";
import { onNativeEvent } from "./nativeEvents";

type NativeMigration = {
  isSkerraInstalled(): Promise<boolean>;
  doesSkerraSupportMigration(): Promise<boolean>;
  doesSkerraSupportFairloMigration(): Promise<boolean>;
  startMigration(): void;
  completeMigration(): void;
  skipMigration(): void;
};

type MigrationCallbacks<Data> = {
  startMigrationCb: { onDataReceived(data: Data): void; onFailed(error: string): void };
  completeMigrationCb: { onCompleted(): void; onFailed(error: string): void };
  skipMigrationCb: { onSkipped(): void; onFailed(error: string): void };
};

type FailureEvent = { error: string } | null | undefined;

const native: NativeMigration = NativeModules.KinetraMigrationModule;

/**
 * An event that is missing or carries no error text still reports a failure, with "" as its text.
 */
const onFailure = (name: string, failed: (error: string) => void) =>
  onNativeEvent<FailureEvent>(name, (event) => failed(event?.error ?? ""));

export const MigrationModule = {
  isSkerraInstalled: () => native.isSkerraInstalled(),
  doesSkerraSupportMigration: () => native.doesSkerraSupportMigration(),
  doesSkerraSupportFairloMigration: () => native.doesSkerraSupportFairloMigration(),
  startMigration: () => native.startMigration(),
  completeMigration: () => native.completeMigration(),
  skipMigration: () => native.skipMigration(),

  // Call this once: a second call adds another set of listeners, and an event would then reach
  // callbacks from both sets. The `onFailed` functions are passed on without their object, so they
  // must not rely on `this`, unlike the other callbacks.
  initialise<Data>({ startMigrationCb, completeMigrationCb, skipMigrationCb }: MigrationCallbacks<Data>) {
    onNativeEvent<{ migrationData: Data }>("MigrationDataReceived", ({ migrationData }) =>
      startMigrationCb.onDataReceived(migrationData),
    );
    onFailure("MigrationFailed", startMigrationCb.onFailed);
    onNativeEvent("MigrationCompleted", () => completeMigrationCb.onCompleted());
    onFailure("MigrationCompletionFailed", completeMigrationCb.onFailed);
    onNativeEvent("MigrationSkipped", () => skipMigrationCb.onSkipped());
    onFailure("MigrationSkippingFailed", skipMigrationCb.onFailed);
  },
};
