/*
 * Creates the sample trails of an account and the details of a single one. A trail is stored as an
 * activity without its route; the route stays in a map beside it, from which trailDetailsFrom
 * later builds positions and distances.
 */
import { linksFor, type Owner } from "./activities";
import { DAY, localText, offsetSeconds, utcText } from "./localTime";
import type { PlaceName } from "./physics/places";
import { boxOf, type Route, routeNear } from "./physics/Route";
import { round } from "./random";
import type { Activity, ActivityDetails, Trails } from "./types";

const TRAIL = 101;
const FIRST_ID = 4701;
/**
 * Nobody has walked these trails, so this fixed pace turns distance into the time that a series
 * needs.
 */
const METRES_PER_SECOND = 2.5;
const POINTS_SKIPPED = 3;
const DAYS_APART = 41 * DAY;
/** Less than the number of sample trails, so that the limit can be reached. */
const MOST_ON_WATCH = 6;

/**
 * The order matters: ids are handed out along this list and then the next, from 4701 to 4708.
 */
const SELECTED: PlaceName[] = ["dunes", "heath", "river"];
const UNSELECTED: PlaceName[] = ["forest", "polder", "docks", "mountain", "canals"];

/**
 * Looks up by the object itself, so a copy of a trail, or one read back from JSON, has no route
 * and no details.
 */
const routes = new WeakMap<Activity, Route>();

function trailFrom(owner: Owner, place: PlaceName, index: number): Activity {
  const { athlete } = owner;
  const route = routeNear(athlete.home, place);
  const id = FIRST_ID + index;
  // Nine hours after training began, then 41 days later for each trail: the third comes 82 days
  // after the first.
  const time = athlete.trainingSince + 9 * 3_600_000 + index * DAYS_APART;
  const { self, image } = linksFor(id, owner);
  const trail: Activity = {
    id,
    activity_type_id_hx: TRAIL,
    full_type: "TRAIL",
    start_datetime: utcText(time),
    start_datetime_user: localText(time, athlete.timeZone),
    display_offset_seconds: offsetSeconds(time, athlete.timeZone),
    labels: { name: route.name },
    bounding_box: boxOf(route, route.length),
    aggregates: { trail_distance_total: round(route.length, 1) },
    links: {
      self: self.replace("/activity/", "/trail/"),
      image: image?.replace("/activity/", "/trail/"),
      webview: `/trail/${id}`,
    },
  };
  routes.set(trail, route);
  return trail;
}

/**
 * The letter keeps the keys from being whole numbers, which JavaScript would put in ascending
 * order whatever order the trails came in.
 */
const byKey = (trails: Activity[]) => Object.fromEntries(trails.map((trail) => [`t${trail.id}`, trail]));

export const trailsFrom = (selected: Activity[], unselected: Activity[]): Trails => ({
  max_selected_trails: MOST_ON_WATCH,
  selected_trails: byKey(selected),
  unselected_trails: byKey(unselected),
});

export function createTrails(owner: Owner): Trails {
  const trails = [...SELECTED, ...UNSELECTED].map((place, index) => trailFrom(owner, place, index));
  return trailsFrom(trails.slice(0, SELECTED.length), trails.slice(SELECTED.length));
}

export function trailDetailsFrom(trail: Activity, timeZone: string): ActivityDetails | undefined {
  const route = routes.get(trail);
  if (!route) return undefined;
  const last = route.points.length - 1;
  // Keeps every third point, and the last one in any case, so that the line reaches the end of the
  // trail. Of 12 points, 0, 3, 6, 9 and 11 remain.
  const passed = route.points
    .map((_, index) => index)
    .filter((index) => index % POINTS_SKIPPED === 0 || index === last);
  // With points 10 metres apart, index 3 is at 30 metres and so at 12 seconds. Both series use it,
  // which keeps their times equal.
  const secondsAt = (index: number) => Math.round((index * route.spacing) / METRES_PER_SECOND);
  return {
    id: trail.id,
    start_datetime_user: trail.start_datetime_user,
    start_locale_timezone: timeZone,
    time_series: {
      position: passed.map((index) => [
        secondsAt(index),
        {
          lat: round(route.points[index].lat, 6),
          lng: round(route.points[index].lng, 6),
          elevation: round(route.elevation[index], 1),
        },
      ]),
      trail_distance: passed.map((index) => [secondsAt(index), round(index * route.spacing, 1)]),
    },
  };
}
