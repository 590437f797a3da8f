import { logWeight } from "../account";
import { done, json, refused } from "../server/answers";
import { fieldsOf } from "../server/Call";
import { signedIn } from "../server/routes";
import { checkNewEmail } from "./accounts";
import { merge } from "./merge";

/** What only the service itself may set. */
const FIXED = ["email", "opaque_id", "links", "traits"];
const RECORDS = ["user_metrics", "user_prefs"];

function readPatch(body: Record<string, unknown>) {
  for (const name of RECORDS) if (name in body) fieldsOf(body[name], {});
  return Object.fromEntries(Object.entries(body).filter(([name]) => !FIXED.includes(name)));
}

export const profileRoutes = signedIn({
  "GET /service/webapi/v2/user/self": ({ account }) =>
    account.profileFails ? { status: 500 } : json(account.profile),

  "POST /service/webapi/v2/user/self": async (call) => {
    const { account } = call;
    const patch = readPatch(await call.fields({}));
    account.profile = merge(account.profile, patch);
    const { weight_kg } = fieldsOf(patch.user_metrics ?? {}, {});
    if (typeof weight_kg === "number") logWeight(account, weight_kg);
    return done;
  },

  "DELETE /service/webapi/v2/user/self": ({ account, headers, service: { accounts } }) => {
    if (headers.password !== account.password) return refused("wrongPassword");
    accounts.splice(accounts.indexOf(account), 1);
    return done;
  },

  "POST /service/account/email": async (call) => {
    const { account, service } = call;
    const { new_email, password } = await call.fields({ new_email: "string", password: "string" });
    if (password !== account.password) return refused("wrongPassword");
    checkNewEmail(service, new_email);
    account.profile.email = new_email;
    return done;
  },

  "POST /service/account/password": async (call) => {
    const { old_password, new_password } = await call.fields({
      old_password: "string",
      new_password: "string",
    });
    if (old_password !== call.account.password) return refused("wrongPassword");
    call.account.password = new_password;
    return done;
  },
});
