/*
 * Signs users in and out and notes requests for a new password. Signing in opens a session without
 * passing through change, whereas signing out is a stored change, so that an ended session stays
 * ended after a restart.
 */
import type { Account } from "../account";
import { change } from "../changes";
import { isPassword } from "../passwords";
import { type Answer, done, json, refused } from "../server/answers";
import type { Routes } from "../server/routes";
import { findAccount } from "./accounts";
import { createAccount } from "./createAccount";

const MOST_RESETS = 50;

/** Like the real service, only some refusals have a body. */
const REFUSALS: Record<Exclude<Account["signIn"], "accepted">, Answer> = {
  refused: { status: 403 },
  merged: { status: 403, headers: { "x-rir-merge-password-warn": "true" } },
};

export const signInRoutes: Routes = {
  "POST /service/webapi/v2/auth/login": async (call) => {
    const { email, password } = await call.fields({ email: "string", password: "string" });
    const account = findAccount(call.service, email);
    // An unknown address and a wrong password get the same answer.
    if (!account || !(await isPassword(password, account.password))) return refused("wrongPassword", 403);
    // Reached with the right password only, so the special refusals are not shown to others.
    return account.signIn === "accepted"
      ? json(call.service.sessions.open(account))
      : REFUSALS[account.signIn];
  },

  "POST /service/webapi/v2/auth/logout": ({ service, headers }) => {
    const claim = service.sessions.claimOf(headers.authorization);
    // Without a valid claim there is nothing to end, and the answer is the same.
    if (claim) change({ service }, "signedOut", claim);
    return done;
  },

  "POST /service/webapi/v2/user/create": createAccount,

  "POST /service/webapi/v2/user/reset": async (call) => {
    const { email } = await call.fields({ email: "string" });
    const { service } = call;
    // Keeps the newest 50, so the 51st pushes out the first. The address is noted even if no
    // account has it.
    service.passwordResets = [...service.passwordResets, email].slice(-MOST_RESETS);
    return findAccount(service, email) ? done : refused("invalidField", 403);
  },
};
