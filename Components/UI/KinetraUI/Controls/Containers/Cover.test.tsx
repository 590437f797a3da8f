/*
 * Tests in a browser where the focus goes while covers come and go. Each test draws the same
 * `Screen` again with other props, so the covers mount and unmount while the buttons that stay
 * keep their elements.
 */
import { Alert, TouchableOpacity, View } from "react-native";
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import { KinetraLabel } from "../Labels/KinetraLabel";
import { Cover } from "./Cover";

type Props = { isCovered: boolean; isBusy?: boolean; buttons?: string[] };

/**
 * The buttons are in a view beside the cover, not around it, so they can be made inert without the
 * cover. `isBusy` puts a second cover inside the first, and has no effect without `isCovered`.
 */
const Screen = ({ isCovered, isBusy, buttons = ["Send"] }: Props) => (
  <View style={{ height: 300 }}>
    <View>
      {buttons.map((name) => (
        <TouchableOpacity key={name} role="button" onPress={() => {}}>
          <KinetraLabel>{name}</KinetraLabel>
        </TouchableOpacity>
      ))}
    </View>
    {isCovered && (
      <Cover role="dialog" aria-label="Progress">
        {isBusy && <Cover />}
      </Cover>
    )}
  </View>
);

test("nothing under a cover can be reached, and the focus comes back when it goes", async () => {
  const { rerender } = await render(<Screen isCovered={false} />);
  const button = page.getByRole("button", { name: "Send" });
  (button.element() as HTMLElement).focus();

  await rerender(<Screen isCovered />);
  // Tab would reach the button if it were still available.
  await userEvent.keyboard("{Tab}");
  expect(document.activeElement?.textContent).not.toBe("Send");
  // Looks upwards because `inert` may be set on a container and not on the button itself.
  expect(page.getByText("Send").element().closest("[inert]")).not.toBeNull();

  await rerender(<Screen isCovered={false} />);
  await expect.element(button).toHaveFocus();

  // The inner cover appears later, when the outer one has the focus, and both go in one step. The
  // focus must then end on the button and not on the outer cover, which is gone too.
  await rerender(<Screen isCovered />);
  await rerender(<Screen isCovered isBusy />);
  await rerender(<Screen isCovered={false} />);
  await expect.element(button).toHaveFocus();
});

test("after a question above a cover that has gone meanwhile, the focus is where it was before both", async () => {
  const { rerender } = await render(<Screen isCovered={false} />);
  const button = page.getByRole("button", { name: "Send" });
  (button.element() as HTMLElement).focus();
  await rerender(<Screen isCovered />);
  // The alert opens above the cover and takes the focus from it.
  Alert.alert("Sent");
  await expect.element(page.getByRole("button", { name: "OK" })).toHaveFocus();
  // Removes the cover while the alert is still open, so when Enter closes the alert, the place
  // that had the focus just before it no longer exists.
  await rerender(<Screen isCovered={false} />);
  await userEvent.keyboard("{Enter}");
  await expect.element(button).toHaveFocus();
});

test("if what had the focus has gone meanwhile, what comes next has it", async () => {
  const { rerender } = await render(<Screen isCovered={false} buttons={["First", "Second", "Third"]} />);
  // Two tabs put the focus on "Second", which is then removed under the cover. "Third" follows it
  // and is expected to get the focus.
  await userEvent.keyboard("{Tab}{Tab}");
  await rerender(<Screen isCovered buttons={["First", "Second", "Third"]} />);
  await rerender(<Screen isCovered buttons={["First", "Third"]} />);
  await rerender(<Screen isCovered={false} buttons={["First", "Third"]} />);
  await expect.element(page.getByRole("button", { name: "Third" })).toHaveFocus();
});
