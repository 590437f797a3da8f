/*
 * Checks how the tutorial is left, using a user interface that merely records its two ways of
 * navigating. The flag given to open decides which of them has to be used.
 */
import { newTestApp } from "@tests/newTestApp";
import { expect, test, vi } from "vitest";
import { BodyCompositionTutorialPresenter } from "./BodyCompositionTutorialPresenter";

function open(shouldPopToBookmark: boolean) {
  const ui = { popToBookmark: vi.fn(), exitScreen: vi.fn() };
  const app = newTestApp({ getUi: () => ui });
  const presenter = new BodyCompositionTutorialPresenter({ app, shouldPopToBookmark });
  return { ...ui, presenter };
}

test("after a pairing every way out leads back to where that began, once", () => {
  const skipped = open(true);
  // Skipping is followed by onExit, as when the screen then goes away; the second call must not
  // navigate again.
  skipped.presenter.presentedData().onSkip(2);
  skipped.presenter.onExit();
  const swiped = open(true);
  swiped.presenter.onExit();
  for (const { popToBookmark, exitScreen } of [skipped, swiped]) {
    expect(popToBookmark).toHaveBeenCalledOnce();
    expect(exitScreen).not.toHaveBeenCalled();
  }
});

test("opened from elsewhere, it closes itself only", () => {
  const { presenter, popToBookmark, exitScreen } = open(false);
  presenter.presentedData().onBack(0);
  // Without the flag onExit does nothing, so the single exitScreen comes from onBack.
  presenter.onExit();
  expect(exitScreen).toHaveBeenCalledOnce();
  expect(popToBookmark).not.toHaveBeenCalled();
});
