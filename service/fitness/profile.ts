/*
 * Lets the signed-in user read, edit and close the account. Closing it, or changing its address or
 * password, needs the current password first. Edits are filtered and tried out on a copy before
 * change stores them, and the same two checks serve the creation of accounts.
 */
import type { Profile } from "../account";
import { change } from "../changes";
import { merge } from "../changes/merge";
import { hashPassword, isPassword } from "../passwords";
import { done, json, Refusal, refused } from "../server/answers";
import { fieldsOf } from "../server/Call";
import { signedIn } from "../server/routes";
import { checkNewEmail } from "./accounts";

/**
 * Counted in characters of the profile as JSON.
 */
const LONGEST_PROFILE = 20_000;
/** Fields that clients cannot change. */
const FIXED = ["email", "opaque_id", "links", "traits"];
/**
 * These kinds are demanded only of fields that are sent, so a patch may hold just one of them.
 */
const KINDS = {
  nickname: "string",
  first_name: "string",
  last_name: "string",
  user_metrics: "object",
  user_prefs: "object",
} as const;

export function readPatch(body: Record<string, unknown>) {
  for (const [name, kind] of Object.entries(KINDS)) if (name in body) fieldsOf(body, { [name]: kind });
  // Fixed fields are dropped without a refusal, so a client can send back a whole profile it has
  // read.
  return Object.fromEntries(Object.entries(body).filter(([name]) => !FIXED.includes(name)));
}

export function checkLength(profile: Profile) {
  if (JSON.stringify(profile).length > LONGEST_PROFILE) throw new Refusal(refused("invalidField"));
}

export const profileRoutes = signedIn({
  "GET /service/webapi/v2/user/self": ({ account }) =>
    account.profileFails ? { status: 500 } : json(account.profile),

  "POST /service/webapi/v2/user/self": async (call) => {
    const patch = readPatch(await call.fields({}));
    // The merge makes a new record, so a profile that grows too long is refused before the stored
    // one is touched or the journal written.
    checkLength(merge(call.account.profile, patch));
    change(call, "profile", patch);
    return done;
  },

  "DELETE /service/webapi/v2/user/self": async (call) => {
    const { password } = call.headers;
    // The password comes in a header here, not in the body.
    if (!(await isPassword(String(password), call.account.password))) return refused("wrongPassword");
    change(call, "closed", null);
    return done;
  },

  "POST /service/account/email": async (call) => {
    const { account, service } = call;
    const { new_email, password } = await call.fields({ new_email: "string", password: "string" });
    if (!(await isPassword(password, account.password))) return refused("wrongPassword");
    // Checked after the wait for the password, so that no other request can take the address
    // before the change.
    checkNewEmail(service, new_email);
    change(call, "email", new_email);
    return done;
  },

  "POST /service/account/password": async (call) => {
    const { old_password, new_password } = await call.fields({
      old_password: "string",
      new_password: "string",
    });
    if (!(await isPassword(old_password, call.account.password))) return refused("wrongPassword");
    // The hash is ready before change is called, so the journal gets the hash and not the password
    // as typed.
    change(call, "password", await hashPassword(new_password));
    return done;
  },
});
