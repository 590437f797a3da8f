/*
 * Runs the home feed of a whole app against a local service with a faked date. A first app signs
 * in and fills the store; a second one, started on the same store, is what the tests look at. The
 * tests share that app and run in order: each begins with the feed that the one before has left,
 * and the last turns the social part off.
 */
import { phone } from "@phone/controls";
import { startService } from "@service";
import { signIn, startTestApp } from "@tests/startTestApp";
import { afterAll, expect, test, vi } from "vitest";
import { PlayedRounds } from "../Golf/PlayedRounds";
import { emptyTestPhone } from "../Store/emptyTestPhone";
import { type FeedDocument, setCardShown } from ".";

// Hoisted code runs before the imports, so modules that read the time zone while loading already
// find UTC.
vi.hoisted(() => {
  process.env.TZ = "UTC";
});

const PASSWORD = "sample-password";
const EMAIL = "runner@example.com";
const RUN = 0;

// on an evening when there is something to say of the week
vi.useFakeTimers({ now: new Date("2026-12-23T18:00:00Z"), toFake: ["Date"] });
/**
 * Only `Date` is replaced, so the timers of service and app are the real ones.
 */
const service = await startService({ port: 0, settings: { password: PASSWORD, activities: 40, faults: [] } });
afterAll(() => service.close());

/**
 * Cards that a new activity may rightly renew. The first test leaves them out when it looks for
 * unexpected news.
 */
const DEPENDS_ON_ACTIVITIES = [
  "coaching_tip",
  "daily_summary",
  "insight",
  "recommendation",
  "sport_tracking_activity",
];

const typesOf = (feed: FeedDocument[]) => new Set(feed.map(({ type }) => type));
const idsOf = (feed: FeedDocument[] = []) => feed.map(({ id }) => id);

await emptyTestPhone();
const firstStart = startTestApp(service.url);
await signIn(firstStart.app, EMAIL, PASSWORD);
const isComplete = ({ feeds }: typeof firstStart) =>
  vi.waitFor(() => expect(typesOf(feeds.at(-1)!)).toContain("social_sport_activity"));
await isComplete(firstStart);
/**
 * Started only once the first app's feed is complete, so that there is something stored to begin
 * with.
 */
const nextStart = startTestApp(service.url);

test("the next start shows the whole feed at once, and a change replaces only what it concerns", async () => {
  const { app, feeds } = nextStart;
  await isComplete(nextStart);
  // The manager publishes nothing until all its sources have delivered, so the empty initial state
  // is followed directly by a filled feed.
  expect(feeds[0]).toEqual([]);
  const sources = ["daily_summary", "insight", "sport_activity", "sport_tracking_activity"];
  expect([...typesOf(feeds[1])]).toEqual(expect.arrayContaining([...sources, "assistive", "coaching_tip"]));

  const rounds = new PlayedRounds(app);
  rounds.start(() => {});
  // `before` is taken after the rounds have settled, so that their loading is not mistaken for an
  // effect of the changes below.
  const areRoundsKept = () => rounds.activities?.length && rounds.kept && !rounds.missing().length;
  await vi.waitFor(() => expect(areRoundsKept()).toBe(true));

  const before = feeds.at(-1)!;
  // `includes` compares by identity: a card counts as untouched only if the manager has kept the
  // very same object.
  const untouched = () => feeds.at(-1)!.filter((one) => before.includes(one));
  const insightsTold = vi.fn();
  app.getInsights().queryInsights({}).observe({ changed: insightsTold });
  await vi.waitFor(() => expect(insightsTold).toHaveBeenCalledOnce());
  setCardShown(app, "auto-pauses", false);
  await vi.waitFor(() => expect(idsOf(feeds.at(-1))).not.toContain("assistive_auto-pauses"));
  expect(untouched()).toEqual(before.filter(({ id }) => id !== "assistive_auto-pauses"));
  expect(insightsTold).toHaveBeenCalledOnce();

  // The run starts at about 17:00 and takes 1800 seconds, so it is over before the faked 18:00.
  const { activity } = service.control({
    activity: {
      email: EMAIL,
      device_id: "watch",
      activity_type_id_hx: RUN,
      start_datetime: new Date(Date.now() - 3_600_000).toISOString(),
      duration_seconds: 1800,
    },
  });
  app.getActivityManager().sync(false);
  await vi.waitFor(() => expect(idsOf(feeds.at(-1))).toContain(`sport_activity_${activity}`));
  const isConcerned = ({ type }: FeedDocument) => DEPENDS_ON_ACTIVITIES.includes(type);
  const news = feeds.at(-1)!.filter((one) => !before.includes(one) && !isConcerned(one));
  expect(idsOf(news)).toEqual([`sport_activity_${activity}`]);
});

test("after a journey the feed is what it was", async () => {
  const shown = () => idsOf(nextStart.feeds.at(-1));
  const atHome = shown();
  const travel = (zone: string) => {
    process.env.TZ = zone;
    // The zone is changed first; the return from the background then gives the app occasion to
    // notice it.
    phone.set({ appState: "background" });
    phone.set({ appState: "active" });
  };
  travel("America/Los_Angeles");
  const measured = atHome.find((id) => id.includes("muscle_percentage"));
  // This wait proves that the feed was renewed abroad. Without it, the final comparison could pass
  // on a feed that had never changed.
  await vi.waitFor(() => expect(shown()).not.toContain(measured));
  travel("UTC");
  await vi.waitFor(() => expect(shown()).toEqual(atHome));
});

test("who asks for friendship is told without a refresh; with the social part off, nothing of it is left", async () => {
  const { app, feeds } = nextStart;
  const social = () => [...typesOf(feeds.at(-1)!)].filter((type) => type.startsWith("social"));
  // The order counts: a set keeps the order of first appearance, so the card of requests has to
  // precede the first activity of a friend.
  await vi.waitFor(() => expect(social()).toEqual(["social", "social_sport_activity"]));
  app.getConfigurationManager().setConfiguration("Social", false);
  await vi.waitFor(() => expect(social()).toEqual([]));
});
