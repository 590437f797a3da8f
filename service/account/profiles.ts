/*
 * Defines the sample accounts and builds the profile that belongs to each. An entry in
 * SAMPLE_ACCOUNTS lists only what differs from the defaults, either as data or as a function that
 * edits the finished profile. profileOf fills in the rest from the athlete and then lets that
 * function run. The athlete and the profile are separate objects, so an account can show a profile
 * that does not match its athlete.
 */
import { type Athlete, heartRateZones } from "./athlete";
import type { BodyGoal } from "./goals";
import type { Session } from "./physics/Session";
import { sessionsOn } from "./training/habits";
import { raritiesOn } from "./training/rarities";
import { ridesOn } from "./training/rides";
import type { Account, Profile } from "./types";

/** Returns the user's activities on a day. */
export type Habits = (athlete: Athlete, day: number) => Session[];

/**
 * Only the e-mail address and the name are required. The address also identifies the account in
 * the asked lists of others, so it must be unique and must be changed there too.
 */
export type SampleAccount = {
  email: string;
  name: [first: string, last: string];
  athlete?: Partial<Athlete>;
  /**
   * Edits the profile in place after it has been built; whatever it returns is ignored.
   */
  profile?: (profile: Profile) => void;
  signIn?: Account["signIn"];
  profileFails?: boolean;
  /** Number of days with activities and tracking. Without it, there are none. */
  days?: number;
  /** Default: a usual mix of sports. */
  habits?: Habits;
  firstGolfWatchOnly?: boolean;
  /** How many days ago the watch was last worn. Absent if it is still worn. */
  lastWorn?: number;
  /** How many days ago there were weighings. Default: now and then. */
  weighings?: number[];
  /** The goal for the body that is switched on. Default: "weight". */
  bodyGoal?: BodyGoal;
  /**
   * Default: the first name.
   */
  nickname?: string;
  /**
   * Default: Amsterdam in North Holland. It sets only the names of the place; the coordinates come
   * from the athlete's home.
   */
  town?: [municipality: string, subdivision: string];
  /** E-mail addresses of users to whom a friend request was sent. Two users who have asked each other are friends. */
  asked?: string[];
};

/**
 * Lies in Amsterdam, the town that profileOf falls back to, so the two should be changed together.
 */
export const HOME: Athlete["home"] = { lat: 52.3625, lng: 4.888 };

/**
 * Changes only how the profile presents things: weight and height stay in kilograms and metres.
 * The location repeats the home of the athlete who uses this, with lon where the athlete has lng.
 */
const useAmericanUnits = (profile: Profile) => {
  profile.locale = "en_us";
  profile.country_code = "US";
  profile.home_location = {
    municipality: "Boston",
    country_subdivision: "Massachusetts",
    country_code: "US",
    location: { lat: 42.36, lon: -71.06 },
  };
  // Merges into the existing preferences, so those for uploads and automatic pauses survive. The
  // nested default object is replaced as a whole and must therefore be complete.
  Object.assign(profile.user_prefs, {
    default: { distance: "mi", energy: "kcal" },
    weight: "lbs",
    clock: "12hr",
    date: "MM/DD/YY",
    week_start_day: "sunday",
  });
};

/**
 * The asked lists cover both outcomes of a request. The runner and the golfer name each other and
 * are friends. The walker asks the runner without being asked back, and the runner does the same
 * with the account of five weighings, so those requests stay open. Removing one address from a
 * list can thus end a friendship.
 */
