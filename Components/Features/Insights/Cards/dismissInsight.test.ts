/*
 * Checks against a running service that dismissing an insight card removes it from the feed. The
 * test signs in, waits for the insight to arrive, picks the menu entry and waits until the insight
 * is gone.
 */
import type { FeedDocument } from "@framework";
import { startService } from "@service";
import { signIn, startTestApp } from "@tests/startTestApp";
import { afterAll, expect, test, vi } from "vitest";
import { CompactInsightCardPresenter } from "./CompactInsightCardPresenter";

const PASSWORD = "sample-password";
/**
 * Index of the entry in the menu, after share at 0.
 */
const DISMISS = 1;

const service = await startService({ port: 0, settings: { password: PASSWORD, faults: [] } });
afterAll(() => service.close());

/**
 * The default covers `feeds.at(-1)` being undefined before a first feed has come.
 */
const fitAgeIn = (feed: FeedDocument[] = []) =>
  feed.flatMap(({ type, data }) => (type === "insight" && data.type === "fit_age" ? [data] : []));

test("a dismissed card leaves the feed", async () => {
  const { app, feeds } = startTestApp(service.url);
  await signIn(app, "walker@example.com", PASSWORD);
  await vi.waitFor(() => expect(fitAgeIn(feeds.at(-1))).toHaveLength(1));
  const [insight] = fitAgeIn(feeds.at(-1));
  new CompactInsightCardPresenter({ app, insight }).presentedData().onContextMenuItemSelected(DISMISS);
  await vi.waitFor(() => expect(fitAgeIn(feeds.at(-1))).toEqual([]));
});
