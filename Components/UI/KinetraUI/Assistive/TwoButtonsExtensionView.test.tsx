/*
 * Tests the two buttons in a browser, inside a touchable that stands for the card around them.
 * `show` renders them with a change that stays pending until the test calls `end`, so that a test
 * can look at the view, or remove it, while the change is running. The time for which an outcome
 * is shown is skipped with a fake clock.
 */
import { type ChangeOutcome, REQUEST_FAILED_FAILURE } from "@framework";
import { TouchableOpacity } from "react-native";
import { afterEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { TwoButtonsExtensionView } from "./TwoButtonsExtensionView";

async function show() {
  // Does nothing until the change has been started; then it is replaced by the `resolve` of that
  // promise.
  let end = (_: ChangeOutcome) => {};
  const change = vi.fn(
    () =>
      new Promise<ChangeOutcome>((resolve) => {
        end = resolve;
      }),
  );
  const succeeded = vi.fn();
  const failedUnseen = vi.fn();
  const openCard = vi.fn();
  const { unmount } = await render(
    <TouchableOpacity onPress={openCard}>
      <TwoButtonsExtensionView
        textLeftSide="More"
        textRightSide="Yes"
        savingText="Saving"
        successText="Thanks"
        errorText="Try again"
        leftButtonCallback={() => {}}
        rightButtonCallback={change}
        successCallback={succeeded}
        unseenFailureCallback={failedUnseen}
      />
    </TouchableOpacity>,
  );
  return {
    change,
    succeeded,
    failedUnseen,
    openCard,
    unmount,
    // Looks up `end` at the time of the call. Returning the variable itself would hand out the
    // empty function from before the tap.
    end: (outcome: ChangeOutcome) => end(outcome),
  };
}

afterEach(() => {
  // The tests fake `setTimeout` and do not put it back themselves, so the next one would start
  // with a stopped clock.
  vi.useRealTimers();
});

test("a change is sent once, its failure is told for a while, and it can be tried again", async () => {
  const { change, succeeded, openCard, end } = await show();
  await page.getByText("Yes").dblClick();
  // While the change runs there is no button here, and the tap must still not reach the card.
  await page.getByText("Saving").click();
  // Faked before `end`, so that the wait which the view starts afterwards runs on the fake clock.
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  end(REQUEST_FAILED_FAILURE);
  await expect.element(page.getByText("Try again")).toBeVisible();
  vi.advanceTimersByTime(5000);
  await expect.element(page.getByText("Yes")).toBeVisible();
  // `[[]]` is a single call without arguments: the double click has started one change. Neither
  // success nor a tap on the card was reported.
  expect([change.mock.calls, succeeded.mock.calls, openCard.mock.calls]).toEqual([[[]], [], []]);
});

test("a success is reported when it has been shown, also by a card that was scrolled away", async () => {
  const { succeeded, end, unmount } = await show();
  await page.getByText("Yes").click();
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  end(undefined);
  await expect.element(page.getByText("Thanks")).toBeVisible();
  await unmount();
  // Removing the card neither hurries the report nor cancels it: it comes when the 5000 ms are
  // over.
  expect(succeeded).not.toHaveBeenCalled();
  vi.advanceTimersByTime(5000);
  expect(succeeded).toHaveBeenCalledOnce();
});

test("a failure is also told once the card has gone", async () => {
  const { failedUnseen, end, unmount } = await show();
  await page.getByText("Yes").click();
  await unmount();
  // The failure arrives when there is no view left to show it, so the callback has to tell it.
  end(REQUEST_FAILED_FAILURE);
  await vi.waitFor(() => expect(failedUnseen).toHaveBeenCalledOnce());
});
