import { phone } from "../controls";
import type { EarlierApp } from "../earlierApps";
import { emitNativeEvent } from "./events";

type Step = EarlierApp["failing"][number];

function answer(step: Step, done: string, failed: string, payload?: (app: EarlierApp) => unknown) {
  const app = phone.state.earlierApp;
  if (!app) emitNativeEvent(failed, { error: "The earlier app is not installed." });
  else if (app.failing.includes(step)) emitNativeEvent(failed, { error: "The earlier app does not answer." });
  else emitNativeEvent(done, payload?.(app));
}

export const KinetraMigrationModule = {
  isSkerraInstalled: async () => phone.state.earlierApp !== null,
  doesSkerraSupportMigration: async () => phone.state.earlierApp?.canMigrate ?? false,
  doesSkerraSupportFairloMigration: async () => phone.state.earlierApp?.canMigrateGolfWatch ?? false,

  startMigration: () =>
    answer("start", "MigrationDataReceived", "MigrationFailed", ({ data }) => ({ migrationData: data })),
  completeMigration: () => answer("complete", "MigrationCompleted", "MigrationCompletionFailed"),
  skipMigration: () => answer("skip", "MigrationSkipped", "MigrationSkippingFailed"),
};
