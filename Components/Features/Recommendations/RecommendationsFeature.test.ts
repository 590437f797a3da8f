/*
 * Tests recommendations and coaching tips through the feature: cards are built from documents,
 * their menu callbacks are called, and the list of dismissed cards or the mocked startScreen shows
 * the result. The app, the feature and the mock are created once and shared by the tests.
 */
import {
  type CoachingTipType,
  type DismissedCardEntry,
  newCoachingTipDocument,
  newRecommendationDocument,
  observeDismissedCards,
  type RecommendationType,
} from "@framework";
import { newTestApp } from "@tests/newTestApp";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import { expect, test, vi } from "vitest";
import { newRecommendationsFeature } from "./RecommendationsFeature";

type Shown = { callout?: string; onContextMenuItemSelected(index: number): void };
/**
 * The cast is unchecked and names just the members that the tests use. A null card gives
 * undefined.
 */
const shownBy = (card: PresenterAndView | null) => card?.presenter.presentedData() as Shown;

const startScreen = vi.fn();
const app = newTestApp({ getUi: () => ({ startScreen }) });
const feature = newRecommendationsFeature({ app });
const recommend = (type: RecommendationType) =>
  newRecommendationDocument({ zoneIndex: 2, secondsLeft: 90, type });
const tip = (type?: CoachingTipType) => newCoachingTipDocument({ type });

test("dismissed recommendations add up, a dismissed tip replaces the one before", async () => {
  // Each notification is kept as a list of its own, so the last element is the latest state.
  const entries: DismissedCardEntry[][] = [];
  void observeDismissedCards(app, (list) => void entries.push(list));
  const documents = [recommend("be_active"), tip("overdrive"), recommend("improve"), tip("active_week")];
  for (const document of documents) {
    const { onContextMenuItemSelected } = shownBy(feature.newCard(document));
    // An index of -1 must not dismiss. If it did, each recommendation would be listed twice and
    // the match below would fail.
    onContextMenuItemSelected(-1);
    onContextMenuItemSelected(0);
  }
  // The observer may be told after the callbacks have returned, so the check is repeated until it
  // holds.
  await vi.waitFor(() =>
    expect(entries.at(-1)).toMatchObject([
      { recommendation: { type: "be_active" } },
      { recommendation: { type: "improve" } },
      { coachingTip: { type: "active_week" } },
    ]),
  );
  // A tip without a type gets no card.
  expect(feature.newCard(tip())).toBeNull();
});

test("minutes are told with one decimal, and a tap leads to more, or to the fitness tab", () => {
  // The document has 90 seconds left, which is 1.5 minutes.
  expect(shownBy(feature.newCard(recommend("improve"))).callout).toContain("1.5 min");
  const goToTab = vi.fn();
  expect(feature.openDetailsPage(recommend("run_for_better_vo2max"))).toBe(true);
  // The run_for_better types lead to a web page, so no screen may have been started yet.
  expect(startScreen).not.toHaveBeenCalled();
  feature.openDetailsPage(recommend("improve"));
  expect(startScreen).toHaveBeenCalledExactlyOnceWith("KinetraFitScoreRecommendationView");
  feature.openDetailsPage(tip("overdrive"), goToTab);
  expect(goToTab).toHaveBeenCalledExactlyOnceWith("vantaro");
});
