/*
 * Asks the earlier app yes-or-no questions and turns errors and silence into false, so callers
 * need no error handling of their own.
 */
import { Log } from "../Native/Log";
import { MigrationModule } from "../Native/MigrationModule";
import { withinTime } from "../Queries/withinTime";

const ANSWER_TIME = 10_000;

/** No answer counts as no. */
async function ask(question: () => Promise<boolean>) {
  try {
    // The question is called inside the `try`, so an immediate throw also gives false.
    return await withinTime(ANSWER_TIME, question());
  } catch (error) {
    if (Log.P) Log.p("MIGRATION_MANAGER", `Skerra does not answer: ${Log.inspect(error)}`);
    return false;
  }
}

export const earlierApp = {
  isInstalled: () => ask(MigrationModule.isSkerraInstalled),
  canHandOver: () => ask(MigrationModule.doesSkerraSupportMigration),
  canHandOverGolfWatch: () => ask(MigrationModule.doesSkerraSupportFairloMigration),
};
