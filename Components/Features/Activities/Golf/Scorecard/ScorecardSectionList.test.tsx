/*
 * Runs the scorecard in a browser and changes shots by pressing what a player would press, once
 * through the Android dialog and once through the iOS wheel. The rendered holes have 4 strokes and
 * 2 putts, so an expected call differs from those counts by one shot.
 */
import type { ActivityRecord } from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { View } from "react-native";
import { afterEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { getScorecardData } from "../Round/ScorecardHole";
import { ScorecardSectionList } from "./ScorecardSectionList";

// The platform is kept on `window`, outside the rendered tree, so the iOS setting would otherwise
// leak into the next test.
afterEach(() => window.phone.set({ platform: "android" }));

const app = newTestApp();

/** Six shots fill seven lines, because the green that was hit has a line of its own. */
const hole = Array.from({ length: 18 }, (_, index) => ({
  id: index + 1,
  par: 4,
  strokes: 4,
  putts: 2,
  gir: true,
}));

async function renderScorecard() {
  const rows = getScorecardData(app, {} as ActivityRecord, { hole })!;
  const onUpdateShotsDone = vi.fn();
  await render(
    <View style={{ height: 800 }}>
      <ScorecardSectionList
        scorecardDatasource={rows}
        isStableford={false}
        strings={app.strings()}
        onChangeActiveHole={() => {}}
        onUpdateShotsDone={onUpdateShotsDone}
      />
    </View>,
  );
  return onUpdateShotsDone;
}

/**
 * A string has to match the whole name, a pattern just a part of it. `place` counts from 0 among
 * the matches.
 */
const press = (name: string | RegExp, place = 0) =>
  page
    .getByRole("button", { name, exact: typeof name === "string" })
    .nth(place)
    .click();

// With holes 1 and 2 open, the first add button belongs to hole 1. Its 2 putts become 3. Putt
// lines carry the same text as the choice, hence the last match.
test("a shot is added to the hole below which it was asked for, whichever was opened last", async () => {
  const onUpdateShotsDone = await renderScorecard();
  await press(/^1, /);
  await press(/^2, /);
  await press(/add shot/i);
  await page.getByText("Putt", { exact: true }).last().click();
  await press("Done");
  expect(onUpdateShotsDone.mock.calls).toEqual([[1, 4, 3]]);
});

test("on iOS a wheel asks, and a shot goes only after a question", async () => {
  window.phone.set({ platform: "ios" });
  const onUpdateShotsDone = await renderScorecard();
  await press(/^3, /);
  await press(/^Putt/);
  await page.getByText("Remove", { exact: true }).click();
  await press("Done");
  expect(onUpdateShotsDone).not.toHaveBeenCalled();
  await press("Delete");
  expect(onUpdateShotsDone.mock.calls).toEqual([[3, 4, 1]]);
});
