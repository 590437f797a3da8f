/*
 * Turns untyped answers of the service into the app's records. What a record cannot do without is
 * checked first: a list loses the entries that fail, and a single document throws. Optional parts
 * are then compared with a shape, and those of another type are removed, so that one odd field
 * does not cost the whole record. Where a reader gives undefined, the answer had nothing on the
 * subject, which differs from an empty list.
 */
import type { ActivityDetails, ActivityTimeSeries } from "@framework/Records/ActivityDetails";
import type { ActivityCohortRecord, ActivityRecord, Cohort } from "@framework/Records/ActivityRecord";
import type { ActivityWorkout } from "@framework/Records/ActivityWorkout";
import type { GoalRecord, WeightMeasurementRecord } from "@framework/Records/GoalRecord";
import type { Guidance, Rankings } from "@framework/Records/Rankings";
import type { UserProfile } from "@framework/Records/UserProfile";
import type { AuthToken } from "../WebConnectorState";
import {
  type Fields,
  fieldsOf,
  isDate,
  isEmpty,
  isNumber,
  isPresent,
  isString,
  isText,
  readList,
} from "./checks";
import { isRecord, type Shape, withoutMisfits } from "./withoutMisfits";

export type ActivityWithCohorts = ActivityRecord & { cohorts?: Cohort[] };
/** Stored data are replaced only if the answer has the field. */
type ActivityIndex = {
  activities?: ActivityWithCohorts[];
  weights?: WeightMeasurementRecord[];
  rankings?: Rankings;
  guidance?: Guidance;
};
export type Trails = {
  max_selected_trails: number;
  selected_trails: ActivityRecord[];
  unselected_trails: ActivityRecord[];
};

/**
 * An empty list passes, and a single entry that is no record fails the whole list.
 */
const isListOfRecords = (value: unknown) => Array.isArray(value) && value.every(isRecord);

const hasSelfLink = ({ links }: Fields) => isRecord(links) && isText(links.self);
/**
 * Needs no activity type, unlike `isActivity`, which adds that check for the user's own index.
 */
export const isAnyonesActivity = (entry: Fields) =>
  isNumber(entry.id) && isDate(entry.start_datetime_user) && hasSelfLink(entry);
const isActivity = (entry: Fields) => isNumber(entry.activity_type_id_hx) && isAnyonesActivity(entry);
const isWeight = ({ datetime_user, weight_kg }: Fields) => isDate(datetime_user) && isNumber(weight_kg);
/**
 * Targets may be absent or null, but if present they must be a list of records.
 */
const isGoal = (entry: Fields) =>
  isRecord(entry.full_type) &&
  (!isPresent(entry.targets) || isListOfRecords(entry.targets)) &&
  hasSelfLink(entry);

/**
 * Only the two fields that make up the authorisation header are checked; the answer is returned as
 * it came, with its other fields.
 */
export function readAuthToken(answer: unknown): AuthToken {
  const { token, token_type } = fieldsOf(answer);
  if (!isText(token) || !isText(token_type)) throw new Error("The answer holds no token");
  return answer as AuthToken;
}

/**
 * A field that fails its check is removed, and fields that are not named here stay. Names may be
 * empty strings, whereas links and preferences need some text.
 */
const PROFILE: Shape<UserProfile> = {
  first_name: isString,
  last_name: isString,
  nickname: isString,
  birthdate: isDate,
  traits: isListOfRecords,
  links: { changeEmail: isText, changePassword: isText },
  display_flags: isRecord,
  user_metrics: {
    weight_kg: isNumber,
    height_metres: isNumber,
    activity_class: isNumber,
    hr_zones: isListOfRecords,
  },
  user_prefs: {
    default: { distance: isText, energy: isText },
    weight: isText,
    clock: isText,
    date: isText,
    week_start_day: isText,
    auto_pauses_enabled: isRecord,
  },
};

/**
 * The email is the one field that must be there. It marks the answer as a profile.
 */
