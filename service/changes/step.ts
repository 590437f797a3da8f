import type { Account } from "../account";
import type { Service } from "../Service";

/** What a change needs to know. */
export type Step = { service: Service; account?: Account; now: Date };

/** For changes that need an account. */
export const owned =
  <D, R = void>(change: (account: Account, detail: D, step: Step) => R) =>
  (step: Step, detail: D): R => {
    if (!step.account) throw new Error("There is no such account.");
    return change(step.account, detail, step);
  };
