/*
 * Finds a sample activity of a wanted kind, together with its details. The accounts are created at
 * the first search and shared by later ones.
 */
import type { ActivityDetails, ActivityRecord } from "@framework";
import { createAccounts, detailsOf } from "@service/account";

const createSamples = () => {
  const accounts = createAccounts({ now: new Date(), seed: 1 });
  return accounts.filter(({ profile }) => /^(runner|rarities)@/.test(profile.email));
};
let accounts: ReturnType<typeof createSamples> | undefined;

/** The latest matching activity of the sample accounts, with its details. */
export function findActivity(isWanted: (activity: ActivityRecord) => boolean) {
  accounts ??= createSamples();
  // Accounts are searched in order and the first match ends the search, so a later account counts
  // only when the earlier ones have none.
  for (const account of accounts) {
    const activity = account.activities.find((one) => isWanted(one as unknown as ActivityRecord));
    if (activity)
      return {
        activity: activity as unknown as ActivityRecord,
        details: detailsOf(account, activity.id) as unknown as ActivityDetails,
      };
  }
  throw new Error("No sample account has such an activity.");
}