export function readProfile(answer: unknown): UserProfile {
  if (!isText(fieldsOf(answer).email)) throw new Error("The answer is not a profile");
  return withoutMisfits(answer as UserProfile, PROFILE);
}

/**
 * Judges the list as a whole: one bad entry makes it false. `readList` in contrast drops just the
 * bad entries.
 */
const isListOf = (isGood: (entry: Fields) => boolean) => (value: unknown) =>
  Array.isArray(value) && value.every((entry) => isRecord(entry) && isGood(entry));
const isListOfDistances = isListOf(({ zone, best_results }) => isText(zone) && Array.isArray(best_results));
const RANKING: Shape<Rankings[string]> = {
  distance: Array.isArray,
  zoned_best_speeds: isListOfDistances,
  zoned_best_speeds_no_autopause: isListOfDistances,
};

/** Skips entries that are no records. */
const mapRecords = <T>(record: Fields, read: (entry: Fields) => T): Record<string, T> =>
  Object.fromEntries(
    Object.entries(record).flatMap(([name, entry]) => (isRecord(entry) ? [[name, read(entry)]] : [])),
  );

const hasPoints = isListOf(({ threshold, seconds }) => isNumber(threshold) && isNumber(seconds));

/**
 * `activity_class` and `date` are taken out first, as `mapRecords` would drop them for being no
 * records. The rest is read as periods that hold zones. A zone whose points are not all readable
 * gets an empty list, so code that goes through the points needs no check.
 */
function readGuidance({ activity_class, date, ...periods }: Fields) {
  const readZone = ({ points }: Fields) => ({ points: hasPoints(points) ? points : [] });
  return { ...mapRecords(periods, (zones) => mapRecords(zones, readZone)), activity_class, date } as Guidance;
}

const isPoint = (value: unknown) => isRecord(value) && isNumber(value.lat) && isNumber(value.lng);
/**
 * A box needs both corners with numeric coordinates; half a box is dropped entirely.
 */
const isBox = (value: unknown) => isRecord(value) && isPoint(value.north_east) && isPoint(value.south_west);

const ACTIVITY: Shape<ActivityRecord> = {
  labels: { name: isString },
  course_name: isString,
  aggregates: isRecord,
  bounding_box: isBox,
  links: { image: isText },
};
/**
 * Generic, so that an activity with cohorts keeps its type.
 */
export const cleanActivity = <T extends ActivityRecord>(activity: T) => withoutMisfits<T>(activity, ACTIVITY);

/**
 * The parts are independent when absent: an index with workouts only leaves the other three
 * undefined. A list of workouts or weights with entries but no readable one throws, and then the
 * whole index is refused.
 */
export function readActivityIndex(answer: unknown): ActivityIndex {
  const { workouts, measurements, rankings, guidance } = fieldsOf(answer);
  return {
    activities: readList<ActivityWithCohorts>(workouts, isActivity)?.map(cleanActivity),
    weights: isRecord(measurements) ? readList(measurements.weight, isWeight) : undefined,
    rankings: isRecord(rankings) ? mapRecords(rankings, (one) => withoutMisfits(one, RANKING)) : undefined,
    guidance: isRecord(guidance) && isDate(guidance.date) ? readGuidance(guidance) : undefined,
  };
}

/** The activity's comparisons, as separate documents. */
export const readCohorts = ({ id, links, start_datetime_user, cohorts }: ActivityWithCohorts) =>
  (Array.isArray(cohorts) ? cohorts : [])
    .filter((cohort) => isRecord(cohort) && isText(cohort.cohort))
    .map(
      (cohort): ActivityCohortRecord => ({
        ...cohort,
        id: `${id}-${cohort.cohort}`,
        activity_id: id,
        start_datetime_user,
        links: { self: links.self },
      }),
    );

export const readGoals = (answer: unknown) => readList<GoalRecord>(fieldsOf(answer).goals, isGoal);

