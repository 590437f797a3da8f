/*
 * Tests suggestion cards through the feature: which kinds give a card, what its text says, what a
 * tap opens and whether the card is then done with. One app serves all the tests, while the
 * startScreen mock is cleared before each, so that calls can be counted per test.
 */
import {
  type DismissedCardEntry,
  newAssistiveDocument,
  observeDismissedCards,
  type PromptKind,
} from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { beforeEach, expect, test, vi } from "vitest";
import { newSuggestionsFeature } from "./SuggestionsFeature";

const startScreen = vi.fn();
const app = newTestApp({ getUi: () => ({ startScreen }) });
const feature = newSuggestionsFeature({ app });
/**
 * The page matters to the tutorial card, which starts there.
 */
const card = (type: PromptKind) => newAssistiveDocument({ type, page: 4 });

beforeEach(() => {
  startScreen.mockClear();
});

test("a card's text names the phone's health store", () => {
  // A valid prompt kind, but one without an entry in the suggestions, hence no card.
  expect(feature.newCard(card("bluetooth-off"))).toBeNull();
  const weight = feature.newCard(card("intro-mass-ah-gf"))?.presenter.presentedData();
  expect(weight).toMatchObject({ text: expect.stringContaining("Google Fit") });
});

// Both kinds open a screen, but only search-social is marked as done when opened.
test.each<[PromptKind, string, boolean]>([
  ["search-social", "KinetraSocialSearchView", true],
  ["intro-social", "SocialOnboardingView", false],
])("a tap on %s opens %s; the card is done with: %s", async (type, screen, isDone) => {
  const entries: DismissedCardEntry[][] = [];
  await observeDismissedCards(app, (list) => void entries.push(list));
  expect(feature.openDetailsPage(card(type))).toBe(true);
  expect(startScreen).toHaveBeenCalledExactlyOnceWith(screen);
  if (isDone) await vi.waitFor(() => expect(entries.at(-1)).toContainEqual({ types: type, showCard: false }));
  else expect(entries.at(-1)).not.toContainEqual({ types: type, showCard: false });
});

test("the tutorial goes on where it was left", () => {
  feature.openDetailsPage(card("fit-score-tutorial"));
  expect(startScreen).toHaveBeenCalledExactlyOnceWith(
    "KinetraTutorialView",
    expect.objectContaining({ parentCategory: "Latest", startPage: 4 }),
  );
  // This kind has neither a screen nor an open function, so a tap is not handled.
  expect(feature.openDetailsPage(card("welcome-migrated"))).toBe(false);
});
