import { Alert, TouchableOpacity, View } from "react-native";
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import { KinetraLabel } from "../Labels/KinetraLabel";
import { Cover } from "./Cover";

const Screen = ({ isCovered, isBusy }: { isCovered: boolean; isBusy?: boolean }) => (
  <View style={{ height: 300 }}>
    <View>
      <TouchableOpacity onPress={() => {}}>
        <KinetraLabel>Send</KinetraLabel>
      </TouchableOpacity>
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
  await userEvent.keyboard("{Tab}");
  expect(document.activeElement?.textContent).not.toBe("Send");
  expect(page.getByText("Send").element().closest("[inert]")).not.toBeNull();

  await rerender(<Screen isCovered={false} />);
  await expect.element(button).toHaveFocus();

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
  Alert.alert("Sent");
  await expect.element(page.getByRole("button", { name: "OK" })).toHaveFocus();
  await rerender(<Screen isCovered={false} />);
  await userEvent.keyboard("{Enter}");
  await expect.element(button).toHaveFocus();
});
