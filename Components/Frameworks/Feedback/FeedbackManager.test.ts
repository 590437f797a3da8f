/*
 * Tests when the app asks for a rating or offers help, and what follows from each answer. A test
 * writes counts to the phone's storage, starts the manager and then plays device states through a
 * fake connector. Cards are read from the last observed state, and dialogs, analytics and page
 * visits are gathered in order in one list. Since counting goes through the asynchronous store,
 * the helpers wait briefly before anything is checked.
 */
import { phone } from "@phone/controls";
import { newTestApp } from "@tests/newTestApp";
import { Alert } from "react-native";
import { beforeEach, expect, test, vi } from "vitest";
import { storage } from "#phone/storage";
import type { ConnectorState } from "../Devices/ConnectorState";
import { newQueryable } from "../Queries/Queryable";
import { emptyTestPhone } from "../Store/emptyTestPhone";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import type { FeedbackCardState } from "./FeedbackManager";

const SYNCS = StoreManagerKeys.DeviceSyncCountForFeedbackCard;
const DISMISSALS = StoreManagerKeys.FeedbackCardDismissedCount;

type Alerts = "showLetUsKnowAlert" | "showFeedbackAlert" | "showVistTheStoreAlert";

async function startFeedback(counts: { syncs?: unknown; dismissals?: unknown } = {}, isNativeWanted = false) {
  // The presence of the key decides, not its value, so a test can also store null. The counts must
  // be written before the manager starts.
  if ("syncs" in counts) await storage.setItem(SYNCS, JSON.stringify(counts.syncs));
  if ("dismissals" in counts) await storage.setItem(DISMISSALS, JSON.stringify(counts.dismissals));
  const done: string[] = [];
  /** Answers every question of the dialogue with its first or its second button. */
  let answer: "positive" | "negative" = "positive";
  // Answers within the call itself, so a whole dialogue runs through without further steps.
  const alert = (name: Alerts) => (onPositive: () => void, onNegative: () => void) => {
    done.push(name);
    (answer === "positive" ? onPositive : onNegative)();
  };
  const connector = newQueryable({ paired: [], error: null } as unknown as ConnectorState, "connector");
  const app = newTestApp({
    getConnectors: () => [connector],
    getConfigurationManager: () => ({
      // The switch that lets the phone's own rating dialog take the place of the card.
      queryConfiguration: () => newQueryable({ value: isNativeWanted, edited: false }, "switch").query(),
    }),
    getAnalytics: () => ({
      trackEventDetails: (...[category, action, { label }]: [string, string, { label: string }]) =>
        done.push([category, action, label].join(" ")),
    }),
    getUi: () => ({
      showLetUsKnowAlert: alert("showLetUsKnowAlert"),
      showFeedbackAlert: alert("showFeedbackAlert"),
      showVistTheStoreAlert: alert("showVistTheStoreAlert"),
      showStoreWebsite: () => done.push("store"),
      showFeedbackForm: (type: string) => done.push(`form ${type}`),
    }),
  });
  const store = app.getStoreManager();
  const manager = app.getFeedbackManager();
  manager.start();
  const states: FeedbackCardState[] = [];
  manager.query().observe({ changed: (state) => void states.push(state) });
  await settle();

  return {
    manager,
    done,
    cards() {
      const { rateThisAppCard, letUsImproveCard } = states.at(-1)!;
      return { rate: rateThisAppCard.visible, improve: letUsImproveCard.visible };
    },
    stored: async () => [await store.getItem(SYNCS), await store.getItem(DISMISSALS)],
    async report(...statuses: string[]) {
      // The states follow each other without a pause, so the manager has to keep up with changes
      // that come while it is still storing a count.
      for (const status of statuses)
        connector.setState({ paired: [{ id: "a", sync: { status } }] } as unknown as ConnectorState);
      await settle();
    },
    fail(code: string | null) {
      // A null code stands for a connector without an error.
      const error = code && { failure: { code: `connector-failure.${code}` } };
      connector.setState({ error } as unknown as ConnectorState);
    },
    async rate(stars: number | undefined, button: typeof answer) {
      answer = button;
      // The answer is set first, because the dialogs read it as soon as they are opened.
      manager.ratingReceived(stars);
      await settle();
    },
  };
}

