/*
 * Runs the weight page against a fake user manager and checks what it shows, sends and closes.
 * `openPage` builds the page and returns its current props, the two spies and `weigh`, which
 * changes the profile as a sync would.
 */
import { newQueryable, type UserPreferences } from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { newTestView } from "@ui/Binding/newTestView";
import { Alert } from "react-native";
import { expect, test, vi } from "vitest";
import { KinetraLogWeightPresenter } from "./KinetraLogWeightPresenter";

function openPage(unitOfMass: UserPreferences["unitOfMass"], failure?: object) {
  const profileOf = (weight_kg: number) => ({ profileInfo: { content: { user_metrics: { weight_kg } } } });
  const user = newQueryable(profileOf(80.29), "user");
  // A failure is a value that the promise resolves to, not a rejection. Undefined means success.
  const logWeight = vi.fn(async (_: number) => failure);
  const exitScreen = vi.fn();
  const app = newTestApp({
    getUserManager: () => ({ query: () => user.query(), logWeight }) as never,
    getUi: () => ({ exitScreen }),
  });
  // Must precede the presenter, which converts the weight to the user's unit as soon as the
  // profile arrives.
  Object.assign(app.getUserPreferences(), { unitOfMass });
  const props = newTestView(new KinetraLogWeightPresenter({ app }));
  return { props, logWeight, exitScreen, weigh: (kilograms: number) => user.setState(profileOf(kilograms)) };
}

test("a weight is logged in kilograms, once, whatever the profile says meanwhile", () => {
  const { props, logWeight, exitScreen, weigh } = openPage("lbs");
  expect(props()).toMatchObject({ editNumber: 177, editUnit: "lb", editStep: 1, logButtonDisabled: true });
  weigh(81);
  expect(props().editNumber).toBe(179);
  props().onEditValueChanged(176);
  weigh(90);
  // The 90 kg are ignored because the user has already typed. `editNumber` stays at 179, the last
  // profile value, and does not become the typed 176.
  expect(props()).toMatchObject({ editNumber: 179, logButtonDisabled: false });
  props().onEditValueSubmitted();
  props().onEditValueSubmitted();
  // 176 lb are sent as 79.832192 kg. The second submit finds nothing left to send.
  expect(logWeight.mock.calls).toEqual([[176 * 0.453592]]);
  expect(exitScreen).toHaveBeenCalledOnce();
});

test("a weight that could not be sent is told after the page has closed", async () => {
  const { props, exitScreen } = openPage("kg", { code: "webfailure.timeout" });
  props().onEditValueChanged(80.1);
  props().onEditValueSubmitted();
  // Checked before anything is awaited: the page closes without waiting for the answer.
  expect(exitScreen).toHaveBeenCalledOnce();
  await vi.waitFor(() =>
    expect((Alert as unknown as { shown: object[] }).shown).toMatchObject([
      { title: "", message: "Oops, that didn't work. Try again later" },
    ]),
  );
});
