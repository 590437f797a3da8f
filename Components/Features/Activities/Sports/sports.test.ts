/*
 * Checks that activity types lead to the right sport, and that list documents get the right height
 * and line. The features are reached through the app's resolver, so their registration is tested
 * too.
 */
import {
  ActivityTypeConsts,
  activityTypeOf,
  activityTypeOfSport,
  newAssistiveDocument,
  newKinetraActivityDocument,
  newSocialKinetraActivityDocument,
} from "@framework";
import { findActivityFeature } from "@ui/ActivityFeature";
import { getUi } from "@ui/getUi";
import { expect, test } from "vitest";
import { newActivity, newTestTab, RUN } from "../newTestTab";

/**
 * An activity type for which no sport feature exists.
 */
const TRIATHLON = 4;
const { app } = newTestTab();
const resolver = getUi(app).getResolver();

test.each([
  [0, "Run", "RUN"],
  [1, "Cycle", "CYCLE"],
  [3, "Swim", "SWIM"],
  [7, "Treadmill", "RUN"],
  [11, "Indoor Cycling", "CYCLE"],
  [13, "Gym", "GYM"],
  [14, "Trail Run", "RUN_TRAIL"],
])("activities of type %i belong to %s", (type, name, fullType) => {
  const feature = findActivityFeature(app, type);
  expect(feature?.getAssets().name).toBe(name);
  expect(activityTypeOf(type).fullType).toBe(fullType);
});

// RUN also fits the treadmill and CYCLE indoor cycling, so the way back from a full type needs a
// fixed choice.
test("of several sports with one full type the one outdoors comes first", () => {
  expect(activityTypeOfSport("RUN")).toBe(ActivityTypeConsts.running);
  expect(activityTypeOfSport("CYCLE")).toBe(ActivityTypeConsts.cycling);
});

const run = newActivity(RUN, "2017-04-06T08:00:00");

// An unknown sport still gets the height of 80 but no line, while a friend's run gets neither from
// this resolver.
test.each([
  ["a run", newKinetraActivityDocument(run), 80, "Activity Line"],
  ["an unknown sport", newKinetraActivityDocument({ ...run, activity_type_id_hx: TRIATHLON }), 80, undefined],
  ["a friend's run", newSocialKinetraActivityDocument(run), undefined, undefined],
  ["an empty list", newAssistiveDocument({ type: "empty-activities" }), 265, "Assistive Line"],
])("%s in a list", (_, document, height, testId) => {
  expect(resolver.resolveGetLineHeight(document)).toBe(height);
  expect(resolver.resolveActivitiesLine(document)?.testId).toBe(testId);
});
