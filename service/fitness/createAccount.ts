/*
 * Creates an account from a signed request. The signature is checked first, then the password and
 * birthdate, and last the e-mail address; the profile is built from defaults and the fields that
 * were sent. The finished account goes to change, so it is stored and comes back after a restart.
 */
import { randomBytes } from "node:crypto";
import type { Profile } from "../account";
import { heartRateZones } from "../account/athlete";
import { AUTO_PAUSES } from "../account/profiles";
import { change } from "../changes";
import { merge } from "../changes/merge";
import { hashPassword } from "../passwords";
import { done, refused } from "../server/answers";
import { type Call, fieldsOf } from "../server/Call";
import { isSigned } from "../server/oauth";
import { pageSettings, serviceSettings } from "../settings";
import { checkNewEmail } from "./accounts";
import { checkLength, readPatch } from "./profile";

const SHORTEST_PASSWORD = 8;
const USUAL_BIRTHDATE = "1984-05-02";

/** The app sets the fitness level later, when the user has chosen one. */
const newProfile = (email: string, opaqueId: string, birthdate: string): Profile => ({
  email,
  nickname: "",
  opaque_id: opaqueId,
  locale: "en_us",
  newsletter: false,
  profile_share_level: "PRIVATE",
  traits: [],
  links: { changeEmail: "/service/account/email", changePassword: "/service/account/password" },
  display_flags: { mobile_app_migrated_to_corvane: false },
  user_metrics: { hr_zones: heartRateZones({ birthdate, trainingSince: Date.now() }) },
  user_prefs: {
    default: { distance: "km", energy: "kcal" },
    weight: "kg",
    clock: "24hr",
    date: "DD/MM/YYYY",
    week_start_day: "monday",
    anonymous_upload_enabled: false,
    cohort_use_permitted: false,
    auto_pauses_enabled: { ...AUTO_PAUSES },
  },
});

export async function createAccount(call: Call) {
  const { service, origin } = call;
  const request = await call.fields({ password: "string", user: "object", signed_url: "string" });
  const user = fieldsOf(request.user, { email: "string", first_name: "string", last_name: "string" });

  const { consumerKey, consumerSecret } = pageSettings(origin).accountCreation;
  // Becomes false for a text that is no URL, because the constructor would throw on it.
  const signed = URL.canParse(request.signed_url) && new URL(request.signed_url);
  // The signed path must be that of this request, so a signature for another path is not accepted
  // here.
  if (!signed || signed.pathname !== call.url.pathname || !isSigned(signed, consumerKey, consumerSecret))
    return refused("accountServer", 403);

  // The default applies if the field is missing. A null becomes the text "null", which is no date
  // and is refused below.
  const { birthdate = USUAL_BIRTHDATE } = user;
  if (request.password.length < SHORTEST_PASSWORD || Number.isNaN(Date.parse(String(birthdate))))
    return refused("invalidField");
  const password = await hashPassword(request.password);
  // Comes after the slow hashing. Nothing waits from here to the change, so two requests at once
  // cannot both take the same address.
  checkNewEmail(service, user.email);

  // The patch lacks the fixed fields, so the address and id given here cannot be overwritten.
  const profile = merge(
    newProfile(user.email, randomBytes(4).toString("hex"), String(birthdate)),
    readPatch(request.user),
  );
  checkLength(profile);
  // Drawn here and stored with the change, so that repeating it after a restart uses the same
  // number, from 0 to 4294967295.
  const seed = randomBytes(4).readUInt32BE();
  change({ service }, "created", { profile, password, seed, timeZone: serviceSettings().timeZone });
  return done;
}