export const SAMPLE_ACCOUNTS: SampleAccount[] = [
  {
    email: "runner@example.com",
    name: ["Robin", "Verhage"],
    days: 731,
    asked: [
      "miles@example.com",
      "golfer@example.com",
      "rarities@example.com",
      "cyclist@example.com",
      "five-weighings@example.com",
    ],
  },
  { email: "new@example.com", name: ["Nadia", "Oosting"], athlete: { gender: "F", weight: 64 } },
  {
    email: "miles@example.com",
    name: ["Casey", "Whitlow"],
    athlete: {
      gender: "F",
      weight: 61.5,
      height: 1.69,
      timeZone: "America/New_York",
      home: { lat: 42.36, lng: -71.06 },
    },
    profile: useAmericanUnits,
    days: 120,
    // Fewer activities, so that the reminder to measure is not too far down in the feed.
    habits: (athlete, day) => (day % 2 ? sessionsOn(athlete, day) : []),
    weighings: Array.from({ length: 38 }, (_, index) => 4 + 3 * index),
    bodyGoal: "fat_percentage",
    asked: ["runner@example.com", "golfer@example.com"],
  },
  {
    email: "golfer@example.com",
    name: ["Hugo", "Terpstra"],
    town: ["Haarlem", "North Holland"],
    days: 400,
    firstGolfWatchOnly: true,
    asked: ["runner@example.com", "miles@example.com", "cyclist@example.com"],
  },
  {
    email: "rarities@example.com",
    name: ["Anouk", "Veldkamp"],
    nickname: "anouk_op_pad",
    town: ["Utrecht", "Utrecht"],
    days: 45,
    habits: raritiesOn,
    asked: ["runner@example.com"],
  },
  {
    email: "no-height@example.com",
    name: ["Ilse", "Brandsma"],
    athlete: { gender: "F" },
    // Removes the key itself, as in a profile where no height was ever entered. The athlete still
    // has a height, so calculations based on the athlete are not affected.
    profile: ({ user_metrics }) => delete user_metrics.height_metres,
  },
  {
    email: "wrong-weight@example.com",
    name: ["Wout", "Lanting"],
    // Only the profile gets this weight. Setting it on the athlete instead would also change the
    // energy of activities, which is computed from the athlete.
    profile: ({ user_metrics }) => {
      user_metrics.weight_kg = 9;
    },
  },
  { email: "merged@example.com", name: ["Mila", "Roskam"], signIn: "merged" },
  { email: "refused@example.com", name: ["Rik", "Zandstra"], signIn: "refused" },
  { email: "no-profile@example.com", name: ["Fenna", "Haveman"], profileFails: true },
  {
    email: "private@example.com",
    name: ["Jasmijn", "Hofstra"],
    // Both settings are on their open values by default, so this account has to change each of
    // them.
    profile: (profile) => {
      profile.profile_share_level = "PRIVATE";
      profile.user_prefs.anonymous_upload_enabled = false;
    },
    days: 30,
  },
  {
    email: "one-weighing@example.com",
    name: ["Sem", "Dijkgraaf"],
    town: ["Almere", "Flevoland"],
    days: 60,
    weighings: [9],
    asked: ["runner@example.com"],
  },
  {
    email: "five-weighings@example.com",
    name: ["Noor", "Tuinman"],
    town: ["Zwolle", "Overijssel"],
    days: 60,
    weighings: [2, 9, 17, 30, 44],
  },
  {
    email: "cyclist@example.com",
    name: ["Teun", "Wielenga"],
    nickname: "Teun the Tortoise",
    town: ["Arnhem", "Gelderland"],
    days: 60,
    habits: ridesOn,
    asked: ["runner@example.com", "golfer@example.com"],
  },
  {
    email: "walker@example.com",
    name: ["Lotte", "Stapel"],
    town: ["Leiden", "South Holland"],
    days: 60,
    // An empty list, not a missing function: leaving habits out would bring back the usual mix of
    // sports.
    habits: () => [],
    asked: ["runner@example.com"],
  },
  { email: "away@example.com", name: ["Pim", "Reitsma"], days: 60, lastWorn: 8, weighings: [9, 15, 31] },
];

/** For a user who has had every device. New devices add their own. */
const TRAITS = [
  "OwnsTrails",
  "OwnsStructuredWorkouts",
  "HasFitScore",
  "CanMeasureBIA",
  "CanSwim",
  "CanHike",
  "CanTrailRun",
  "CanSyncSettings",
];

/**
 * Keyed by the full type of an activity. profileOf spreads it into a new object, so switching one
 * off in a profile leaves this table and other profiles as they are.
 */
export const AUTO_PAUSES = {
  RUN: true,
  CYCLE: true,
  WALK_HIKE: false,
  RUN_TRAIL: true,
  FREESTYLE: true,
  SKI: true,
  SNOWBOARD: true,
};

/**
 * Reads the body's measurements, birth date and home from the athlete, and the names and town from
 * the sample. The id comes from the caller and is used as it is.
 */
export function profileOf(
  { email, name, nickname, town, profile: adapt, days }: SampleAccount,
  athlete: Athlete,
  id: string,
): Profile {
  const [first_name, last_name] = name;
  const [municipality, country_subdivision] = town ?? ["Amsterdam", "North Holland"];
  // Traits depend on days: an account without them, or with 0, gets an empty list, like a user who
  // has never had a device.
  const profile: Profile = {
    email,
    first_name,
    last_name,
    nickname: nickname ?? first_name,
    opaque_id: id,
    gender: athlete.gender,
    birthdate: athlete.birthdate,
    country_code: "NL",
    locale: "en_gb",
    newsletter: false,
    profile_share_level: "PUBLIC",
    home_location: {
      municipality,
      country_subdivision,
      country_code: "NL",
      location: { lat: athlete.home.lat, lon: athlete.home.lng },
    },
    traits: days ? TRAITS.map((trait) => ({ trait })) : [],
    links: { changeEmail: "/service/account/email", changePassword: "/service/account/password" },
    display_flags: { mobile_app_migrated_to_corvane: false },
    user_metrics: {
      weight_kg: athlete.weight,
      height_metres: athlete.height,
      activity_class: 70,
      hr_zones: heartRateZones(athlete),
    },
    user_prefs: {
      default: { distance: "km", energy: "kcal" },
      weight: "kg",
      clock: "24hr",
      date: "DD/MM/YYYY",
      week_start_day: "monday",
      anonymous_upload_enabled: true,
      cohort_use_permitted: true,
      auto_pauses_enabled: { ...AUTO_PAUSES },
    },
  };
  // Has to come last, since it overrides or deletes values set above.
  adapt?.(profile);
  return profile;
}
