/*
 * Checks the text, button and image that EmptyActivitiesLinePresenter offers in different
 * situations. lineFor fakes the platform, devices, tracking and goals on a test app and returns
 * the data presented to the view, so each row of the table pairs one situation with its expected
 * line.
 */
import { newTestTab } from "@features/Activities/newTestTab";
import type { GoalProgress, Platform } from "@framework";
import { newTestView } from "@ui/Binding/newTestView";
import { expect, test, vi } from "vitest";
import { EmptyActivitiesLinePresenter } from "./EmptyActivitiesLinePresenter";

type Situation = { platform?: Platform; hasDevice?: boolean; isTracking?: boolean; hasGoal?: boolean };

function lineFor({ platform = "android", hasDevice, isTracking, hasGoal }: Situation) {
  const { app } = newTestTab();
  vi.spyOn(app, "getPlatform").mockReturnValue(platform);
  // The presenter only counts the paired devices, so an empty object can stand for one.
  vi.spyOn(app, "getConnectors").mockReturnValue([
    { getPairedDevices: () => (hasDevice ? [{}] : []) },
  ] as never);
  app.getNativeActivityTracking().setIsNativeActivityTrackingEnabled(Boolean(isTracking));
  vi.spyOn(app.getUserManager(), "self").mockReturnValue(undefined as never);
  // The fake query reports its goals as soon as it is observed, so the test need not wait for
  // them.
  vi.spyOn(app.getGoals(), "queryGoals").mockReturnValue({
    observe: ({ changed }: { changed(goals: GoalProgress[]): void }) =>
      changed(hasGoal ? [{} as GoalProgress] : []),
    close() {},
  } as never);
  return newTestView(new EmptyActivitiesLinePresenter({ app }))();
}

// The digit of the image in the first row and the goal text in the last are drawn at random, hence
// the loose patterns there.
test.each<[Situation, RegExp, string | undefined, RegExp]>([
  [{ hasDevice: true, isTracking: true }, /Check back here/, undefined, /^M[12]$/],
  [{ hasDevice: true }, /Google Fit/, "Connect to Google Fit", /^androidConnect$/],
  [{ platform: "ios" }, /Apple Health/, "Connect to Apple Health", /^iosConnect$/],
  [{ isTracking: true }, /Set a goal/, "Set a goal", /^androidConnected$/],
  [{ isTracking: true, hasGoal: true }, /./, undefined, /^androidConnected$/],
])("with %o the user reads how to go on", (situation, text, buttonTitle, image) => {
  const shown = lineFor(situation);
  expect(shown.text).toMatch(text);
  expect(shown.buttonTitle).toBe(buttonTitle);
  expect(shown.image).toMatch(image);
});
