import { type Athlete, zoneLimits } from "./athlete";
import { courseNear } from "./golf/course";
import { playRound, rescore, roundTotals } from "./golf/round";
import { localText, offsetSeconds, utcText } from "./localTime";
import { boxOf } from "./physics/Route";
import type { Session } from "./physics/Session";
import { SPORTS } from "./physics/sports";
import { alongAt, simulate } from "./physics/Track";
import { lapTimesOf, timeSeriesOf } from "./physics/timeSeries";
import { totalsOf } from "./physics/totals";
import { round } from "./random";
import { cohortsFor } from "./standing/cohorts";
import type { Activity, ActivityDetails, BoundingBox, Hole, HoleEdit } from "./types";

/** The owner of an account's activities, and how their records are written. */
export type Owner = {
  athlete: Athlete;
  /** Part of every link. If the activities are generated differently, the app fetches them again. */
  version: string;
  /** Earlier rounds were recorded by the first golf watch and have no course. */
  firstGolfWatchUntil: number;
  /** True if the user wore a watch on that day. Days with an activity and days of a synced watch come on top. */
  wearsWatchOn(day: number): boolean;
  /** True if there was a weighing on the morning of that day. */
  weighsOn(day: number): boolean;
};

type Source = { session: Session; owner: Owner; holes?: Hole[] };

const sources = new WeakMap<Activity, Source>();

const roundedBox = ({ north_east, south_west }: BoundingBox): BoundingBox => ({
  north_east: { lat: round(north_east.lat, 6), lng: round(north_east.lng, 6) },
  south_west: { lat: round(south_west.lat, 6), lng: round(south_west.lng, 6) },
});

export function linksFor(id: number, { version }: Owner): Activity["links"] {
  const self = `/service/webapi/v2/activity/${id}`;
  return {
    self: `${self}?v=${version}`,
    image: `${self}/image?v=${version}`,
    webview: `/app/activity/${id}`,
    share: `/share/${id}`,
  };
}

export function activityFrom(session: Session, owner: Owner): Activity {
  const { id, start, sport, route, name } = session;
  const { athlete } = owner;
  const { timeZone = athlete.timeZone } = session;
  const track = simulate(session, athlete);
  const aggregates = totalsOf(session, track, athlete);
  const links = linksFor(id, owner);
  if (session.workoutId) links.workout = `/service/webapi/v2/training/activity/${id}`;

  const activity: Activity = {
    id,
    activity_type_id_hx: sport.typeId,
    full_type: sport.fullType,
    start_datetime: utcText(start),
    start_datetime_user: localText(start, timeZone),
    display_offset_seconds: offsetSeconds(start, timeZone),
    ...(name && { labels: { name } }),
    ...(route && { bounding_box: roundedBox(boxOf(route, alongAt(track, track.seconds))) }),
    zones: zoneLimits(athlete),
    aggregates,
    links,
    cohorts: cohortsFor(athlete, sport.fullType, start, aggregates),
  };
  const source: Source = { session, owner };
  if (sport === SPORTS.golf) addRound(activity, source);
  sources.set(activity, source);
  return activity;
}

function addRound(activity: Activity, source: Source) {
  const { id, start } = source.session;
  const course = courseNear(source.owner.athlete.home);
  const stableford = id % 3 === 0;
  source.holes = playRound(course, id, stableford);
  Object.assign(activity.aggregates, roundTotals(source.holes));
  activity.round_id = id;
  if (start < source.owner.firstGolfWatchUntil) {
    delete activity.bounding_box;
    return;
  }
  activity.course_id = course.id;
  activity.course_name = course.name;
  activity.course_par = String(course.par);
  activity.stableford_system = stableford ? "STABLEFORD" : "NONE";
}

/** All details, with a value for each second. */
export function detailsFrom(activity: Activity): ActivityDetails | undefined {
  const source = sources.get(activity);
  if (!source) return undefined;
  const { session, owner, holes } = source;
  const track = simulate(session, owner.athlete);
  const time_series = timeSeriesOf(session, track);
  if (!activity.bounding_box) delete time_series.position;
  const details: ActivityDetails = {
    id: activity.id,
    start_datetime_user: activity.start_datetime_user,
    start_locale_timezone: session.timeZone ?? owner.athlete.timeZone,
    time_series,
  };
  if (session.laps)
    details.extended = {
      activity: { lap_times: lapTimesOf(session, track) },
      settings:
        session.laps === "intervals"
          ? { training: { goal: { metric: "Intervals" } } }
          : { laps: { type: "DISTANCE" } },
    };
  return holes ? { ...details, round_id: activity.round_id, hole: holes } : details;
}

export const endOf = ({ start_datetime, aggregates }: Activity) =>
  Date.parse(start_datetime) + (aggregates.elapsed_time_total ?? 0) * 1000;

export const workoutIdOf = (activity: Activity) => sources.get(activity)?.session.workoutId;

/** Changes the link of an activity. That is how the app notices a change. */
export function renewLink(activity: Activity, now = Date.now()) {
  const { links } = activity;
  links.self = links.self.replace(/[\d.]+$/, (version) => String(Math.max(now, Number(version) + 1)));
}

/** Changes the scores of a golf round, and its totals. */
export function rescoreRound(activity: Activity, edits: HoleEdit[]) {
  const source = sources.get(activity);
  if (!source?.holes) return;
  source.holes = rescore(source.holes, edits);
  Object.assign(activity.aggregates, roundTotals(source.holes));
  renewLink(activity);
}
