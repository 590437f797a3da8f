/*
 * Measures how long the contents of an activity page take to build from the details of a long
 * ride, relative to parsing those details as JSON. One app and one map access serve all rounds.
 */
import { RouteMapAccess } from "@features/Activities/Common/RouteMap/RouteMapAccess";
import { PageContents } from "@features/Activities/Details/Contents/PageContents";
import { StoredActivity } from "@features/Activities/Details/StoredActivity";
import type { ActivityRecord } from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { type BenchLine, parsing, ratio, timed } from "../measuring";
import { createActivities, createDetails } from "../samples";

const app = newTestApp();
const ignore = () => {};

async function showingDetails() {
  const activity: ActivityRecord = { ...createActivities(0)[0], activity_type_id_hx: 0 };
  const text = JSON.stringify(createDetails(0));
  const access = new RouteMapAccess(app, activity.bounding_box, ignore);
  access.state = "ready";
  return ratio(async () => {
    // Each round parses the text anew, before the clock starts. The contents are therefore built
    // from fresh objects, and results kept with earlier ones cannot shorten the time.
    const stored = new StoredActivity(app, { ...activity, links: { self: "" } }, ignore);
    stored.details = JSON.parse(text);
    return timed(() => new PageContents(app).get(stored, access, undefined, null));
  }, parsing(text));
}

export const lines: BenchLine[] = [
  { name: "graphs, route and splits of a 6 MB ride / JSON.parse", limit: 1.5, measure: showingDetails },
];
