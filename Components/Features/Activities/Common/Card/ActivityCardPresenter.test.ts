/*
 * Follows a card through a route that first cannot be loaded and later appears in the store. The
 * presenter is bound by hand with a small view that keeps the latest data, so each step can check
 * what would be shown.
 */
import { newKinetraActivityDocument } from "@framework";
import { getUi } from "@ui/getUi";
import { expect, test, vi } from "vitest";
import { newActivity, newTestTab, RUN } from "../../newTestTab";
import type { ActivityCardPresenter } from "./ActivityCardPresenter";
import type { ActivityCardProps } from "./ActivityCardView";

const bounding_box = { north_east: { lat: 52.1, lng: 5 }, south_west: { lat: 52, lng: 5 } };

test("a card shows the sport's picture when its route cannot be had, and its map when it comes after all", async () => {
  const { app, startSync } = newTestTab();
  app.isStandardMappingAvailable = () => true;
  // Succeeds without storing anything, which is how a route that cannot be had looks to the card.
  const syncActivityDetailsAsync = vi.fn(async () => undefined);
  Object.assign(app.getWebConnector(), { syncActivityDetailsAsync });
  const run = newActivity(RUN, "2026-05-20T10:00:00+02:00", { bounding_box });
  const card = getUi(app).getResolver().resolveLatestCard(newKinetraActivityDocument(run, {}));
  const presenter = card?.presenter as ActivityCardPresenter;
  let shown = presenter.presentedData();
  startSync();
  presenter.viewWillUpdate({
    updatePresentedData(data: ActivityCardProps) {
      shown = data;
    },
    getPresentedComponent: () => null,
  });
  await vi.waitFor(() => expect(syncActivityDetailsAsync).toHaveBeenCalledWith(run.links.self));
  // While the route is still being requested, the map stays, without a path.
  expect(shown.map).toBeDefined();
  // A completed sync leads to a second request. When that brings nothing either, the map gives way
  // to the picture.
  app.getWebConnector().publish({ syncState: { status: "done", error: null }, completeSyncs: 1 });
  expect(syncActivityDetailsAsync).toHaveBeenCalledTimes(2);
  await vi.waitFor(() => expect(shown.map).toBeUndefined());
  expect(shown.activityPlaceholder).toBeDefined();

  const position = [[0, { lat: 52, lng: 5 }]];
  const details = app.getStoreManager().getCollection("activityDetails");
  // Details that reach the store by another way bring the map back, with a path of the one stored
  // position.
  await details.insertOrUpdate([{ links: run.links, time_series: { position } } as never]);
  await vi.waitFor(() => expect(shown.map?.path).toHaveLength(1));
  presenter.viewWillNotUpdate();
});
