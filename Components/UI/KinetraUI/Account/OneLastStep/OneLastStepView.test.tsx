/*
 * Renders the real form in a browser and checks that choosing the height moves its field up, and
 * that "Ok" brings it back. The platform is global, so it is put back to Android after each test.
 */
import { Presented } from "@ui/Binding/Presented";
import { View } from "react-native";
import { afterEach, expect, test } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { newTestAccount } from "../newTestAccount";
import { OneLastStepPresenter } from "./OneLastStepPresenter";
import { OneLastStepView } from "./OneLastStepView";

afterEach(() => window.phone.set({ platform: "android" }));

test("a field makes room for its wheel each time that it is chosen", async () => {
  window.phone.set({ platform: "ios" });
  // An empty profile asks for everything, which puts the height at the bottom of the form.
  const presenter = new OneLastStepPresenter(newTestAccount({ profile: {} }));
  await render(
    <View style={{ position: "absolute", inset: 0 }}>
      <Presented presenter={presenter} presentedComponent={OneLastStepView} />
    </View>,
  );
  const height = page.getByRole("button", { name: "HEIGHT, 165 cm" });
  const ok = page.getByText("Ok", { exact: true });
  const top = () => height.element().getBoundingClientRect().top;
  const atRest = top();
  // The second round proves that the same scroll target works again.
  for (let times = 0; times < 2; times++) {
    await height.click();
    // Polls, because the scroll follows the click with a delay.
    await expect.poll(top).toBeLessThan(atRest);
    await ok.click();
    await expect.poll(top).toBe(atRest);
  }
});
