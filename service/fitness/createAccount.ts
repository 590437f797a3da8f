import { randomBytes } from "node:crypto";
import { addAccount, logWeight, type Profile } from "../account";
import { done, refused } from "../server/answers";
import { type Call, fieldsOf } from "../server/Call";
import { isSigned } from "../server/oauth";
import { pageSettings } from "../settings";
import { checkNewEmail } from "./accounts";
import { merge } from "./merge";

const SHORTEST_PASSWORD = 8;

const newProfile = (email: string, opaqueId: string): Profile => ({
  email,
  nickname: "",
  opaque_id: opaqueId,
  locale: "en_us",
  newsletter: false,
  profile_share_level: "PRIVATE",
  traits: [],
  links: { changeEmail: "/service/account/email", changePassword: "/service/account/password" },
  display_flags: { mobile_app_migrated_to_corvane: false },
  user_metrics: { activity_class: 50 },
  user_prefs: {
    default: { distance: "km", energy: "kcal" },
    weight: "kg",
    clock: "24hr",
    date: "DD/MM/YYYY",
    week_start_day: "monday",
    anonymous_upload_enabled: false,
    cohort_use_permitted: false,
    auto_pauses_enabled: {},
  },
});

export async function createAccount(call: Call) {
  const { service, origin } = call;
  const request = await call.fields({ password: "string", user: "object", signed_url: "string" });
  const user = fieldsOf(request.user, { email: "string", first_name: "string", last_name: "string" });

  const { consumerKey, consumerSecret } = pageSettings(origin).accountCreation;
  const signed = URL.canParse(request.signed_url) && new URL(request.signed_url);
  if (!signed || signed.pathname !== call.url.pathname || !isSigned(signed, consumerKey, consumerSecret))
    return refused("accountServer", 403);

  if (request.password.length < SHORTEST_PASSWORD) return refused("invalidField");
  checkNewEmail(service, user.email);

  const profile = merge(newProfile(user.email, randomBytes(4).toString("hex")), request.user);
  const account = addAccount(service.accounts, profile, request.password);
  if (profile.user_metrics.weight_kg) logWeight(account, profile.user_metrics.weight_kg);
  return done;
}
