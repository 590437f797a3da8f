/*
 * Runs the selector in a real browser page and checks its two promises: where the keyboard focus
 * goes, and that the page has covered the sports again when `onClose` is called.
 */
import { useState } from "react";
import { Text } from "react-native";
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import { SportSelector } from "./SportSelector";

const sports = {
  typeStates: [0, 1].map((activityType) => ({ activityType, selected: activityType === 0 })),
  // The selector's labels need only a name here, so the cast spares the other assets.
  getAssetsFromType: (type: number) => ({ name: ["Run", "Cycle"][type] }) as never,
};
const onClose = vi.fn();

/**
 * Plays the owner of `isOpen`: the selector asks to be closed, and this component must then set
 * the flag to false.
 */
function Page() {
  const [isOpen, setIsOpen] = useState(false);
  const close = (sport?: number) => {
    onClose(sport);
    setIsOpen(false);
  };
  return (
    <SportSelector {...sports} isOpen={isOpen} lift={0} onClose={close}>
      <Text role="button" onPress={() => setIsOpen(true)}>
        Choose
      </Text>
    </SportSelector>
  );
}

test("the keyboard reaches the sports only, and then where it was", async () => {
  const { getByRole, getByText } = await render(<Page />);
  await userEvent.keyboard("{Tab}{Enter}");
  // "Run" comes twice: after "Close" the focus wraps round to the first sport and does not reach
  // the page behind.
  for (const name of ["Run", "Cycle", "Close", "Run"]) {
    await userEvent.keyboard("{Tab}");
    await expect.element(getByRole("dialog").getByLabelText(name)).toHaveFocus();
  }
  await userEvent.keyboard("{Escape}");
  await expect.element(getByText("Choose")).toHaveFocus();
});

// Two rounds show that the page opens again after a close. "Cycle" is chosen because "Run" is
// already selected, and a press on that closes nothing.
test("the page makes room for the sports each time, and covers them before another one is taken", async () => {
  const { getByText, getByRole } = await render(<Page />);
  const top = () => getByText("Choose").element().getBoundingClientRect().top;
  const atRest = top();
  for (const [button, sport] of [
    [getByRole("button", { name: "Close" }), undefined],
    [getByRole("checkbox", { name: "Cycle" }), 1],
  ] as const) {
    await getByText("Choose").click();
    await vi.waitFor(() => expect(top()).toBeGreaterThan(atRest + 100));
    await button.click();
    await vi.waitFor(() => expect(onClose).toHaveBeenLastCalledWith(sport));
    // Checked without waiting, since the page must already be at rest by the time `onClose` has
    // been called.
    expect(top()).toBe(atRest);
  }
});
