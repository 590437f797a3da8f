/*
 * Checks that the parts form one continuous sentence and that links react to a click and to the
 * keyboard.
 */
import { LinkProvider } from "@framework";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import { KinetraTextWithLinks } from "./KinetraTextWithLinks";

test("links run inside the paragraph, with a finger and with the keyboard", async () => {
  // Replaced by an empty function, so that no page is really opened.
  const openURL = vi.spyOn(LinkProvider, "openURL").mockImplementation(() => {});
  const onPress = vi.fn();
  await render(
    <KinetraTextWithLinks
      textWithLinks={[
        { text: "I agree to the " },
        { text: "terms", url: "https://halvex.example/terms" },
        { text: " and the " },
        { text: "policy", url: "https://halvex.example/policy", onPress },
        { text: "" },
      ]}
    />,
  );
  await expect.element(page.getByText("I agree to the terms and the policy")).toBeVisible();
  await page.getByRole("link", { name: "terms" }).click();
  expect(openURL).toHaveBeenCalledWith("https://halvex.example/terms");
  // The click left the focus at the first link, so one Tab reaches the second.
  await userEvent.keyboard("{Tab}{Enter}");
  expect(onPress).toHaveBeenCalledOnce();
  // Still one call, from the first link: the second has a URL too, but its `onPress` takes the
  // place of opening it.
  expect(openURL).toHaveBeenCalledOnce();
});
