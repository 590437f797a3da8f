/*
 * Gives requests and restarts one common way to alter the service. A live change is first written
 * to the journal and then performed; after a start, the entries are read in order and performed
 * with the time they were stored with.
 */
import { type Account, inOneGo } from "../account";
import type { Service } from "../Service";
import { accountChanges } from "./accounts";
import { activityChanges } from "./activities";
import { friendChanges } from "./friends";
import { planChanges } from "./plans";
import type { Step } from "./step";

export type { GoalEdit } from "./plans";

/**
 * The names are also the kinds in the journal. An entry whose kind is no longer here fails when
 * repeated, and is left out with a warning.
 */
const changes = { ...accountChanges, ...activityChanges, ...friendChanges, ...planChanges };

type Changes = typeof changes;
type Kind = keyof Changes;

const perform = <K extends Kind>(kind: K, step: Step, detail: Parameters<Changes[K]>[1]) =>
  (changes[kind] as (step: Step, detail: unknown) => ReturnType<Changes[K]>)(step, detail);

/** Makes a change, and stores it for the next start. */
export function change<K extends Kind>(
  { service, account }: { service: Service; account?: Account },
  kind: K,
  detail: Parameters<Changes[K]>[1],
): ReturnType<Changes[K]> {
  const now = new Date();
  // Written before it is performed, so a change that throws is in the journal too.
  service.journal?.write({ time: now.getTime(), account: account?.profile.opaque_id, kind, detail });
  return perform(kind, { service, account, now }, detail);
}

/** Repeats the stored changes after a start. Some may no longer fit the sample data, which depend on the date. */
export function restore(service: Service) {
  inOneGo(() => {
    for (const { time, account: id, kind, detail } of service.journal?.read() ?? []) {
      // Looked up anew for each entry, because an earlier one may have created or closed the
      // account.
      const account = service.accounts.find(({ profile }) => profile.opaque_id === id);
      try {
        perform(kind as Kind, { service, account, now: new Date(time) }, detail as never);
      } catch (error) {
        console.warn(`A kept change ("${kind}") is left out:`, (error as Error).message);
      }
    }
  });
}