/**
 * Gives pending store operations time to finish; it needs the real clock.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 5));

beforeEach(async () => {
  phone.set({ platform: "android" });
  await emptyTestPhone();
});

// The card needs 10 syncs and fewer than 2 dismissals. A stored text in place of a number does not
// count as enough syncs.
test.each([
  [{ syncs: 10 }, true],
  [{ syncs: 9, dismissals: 0 }, false],
  [{ syncs: 10, dismissals: 1 }, true],
  [{ syncs: 10, dismissals: 2 }, false],
  [{ syncs: "many", dismissals: null }, false],
])("after %o the app asks to be rated: %s", async (counts, rate) => {
  expect((await startFeedback(counts)).cards()).toEqual({ rate, improve: false });
});

test("stored counts that cannot be read start again", async () => {
  // Not valid JSON. One sync then gives a count of 1, so counting began at 0, and the dismissals
  // remain unwritten.
  await storage.setItem(SYNCS, "{");
  const { report, stored } = await startFeedback();
  await report("syncing", "synced");
  expect(await stored()).toEqual([1, null]);
});

test("only syncs seen from their start count, each once; the tenth shows the card until it is dismissed", async () => {
  const { manager, report, cards, stored } = await startFeedback({ syncs: 8 });
  // The first `synced` has no start before it and does not count. The rest is a single sync
  // although two states report its end, so 8 becomes 9.
  await report("synced", "syncing", "sync-finished", "synced");
  expect([cards().rate, await stored()]).toEqual([false, [9, null]]);
  // The first of these two syncs is the tenth and shows the card; the next one leaves the count at
  // 10.
  await report("sync-started", "syncing", "synced", "syncing", "synced");
  expect([cards().rate, await stored()]).toEqual([true, [10, null]]);
  await manager.increaseDismissFeedbackCardCount(1);
  expect([cards().rate, await stored()]).toEqual([false, [0, 1]]);
});

test("three failed syncs in a row offer help and start the count again; a good one takes the offer back", async () => {
  const { report, cards, stored, done } = await startFeedback({ syncs: 5 });
  // Three failures, but the good sync after the first one breaks the row, so only two of them
  // count at the end.
  await report(
    "syncing",
    "sync-failed",
    "syncing",
    "synced",
    "syncing",
    "out-of-sync",
    "syncing",
    "sync-failed",
  );
  expect(cards().improve).toBe(false);
  // The third failure in a row, reported with yet another status. It also sets the count of good
  // syncs back to 0.
  await report("syncing", "not-synced");
  expect([cards().improve, await stored()]).toEqual([true, [0, null]]);
  expect(done).toEqual(["HelpUsImprove Enter syncFailure"]);
  await report("syncing", "synced");
  expect(cards().improve).toBe(false);
});

// `login-bad-credentials` counts like a wrong pin. A cleared error starts the row again, while
// `no-devices-found` neither counts nor breaks it, so the third case still reaches three.
test.each([
  [["wrong-pin", "wrong-pin", "login-bad-credentials"], true],
  [["wrong-pin", "wrong-pin", null, "wrong-pin"], false],
  [["wrong-pin", "no-devices-found", "wrong-pin", "wrong-pin"], true],
])("pairing that fails with %j offers help: %s", async (codes, improve) => {
  const { fail, cards } = await startFeedback();
  for (const code of codes) fail(code);
  expect(cards().improve).toBe(improve);
});

test("where the phone has a rating dialog of its own it is shown once, in place of the card", async () => {
  phone.set({ platform: "ios" });
  const show = vi.spyOn(Alert, "alert");
  const { report, cards, stored, done } = await startFeedback({ syncs: 9 }, true);
  await report("syncing", "synced");
  await report("syncing", "synced");
  // The tenth sync opens the dialog, which counts as a dismissal and sets the syncs to 0. The
  // second sync then makes the 1 that is stored.
  expect([show.mock.calls.length, cards().rate, await stored()]).toEqual([1, false, [1, 1]]);
  expect(done).toEqual(["Rating Requested NativeRating"]);
});

const STORE = ["store", "Rating GoToStore RatingCard"];
const FORM = ["Feedback Enter RatingCard", "form suggestion"];
const DISMISS = "Rating Dismiss RatingCard";

// A visit to the store brings the dismissals to 2, at which the card no longer returns even after
// 10 syncs. The other outcomes add 1, so the app may ask once more. Without stars the first dialog
// is skipped to a general question, and 3 and 4 stars mark the border between a low and a high
// rating.
test.each([
  [undefined, "positive", ["showLetUsKnowAlert", ...STORE], 2],
  [undefined, "negative", ["showLetUsKnowAlert", ...FORM, DISMISS], 1],
  [3, "positive", ["Rating RateLow RatingCard", "showFeedbackAlert", ...FORM], 1],
  [3, "negative", ["Rating RateLow RatingCard", "showFeedbackAlert"], 1],
  [4, "positive", ["Rating RateHigh RatingCard", "showVistTheStoreAlert", ...STORE], 2],
  [4, "negative", ["Rating RateHigh RatingCard", "showVistTheStoreAlert", DISMISS], 1],
] as const)("%s stars and the %s button", async (stars, button, expected, dismissals) => {
  const { rate, done, stored, cards } = await startFeedback({ syncs: 10 });
  await rate(stars, button);
  expect(done).toEqual(expected);
  // Whatever the answer, the card is gone and the syncs start from 0.
  expect([cards().rate, await stored()]).toEqual([false, [0, dismissals]]);
});

test("a text that could not be sent waits for the same user only", () => {
  const user = newQueryable({ loginState: { status: "loggedIn" } }, "user");
  const app = newTestApp({ getUserManager: () => ({ query: () => user.query() }) as never });
  const manager = app.getFeedbackManager();
  manager.start();
  const { draft } = manager;
  draft.text = "It stops";
  // A new state object with the same login status must not cost the user the text.
  user.setState({ loginState: { status: "loggedIn" } });
  expect(manager.draft.text).toBe("It stops");
  user.setState({ loginState: { status: "loggingOut" } });
  // Written to the old draft after the logout began. The manager holds another draft by then, so
  // the late text does not reach it.
  draft.text = "It stopped again";
  expect(manager.draft.text).toBe("");
});
