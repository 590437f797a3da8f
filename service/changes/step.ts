import type { Account } from "../account";
import type { Service } from "../Service";

/** On whose behalf, where and when something changes. */
export type Step = { service: Service; account?: Account; now: Date };

/** A change that only the owner of an account can ask for. */
export const owned =
  <D, R = void>(change: (account: Account, detail: D, step: Step) => R) =>
  (step: Step, detail: D): R => {
    if (!step.account) throw new Error("There is no such account.");
    return change(step.account, detail, step);
  };
