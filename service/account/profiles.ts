import { type Athlete, heartRateZones } from "./athlete";
import type { BodyGoal } from "./goals";
import type { Session } from "./physics/Session";
import { sessionsOn } from "./training/habits";
import { raritiesOn } from "./training/rarities";
import { ridesOn } from "./training/rides";
import type { Account, Profile } from "./types";

/** What somebody does on a calendar day. */
export type Habits = (athlete: Athlete, day: number) => Session[];

export type SampleAccount = {
  email: string;
  name: [first: string, last: string];
  athlete?: Partial<Athlete>;
  profile?: (profile: Profile) => void;
  signIn?: Account["signIn"];
  profileFails?: boolean;
  /** How many days of sports and tracking there are; none without. */
  days?: number;
  /** The usual ones, when left out. */
  habits?: Habits;
  firstGolfWatchOnly?: boolean;
  /** How many days ago the watch was last worn; it still is, when left out. */
  lastWorn?: number;
  /** How many days ago there were weighings; now and then, when left out. */
  weighings?: number[];
  /** The one that is being followed; "weight", when left out. */
  bodyGoal?: BodyGoal;
};

export const HOME: Athlete["home"] = { lat: 52.3625, lng: 4.888 };

const useAmericanUnits = (profile: Profile) => {
  profile.locale = "en_us";
  profile.country_code = "US";
  profile.home_location = {
    municipality: "Boston",
    country_subdivision: "Massachusetts",
    country_code: "US",
    location: { lat: 42.36, lon: -71.06 },
  };
  Object.assign(profile.user_prefs, {
    default: { distance: "mi", energy: "kcal" },
    weight: "lbs",
    clock: "12hr",
    date: "MM/DD/YY",
    week_start_day: "sunday",
  });
};

export const SAMPLE_ACCOUNTS: SampleAccount[] = [
  { email: "runner@example.com", name: ["Robin", "Verhage"], days: 731 },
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
    // Leaves room in the feed for the reminder to measure.
    habits: (athlete, day) => (day % 2 ? sessionsOn(athlete, day) : []),
    weighings: Array.from({ length: 38 }, (_, index) => 4 + 3 * index),
    bodyGoal: "fat_percentage",
  },
  { email: "golfer@example.com", name: ["Hugo", "Terpstra"], days: 400, firstGolfWatchOnly: true },
  { email: "rarities@example.com", name: ["Anouk", "Veldkamp"], days: 45, habits: raritiesOn },
  {
    email: "no-height@example.com",
    name: ["Ilse", "Brandsma"],
    athlete: { gender: "F" },
    profile: ({ user_metrics }) => delete user_metrics.height_metres,
  },
  {
    email: "wrong-weight@example.com",
    name: ["Wout", "Lanting"],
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
    profile: ({ user_prefs }) => {
      user_prefs.anonymous_upload_enabled = false;
    },
    days: 30,
  },
  { email: "one-weighing@example.com", name: ["Sem", "Dijkgraaf"], days: 60, weighings: [9] },
  {
    email: "five-weighings@example.com",
    name: ["Noor", "Tuinman"],
    days: 60,
    weighings: [2, 9, 17, 30, 44],
  },
  { email: "cyclist@example.com", name: ["Teun", "Wielenga"], days: 60, habits: ridesOn },
  { email: "walker@example.com", name: ["Lotte", "Stapel"], days: 60, habits: () => [] },
  { email: "away@example.com", name: ["Pim", "Reitsma"], days: 60, lastWorn: 8, weighings: [9, 15, 31] },
];

/** Of somebody who has had every device; each new one brings its own. */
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

export const AUTO_PAUSES = {
  RUN: true,
  CYCLE: true,
  WALK_HIKE: false,
  RUN_TRAIL: true,
  FREESTYLE: true,
  SKI: true,
  SNOWBOARD: true,
};

export function profileOf(
  { email, name, profile: adapt, days }: SampleAccount,
  athlete: Athlete,
  id: string,
): Profile {
  const [first_name, last_name] = name;
  const profile: Profile = {
    email,
    first_name,
    last_name,
    nickname: first_name,
    opaque_id: id,
    gender: athlete.gender,
    birthdate: athlete.birthdate,
    country_code: "NL",
    locale: "en_gb",
    newsletter: false,
    profile_share_level: "PUBLIC",
    home_location: {
      municipality: "Amsterdam",
      country_subdivision: "North Holland",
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
  adapt?.(profile);
  return profile;
}
