import { activityFrom, endOf, type Owner } from "./activities";
import type { Athlete } from "./athlete";
import { weighingsBetween } from "./daily/body";
import { trackDays } from "./daily/trackingDays";
import { emptyAccount } from "./emptyAccount";
import { createGoals } from "./goals";
import { DAY, dayAt } from "./localTime";
import { type Habits, HOME, profileOf, SAMPLE_ACCOUNTS, type SampleAccount } from "./profiles";
import { randomFrom } from "./random";
import { renewStanding } from "./standing/renewStanding";
import { createTrails } from "./trails";
import { sessionsOn } from "./training/habits";
import type { Account, AccountOptions, Activity, NewAccount } from "./types";

const TRACKED_DAYS = 731;
const IDS_APART = 1_000;
/** Increase it if the same seed gives other activities than before. */
const GENERATION = 7;
const TRAINING_SINCE = Date.UTC(2024, 0, 1);
const SECOND_GOLF_WATCH = Date.UTC(2025, 4, 10);
/** Before this day, the watch was sometimes left at home. It is fixed so that no day disappears that phones have. */
const WORN_DAILY_SINCE = Date.UTC(2026, 0, 1) / DAY;
/** There are no sample activities in the last hours: the simulated watch brings some. */
const LEFT_TO_THE_WATCH = 4 * 3_600_000;

const opaqueId = (seed: number) =>
  ((Math.imul(seed + 17, 0x9e3779b1) + Math.imul(100, 0x85ebca6b)) >>> 0).toString(16).padStart(8, "0");

const owners = new WeakMap<Account, Owner>();
/**
 * For accounts that earlier versions have stored. Their activities stay as they were: always a beginner's, with the
 * weight and height that the profile had before the first one.
 */
const earlierOwners = new WeakMap<Account, () => Owner>();

const SOMEBODY: Omit<Athlete, "seed" | "trainingSince"> = {
  home: HOME,
  timeZone: "Europe/Amsterdam",
  gender: "M",
  birthdate: "1984-05-02",
  weight: 73.5,
  height: 1.82,
  topSpeed: 4.35,
};

/** For an account that was created in the app. */
function newcomer({ profile, timeZone }: Account, seed: number, trainingSince: number): Owner {
  const { gender = SOMEBODY.gender, birthdate = SOMEBODY.birthdate, user_metrics } = profile;
  const { weight_kg: weight = SOMEBODY.weight, height_metres: height = SOMEBODY.height } = user_metrics;
  return {
    athlete: { ...SOMEBODY, seed, gender, birthdate, weight, height, timeZone, trainingSince },
    version: `${GENERATION}${seed}`,
    firstGolfWatchUntil: 0,
    wearsWatchOn: () => false,
    weighsOn: () => false,
  };
}

const isLeftAtHome = ({ seed }: Athlete, day: number) =>
  day < WORN_DAILY_SINCE && randomFrom(seed, day, 8)() < 0.012;

const nowAndThen =
  ({ seed }: Athlete) =>
  (day: number) =>
    randomFrom(seed, day, 6)() < 0.42;

/** A birth date that was corrected holds for the past, too. */
export function ownerOf(account: Account): Owner {
  const owner = owners.get(account) ?? earlierOwners.get(account)!();
  const { birthdate = "" } = account.profile;
  return Number.isNaN(Date.parse(birthdate)) ? owner : { ...owner, athlete: { ...owner.athlete, birthdate } };
}

/** The owner as the profile now describes them. What is over was measured with what it said before. */
export function presentOwnerOf(account: Account): Owner {
  const owner = ownerOf(account);
  const { gender = owner.athlete.gender } = account.profile;
  return { ...owner, athlete: { ...owner.athlete, gender } };
}

/** The owner as a watch measures them in an activity. */
export function ownerDuring(account: Account, start: number): Owner {
  owners.set(account, ownerOf(account));
  const owner = presentOwnerOf(account);
  if (!earlierOwners.has(account)) return owner;
  return { ...owner, athlete: { ...owner.athlete, trainingSince: start } };
}

