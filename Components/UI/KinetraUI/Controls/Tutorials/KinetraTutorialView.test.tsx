/*
 * Walks through a three-page tutorial with a film in the middle and checks the reported pages and
 * the film's times. The film is a drawn scene that records each time it is asked to show, so
 * playing and rewinding can be read from a list.
 */
import { pictures } from "@ui/Pictures/pictures";
import { View } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { KinetraTutorialView } from "./KinetraTutorialView";
import type { TutorialMessage } from "./TutorialMessage";

const shownTimes: number[] = [];

function Scene({ time }: { time: number }) {
  shownTimes.push(time);
  return <View />;
}

const picture = (title: string): TutorialMessage => ({ title, subtitle: "", graphic: pictures.Avatar_bear });
const film: TutorialMessage = {
  title: "Film",
  subtitle: "",
  isVideo: true,
  graphic: { duration: 0.3, Scene },
};

test("the tutorial goes page by page, tells where it was skipped, and ends with OK", async () => {
  const onSkip = vi.fn();
  const onPageChanged = vi.fn();
  await render(
    <View style={{ height: 700 }}>
      <KinetraTutorialView
        tutorialMessages={[picture("One"), film, picture("Three")]}
        {...{ onSkip, onPageChanged, nextButtonText: "Next", okButtonText: "OK", skipButtonText: "Skip" }}
        onBack={() => {}}
      />
    </View>,
  );
  const time = () => shownTimes.at(-1);
  const next = page.getByRole("button", { name: "Next" });
  // The film is already mounted beside the first page, paused at its start.
  await expect.poll(time).toBe(0);

  await next.click();
  await expect.element(page.getByText("Film")).toBeVisible();
  // Once its page is current, the film plays to its end.
  await expect.poll(time).toBe(0.3);
  // Emptied so that the first entry afterwards shows where the film resumes.
  shownTimes.length = 0;
  window.phone.set({ appState: "background" });
  window.phone.set({ appState: "active" });
  await expect.poll(() => shownTimes[0]).toBe(0);
  // onSkip does not close the tutorial here, so the test can go on from page 1.
  await page.getByRole("button", { name: "Skip" }).click();

  await next.click();
  await page.getByRole("button", { name: "OK" }).click();
  await expect.element(page.getByRole("button", { name: "Skip" })).not.toBeInTheDocument();
  // 1 is the page that was skipped, -1 the end after OK. The start page is not among the reported
  // changes.
  expect(onSkip.mock.calls.flat()).toEqual([1, -1]);
  expect(onPageChanged.mock.calls.flat()).toEqual([1, 2]);
});
