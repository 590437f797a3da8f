import { beforeEach, expect, test, vi } from "vitest";
import type { AppImpl } from "../Application/AppImpl";
import { emptyTestPhone } from "../Store/emptyTestPhone";
import { newStoreManager } from "../Store/StoreManager";
import type { DismissedCardEntry } from "./DismissedCardEntry";
import { changeDismissedCards, observeDismissedCards, setCardShown } from "./dismissedCards";

function newRun() {
  const app = { getStoreManager: () => store } as unknown as AppImpl;
  const store = newStoreManager({ app });
  return { app, store };
}

beforeEach(emptyTestPhone);

test("changes made at once all count, and a restart knows them", async () => {
  const { app, store } = newRun();
  const stored = vi.spyOn(store, "setItem");
  const seen: DismissedCardEntry[][] = [];
  // The second reader comes while the first still waits for the store.
  void observeDismissedCards(app, () => {});
  void observeDismissedCards(app, (entries) => void seen.push(entries));
  setCardShown(app, "intro-social", false);
  setCardShown(app, "firmware-update-available", false, { deviceId: "watch" });
  setCardShown(app, "intro-social", false);
  changeDismissedCards(app, (entries) => [...entries, { types: ["weight", "sleep"] }]);
  setCardShown(app, "sleep", true);

  const expected = [
    { types: "intro-social", showCard: false },
    { types: "firmware-update-available", deviceId: "watch", showCard: false },
    { types: ["weight", "sleep"], showCard: true },
  ];
  await vi.waitFor(() => expect(seen.at(-1)).toEqual(expected));
  expect(stored).toHaveBeenCalledTimes(4);

  const afterRestart = vi.fn();
  await observeDismissedCards(newRun().app, afterRestart);
  expect(afterRestart.mock.calls).toEqual([[expected]]);
});
