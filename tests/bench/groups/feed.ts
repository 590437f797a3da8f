/*
 * Measures how long a changed activity takes to reach the observers of insights and feed, and how
 * long the longest task is meanwhile. One app is filled with activities and two years of days on
 * loading, and both lines share it. Its observers note the time of their latest report, and
 * changeTime reads that after things have gone quiet. Changes must therefore run one after
 * another.
 */
import type { FeedDocument } from "@framework";
import { startTestApp } from "@tests/startTestApp";
import { type BenchLine, longestTask, medianOf, parsing, ratio } from "../measuring";
import { COUNT, createAnswer, createDay, parseAnswer } from "../samples";

const DAYS = 730;
/** If nothing has been reported for this time (in milliseconds), nothing more will follow. */
const SILENCE = 250;

const answer = createAnswer(0, Date.now());
const activities = [
  ...parseAnswer(answer),
  ...Array.from({ length: DAYS }, (_, day) => createDay(COUNT + 1 + day, day)),
];
const text = JSON.stringify(activities);

async function startApp() {
  const { app } = startTestApp("");
  const store = app.getStoreManager().getCollection("activities");
  await store.sync(activities);
  let last = 0;
  let insights = 0;
  let documents: FeedDocument[] = [];
  app
    .getInsights()
    .queryInsights({})
    .observe({
      changed(list) {
        insights = list.length;
        last = performance.now();
      },
    });
  app
    .getLatestManager()
    .queryDocuments()
    .observe({
      changed(feed) {
        documents = feed.documents;
        last = performance.now();
      },
    });
  // Waits in steps of 250 ms until the latest report is at least that old. After a report at 100
  // ms, the check at 250 ms fails and the one at 500 ms ends the wait.
  const silence = async () => {
    do await new Promise((resolve) => setTimeout(resolve, SILENCE));
    while (performance.now() - last < SILENCE);
  };
  await silence();

  /** Time from the change of an activity until the last observer has been told. */
  async function changeTime(round: number) {
    const [ride] = activities;
    // The new version in the link lets the check below recognise this very change in the feed.
    const self = `/activity/${ride.id}?v=${round + 1}`;
    const start = performance.now();
    const aggregates = { ...ride.aggregates, distance_total: 5000 + round };
    await store.insertOrUpdate([{ ...ride, aggregates, links: { self } }]);
    await silence();
    if (!insights || !documents.some(({ data }) => "links" in data && data.links.self === self))
      throw new Error("The change did not reach the feed.");
    // Counting to the last report leaves the silent wait out of the result.
    return last - start;
  }
  return changeTime;
}

const app = startApp();

const feedTime = async () => ratio(await app, parsing(text));

async function longestFeedTask() {
  const changeTime = await app;
  // Versions start at 101 here, apart from those that low round numbers give in feedTime.
  return medianOf((round) => longestTask(() => changeTime(100 + round)));
}

export const lines: BenchLine[] = [
  { name: "changed activity in feed and insights / JSON.parse of all", limit: 3, measure: feedTime },
  { name: "longest task after a change of activities", limit: 50, unit: "ms", measure: longestFeedTask },
];
