/*
 * Checks the watch switch of a trail page when the service refuses, and the badge on a trail's
 * line. Both tests build their documents with newKinetraTrailDocument, whose onWatch option sets
 * the starting state.
 */
import { newActivity, newTestTab } from "@features/Activities/newTestTab";
import { newKinetraTrailDocument } from "@framework";
import { expect, test, vi } from "vitest";
import { newTrailFeature } from "./TrailFeature";
import { TrailsDetailPresenter } from "./TrailsDetailPresenter";

test("a trail that the watch cannot take is taken back, and said to be", async () => {
  const syncTrails = vi.fn(async () => false);
  const { app } = newTestTab({
    prepare: (one) => Object.assign(one, { getTrailsManager: () => ({ syncTrails }) }),
  });
  const trail = newActivity(101, "2026-06-01T10:00:00+00:00");
  const document = newKinetraTrailDocument(trail, { onWatch: false });
  const presenter = new TrailsDetailPresenter({ app, document, title: "Trail", iconAsset: {} as never });
  const watch = () => presenter.presentedData().summary.watchSwitch!;
  // Neither call is awaited. The first sets isBusy before it waits for the service, so the second
  // returns at once.
  watch().onToggled();
  watch().onToggled();
  // The switch already shows the new state, before the refusal arrives.
  expect(watch()).toMatchObject({ isOn: true, isBusy: true, title: "On your watch" });
  await vi.waitFor(() => expect(watch()).toMatchObject({ isOn: false, isBusy: false }));
  expect(watch().subtitle).toBe(app.strings().edit_failed);
  // A single call shows that the second tap sent nothing, and that moving back is not sent to the
  // service either.
  expect(syncTrails.mock.calls).toEqual([[trail.id, true]]);
});

test("a trail on the watch has a marked badge on a line like the others", () => {
  const { app } = newTestTab();
  // 8950 is shown as 8.95 km on both lines. Just the badge differs.
  const trail = newActivity(101, "2026-06-01T10:00:00+00:00", { aggregates: { trail_distance_total: 8950 } });
  const lineOf = (onWatch: boolean) =>
    newTrailFeature({ app }).newLine(newKinetraTrailDocument(trail, { onWatch }))!.ui.presenter;
  const shown = { metrics: [{ value: "8.95", unit: "km" }], isHighlighted: false, showTrace: true };
  expect(lineOf(true).presentedData()).toMatchObject({ ...shown, activityTypeViewUsage: "highlighted" });
  expect(lineOf(false).presentedData()).toMatchObject({ ...shown, activityTypeViewUsage: "default" });
});
