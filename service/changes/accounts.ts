/*
 * Applies changes to accounts and sessions in the memory of the service. The handlers run for live
 * requests and again when stored changes are repeated after a start, so those that need a time
 * take it from the step and not from the clock. Handlers wrapped in owned throw if the step has no
 * account; the others work on the service itself.
 */
import { type Account, addAccount, logWeight, type NewAccount, recompute, syncWatch } from "../account";
import { traitsOf } from "../account/deviceTraits";
import { merge } from "./merge";
import { owned, type Step } from "./step";

type Patch = Record<string, unknown> & { user_metrics?: Record<string, unknown> };

function logNewWeight(account: Account, { user_metrics }: Patch, { now }: Step) {
  const weight = user_metrics?.weight_kg;
  if (typeof weight === "number") logWeight(account, weight, now);
}

export const accountChanges = {
  created: (step: Step, created: NewAccount) => {
    const { accounts } = step.service;
    // Checked before anything is added, so a refused account leaves the list as it was.
    if (accounts.some((other) => other.profile.opaque_id === created.profile.opaque_id))
      throw new Error("Its id belongs to another account.");
    logNewWeight(addAccount(accounts, created, step.now), created.profile, step);
  },

  closed: owned((account, _: null, { service: { accounts } }) => {
    // Without this check, indexOf could give -1, and splice would then remove the last account in
    // the list.
    if (accounts.includes(account)) accounts.splice(accounts.indexOf(account), 1);
  }),

  profile: owned((account, patch: Patch, step) => {
    // Read before the merge replaces the profile, because the comparison below needs the former
    // value.
    const { birthdate } = account.profile;
    account.profile = merge(account.profile, patch);
    if (account.profile.birthdate !== birthdate) recompute(account, step.now);
    logNewWeight(account, patch, step);
  }),

  email: owned((account, email: string) => {
    account.profile.email = email;
  }),

  device: owned((account, device: Parameters<typeof traitsOf>[0] & { device_id: string }, { now }) => {
    const { profile } = account;
    // The set keeps each trait once, so the same device can be sent again without doubling its
    // traits.
    const traits = new Set([...profile.traits.map(({ trait }) => trait), ...traitsOf(device)]);
    profile.traits = [...traits].map((trait) => ({ trait }));
    syncWatch(account, device.device_id, now);
  }),

  password: owned((account, password: string) => {
    account.password = password;
  }),

  tokenKey: ({ service: { sessions } }: Step, key: string) => {
    // The first key stays; a later one is ignored.
    sessions.key ??= key;
  },

  signedOut: ({ service }: Step, claim: string) => service.sessions.end(claim),

  allSignedOut: ({ service, now }: Step, _: null) => service.sessions.endAll(now.getTime()),
};