/** Leaves out activities that would overlap. */
function activitiesOn(owner: Owner, day: number, habits: Habits): Activity[] {
  const done: Activity[] = [];
  for (const session of habits(owner.athlete, day))
    if (done.every((earlier) => session.start > endOf(earlier))) done.push(activityFrom(session, owner));
  return done;
}

/** Adds earlier days until there are enough activities, or no earlier days. */
function activitiesUntil(
  owner: Owner,
  now: number,
  { days = 0, habits = sessionsOn, lastWorn = 0 }: SampleAccount,
  count = Infinity,
): Activity[] {
  const activities: Activity[] = [];
  const today = dayAt(now, owner.athlete.timeZone);
  const lastDay = count === Infinity ? today - days : -Infinity;
  for (let day = today - lastWorn; day > lastDay && activities.length < count; day--)
    activities.push(
      ...activitiesOn(owner, day, habits).filter((activity) => endOf(activity) <= now - LEFT_TO_THE_WATCH),
    );
  return activities.slice(0, count);
}

function createAccount(sample: SampleAccount, index: number, options: AccountOptions): Account {
  const now = options.now.getTime();
  const seed = options.seed + index * IDS_APART;
  const { timeZone = SOMEBODY.timeZone } = options;
  const athlete: Athlete = { ...SOMEBODY, timeZone, seed, trainingSince: TRAINING_SINCE, ...sample.athlete };
  const hasMoved = ![SOMEBODY.timeZone, sample.athlete?.timeZone].includes(athlete.timeZone);
  const profile = profileOf(sample, athlete, opaqueId(seed));
  const today = dayAt(now, athlete.timeZone);
  const { days = 0, weighings, lastWorn } = sample;
  const firstDay = days ? today - Math.min(days, TRACKED_DAYS) : Infinity;
  const lastDay = lastWorn === undefined ? Infinity : today - lastWorn;
  const owner: Owner = {
    athlete,
    version: `${hasMoved ? `${timeZone}-` : ""}${GENERATION}${options.seed}`,
    firstGolfWatchUntil: sample.firstGolfWatchOnly ? Infinity : SECOND_GOLF_WATCH,
    wearsWatchOn: (day) => day >= firstDay && day <= lastDay && !isLeftAtHome(athlete, day),
    weighsOn: weighings ? (day) => weighings.includes(today - day) : nowAndThen(athlete),
  };
  const account: Account = {
    ...emptyAccount(profile, "", athlete.timeZone),
    signIn: sample.signIn ?? "accepted",
    profileFails: sample.profileFails ?? false,
  };
  owners.set(account, owner);
  if (!days) return account;

  account.activities = activitiesUntil(owner, now, sample, index === 0 ? options.activities : undefined);
  account.weights = weighingsBetween(owner, today - days, now);
  account.goals = createGoals(athlete.trainingSince, sample.bodyGoal);
  account.trails = createTrails(owner);
  profile.user_metrics.weight_kg = account.weights.at(-1)?.weight_kg ?? profile.user_metrics.weight_kg;
  trackDays(account, owner, firstDay, now);
  renewStanding(account, owner, now);
  return account;
}

/** The first one is the main account. */
export function createAccounts(options: AccountOptions): Account[] {
  const accounts = SAMPLE_ACCOUNTS.map((sample, index) => createAccount(sample, index, options));
  const idOf = (wanted: string) =>
    accounts.find(({ profile }) => profile.email === wanted)!.profile.opaque_id;
  for (const [index, { asked = [] }] of SAMPLE_ACCOUNTS.entries()) accounts[index].asked = asked.map(idOf);
  return accounts;
}

/** Adds an account for a new user, who begins to train now. */
export function addAccount(accounts: Account[], created: NewAccount, now: Date): Account {
  const { profile, password, seed, timeZone = SOMEBODY.timeZone } = created;
  const account = emptyAccount(profile, password, timeZone);
  const describeOwner = () => newcomer(account, seed ?? 1, now.getTime());
  if (seed === undefined) earlierOwners.set(account, describeOwner);
  else owners.set(account, describeOwner());
  accounts.push(account);
  return account;
}
