/*
 * Tests that dismissals survive overlapping changes, a restart and damaged stored data. A restart
 * is played by a second test app that reads what the first one stored. Changes return nothing to
 * wait for, so the tests poll until the observer or the store shows the result.
 */
import { newTestApp } from "@tests/newTestApp";
import { beforeEach, expect, test, vi } from "vitest";
import { emptyTestPhone } from "../Store/emptyTestPhone";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import type { DismissedCardEntry } from "./DismissedCardEntry";
import { changeDismissedCards, observeDismissedCards, setCardShown } from "./dismissedCards";

beforeEach(emptyTestPhone);

test("changes made at once all count, and a restart knows them", async () => {
  const app = newTestApp();
  const stored = vi.spyOn(app.getStoreManager(), "setItem");
  const seen: DismissedCardEntry[][] = [];
  // The second reader comes while the first still waits for the store.
  void observeDismissedCards(app, () => {});
  void observeDismissedCards(app, (entries) => void seen.push(entries));
  setCardShown(app, "intro-social", false);
  setCardShown(app, "firmware-update-available", false, { deviceId: "watch" });
  setCardShown(app, "intro-social", false);
  changeDismissedCards(app, (entries) => [...entries, { types: ["weight", "body_composition_reminder"] }]);
  // This kind occurs only inside the list of the entry before, so that entry is changed in place
  // and keeps both its types.
  setCardShown(app, "body_composition_reminder", true);

  const expected = [
    { types: "intro-social", showCard: false },
    { types: "firmware-update-available", deviceId: "watch", showCard: false },
    { types: ["weight", "body_composition_reminder"], showCard: true },
  ];
  await vi.waitFor(() => expect(seen.at(-1)).toEqual(expected));
  // Five changes make four writes, because hiding `intro-social` a second time leaves the list as
  // it was.
  expect(stored.mock.calls.filter(([key]) => key === StoreManagerKeys.DismissedCards)).toHaveLength(4);

  const afterRestart = vi.fn();
  await observeDismissedCards(newTestApp(), afterRestart);
  // The new observer is called exactly once, with the complete list.
  expect(afterRestart.mock.calls).toEqual([[expected]]);
});

test("what is no dismissal is passed over, and the next change clears it away", async () => {
  const app = newTestApp();
  const store = app.getStoreManager();
  const known = { types: "social" };
  // Only the last of the four has `types`; the others must not break the reading.
  await store.setItem(StoreManagerKeys.DismissedCards, [null, 5, {}, known] as DismissedCardEntry[]);
  const seen = vi.fn();
  await observeDismissedCards(app, seen);
  expect(seen).toHaveBeenLastCalledWith([known]);
  setCardShown(app, "auto-pauses", false);
  await vi.waitFor(async () =>
    expect(await store.getItem(StoreManagerKeys.DismissedCards)).toEqual([
      known,
      { types: "auto-pauses", showCard: false },
    ]),
  );
});