/**
 * The type demands a check for each field of `ActivityDetails` except the links, so a field added
 * there does not compile until it has one here. The table also decides what is kept: other fields
 * are left out.
 */
const DETAILS: Record<Exclude<keyof ActivityDetails, "links">, (value: unknown) => boolean> = {
  id: isPresent,
  extended: isRecord,
  start_locale_timezone: isText,
  time_series: isRecord,
  sleep_detail: isPresent,
  start_datetime_user: isText,
  tracking_detail: isPresent,
  heartrate_detail: isPresent,
  round_id: isPresent,
  location: isPresent,
  hole: isListOfRecords,
};

const hasSteps = isListOf(({ segments }) => isListOfRecords(segments));

const WORKOUT: Record<Exclude<keyof ActivityWorkout, "links">, (value: unknown) => boolean> = {
  string_map: Array.isArray,
  // The pattern is kept only if each action has a list of segments, which may be empty.
  interval_pattern: (value) => isRecord(value) && hasSteps(value.actions),
};

/**
 * A name without a check gives undefined and is filtered out like a value that fails.
 */
const pick = (answer: unknown, wanted: Record<string, (value: unknown) => boolean>) =>
  Object.entries(fieldsOf(answer)).filter(([name, value]) => wanted[name]?.(value));

const isObject = (value: unknown): value is object => typeof value === "object" && value !== null;

/** Skips unreadable series and samples, and keeps the rest. */
const readSeries = (series: Fields): ActivityTimeSeries =>
  Object.fromEntries(
    Object.entries(series).flatMap(([name, samples]) =>
      Array.isArray(samples) ? [[name, samples.every(isObject) ? samples : samples.filter(isObject)]] : [],
    ),
  );

/** Throws if there are no details at all: stored ones are never fetched again, so nothing empty may be stored. */
export function readDetails(answer: unknown, self: string): ActivityDetails {
  // Counted before the series are cleaned, so an answer whose only field is a `time_series` record
  // passes even if no series in it is readable.
  const fields = pick(answer, DETAILS);
  if (!fields.length) throw new Error("The answer holds no details");
  const details: Partial<ActivityDetails> = Object.fromEntries(fields);
  if (details.time_series) details.time_series = readSeries(details.time_series);
  // The links of the answer are not used; the address given by the caller becomes the self link.
  return { ...details, links: { self } };
}

/**
 * Unlike `readDetails`, an answer without any known field gives undefined and does not throw.
 */
export function readWorkout(answer: unknown, self: string): ActivityWorkout | undefined {
  const fields = pick(answer, WORKOUT);
  return fields.length ? { ...Object.fromEntries(fields), links: { self } } : undefined;
}

/**
 * `Object.values` takes both the service's records by key and stored lists. Links are made a
 * record if they are none, so that later code can look into them.
 */
const readTrailList = (trails: object) =>
  Object.values(trails)
    .filter(isRecord)
    .map((trail) =>
      cleanActivity({ ...trail, links: isRecord(trail.links) ? trail.links : {} } as ActivityRecord),
    );

/** Reads the service's answer, and trails that are stored. */
export function readTrails(answer: unknown): Trails | undefined {
  // Must come before the check of the lists, which would throw for an empty record.
  if (isEmpty(answer)) return undefined;
  const { max_selected_trails, selected_trails, unselected_trails } = fieldsOf(answer);
  // Both groups are needed, though each may be empty. Lists pass as well, because trails are
  // stored that way.
  if (!isObject(selected_trails) || !isObject(unselected_trails))
    throw new Error("The answer holds no trails");
  return {
    max_selected_trails: Number(max_selected_trails),
    selected_trails: readTrailList(selected_trails),
    unselected_trails: readTrailList(unselected_trails),
  };
}

/** The translated point, as the text of its longitude and latitude. */
export function readLocations(answer: unknown): string {
  const { locations } = fieldsOf(answer);
  if (typeof locations !== "string") throw new Error("The answer holds no point");
  return locations;
}
