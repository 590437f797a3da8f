/*
 * Works out which migration status to show at the start. The stored outcome and the sign-in decide
 * whether there is an offer at all; only then is the earlier app asked whether it is installed and
 * can hand over.
 */
import type { AppImpl } from "../Application/AppImpl";
import { taggedLog } from "../Native/Log";
import { readItem } from "../Store/readItem";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import { earlierApp } from "./earlierApp";
import { MIGRATION_OUTCOMES, type MigrationState } from "./MigrationState";

const { log } = taggedLog("MIGRATION_MANAGER");

async function findOffer(withGolfWatch: boolean): Promise<MigrationState> {
  const isInstalled = await earlierApp.isInstalled();
  log(`Skerra ${isInstalled ? "" : "not"} installed`);
  if (!isInstalled) return { status: "notAvailable", error: null };
  const canHandOver = await earlierApp.canHandOver();
  log(`Skerra does ${canHandOver ? "" : "not"} support migration`);
  if (!canHandOver) return { status: "cannotMigrate", error: "migrationNotSupported" };
  return { status: withGolfWatch ? "availableWithFairlo" : "available", error: null };
}

/** An import is offered once, and again for a golf watch that had to stay behind. */
export async function findMigrationStatus(app: AppImpl, isSignedIn: boolean): Promise<MigrationState> {
  log("Initialising Migration status");
  const stored = await readItem(app, StoreManagerKeys.MigrationStatus);
  log(`Loaded stored migration status: ${stored}`);
  // An unknown stored value gives undefined and is treated like no outcome.
  const outcome = MIGRATION_OUTCOMES.find((one) => one === stored);
  const withGolfWatch = await earlierApp.canHandOverGolfWatch();
  // "skipped" gives false; "completedFairlo" gives true only if the golf watch can come now; with
  // no outcome, a signed-out user gets true and a signed-in one false.
  const isOffered = outcome ? outcome === "completedFairlo" && withGolfWatch : !isSignedIn;
  const state: MigrationState = isOffered
    ? await findOffer(withGolfWatch)
    : { status: outcome ?? "notAvailable", error: null };
  log(`Initialised migration status: ${state.status}`);
  return state;
}
