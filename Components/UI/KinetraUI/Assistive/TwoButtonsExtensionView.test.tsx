import { newQueryable, type UserRecord } from "@framework";
import { afterEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { TwoButtonsExtensionView } from "./TwoButtonsExtensionView";

const userOf = (status: "idle" | "updating", error: unknown = null) =>
  ({ profileInfo: { updateState: { status, error } } }) as UserRecord;

async function show() {
  const user = newQueryable(userOf("idle"), "user");
  const changes = vi.fn((status: string) => {
    if (status === "updating") user.setState(userOf("updating"));
  });
  const { unmount } = await render(
    <TwoButtonsExtensionView
      textLeftSide="More"
      textRightSide="Yes"
      savingText="Saving"
      successText="Thanks"
      errorText="Try again"
      userRecordQuery={user.query()}
      leftButtonCallback={() => {}}
      rightButtonCallback={changes}
    />,
  );
  return { user, changes, unmount };
}

afterEach(() => {
  vi.useRealTimers();
});

test("a change is sent once, its failure is told for a while, and it can be tried again", async () => {
  const { user, changes } = await show();
  await page.getByText("Yes").dblClick();
  await expect.element(page.getByText("Saving")).toBeVisible();
  user.setState(userOf("updating"));
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  user.setState(userOf("idle", "offline"));
  await expect.element(page.getByText("Try again")).toBeVisible();
  vi.advanceTimersByTime(5000);
  await expect.element(page.getByText("Yes")).toBeVisible();
  expect(changes.mock.calls).toEqual([["updating"]]);
});

test("a success is reported when it has been shown, also by a card that was scrolled away", async () => {
  const { user, changes, unmount } = await show();
  await page.getByText("Yes").click();
  await expect.element(page.getByText("Saving")).toBeVisible();
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  user.setState(userOf("idle"));
  await expect.element(page.getByText("Thanks")).toBeVisible();
  await unmount();
  expect(changes).not.toHaveBeenCalledWith("success");
  vi.advanceTimersByTime(5000);
  expect(changes.mock.calls).toEqual([["updating"], ["success"]]);
});
