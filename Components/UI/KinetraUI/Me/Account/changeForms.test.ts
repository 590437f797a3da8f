/*
 * Tests both forms against a service started for this file, with a signed-in app that the tests
 * share. Forms are opened without a screen, filled through their props and confirmed by pressing
 * the button of the alert. What the user is told is read from the list of alerts. The order of the
 * tests matters, since the last one changes the account's password.
 */
import { startService } from "@service";
import { signIn, startTestApp } from "@tests/startTestApp";
import { newTestView } from "@ui/Binding/newTestView";
import { Alert } from "react-native";
import { afterAll, beforeEach, expect, test, vi } from "vitest";
import { KinetraChangeEmailPresenter } from "./KinetraChangeEmailPresenter";
import { KinetraChangePasswordPresenter } from "./KinetraChangePasswordPresenter";

const EMAIL = "cyclist@example.com";
const PASSWORD = "sample-password";
const SERVICE = "/service/account/";

/**
 * Port 0 lets the system choose a free port, so the app has to take the address from service.url.
 */
const service = await startService({
  port: 0,
  settings: { password: PASSWORD, activities: 1, faults: [] },
});
afterAll(() => service.close());

const { app } = startTestApp(service.url);
await signIn(app, EMAIL, PASSWORD);
// The forms compare with the current address, so the profile has to be there before the first one
// opens.
await vi.waitFor(() => expect(app.getUserManager().getWantedProfile()).toMatchObject({ email: EMAIL }));

type Question = { title: string; message: string; buttons: { onPress?(): void }[] };
const { shown } = Alert as unknown as { shown: Question[] };
const told = () => shown.map(({ title }) => title);
beforeEach(() => {
  // Setting the length empties the very array that was taken from Alert above; a new array would
  // not receive its alerts.
  shown.length = 0;
});

const forms = { email: KinetraChangeEmailPresenter, password: KinetraChangePasswordPresenter };

function openForm(kind: keyof typeof forms, values: Record<string, string>) {
  const presenter = new forms[kind]({ app });
  const props = newTestView(presenter);
  // The fields are filled one by one, as by a user, so the form is checked after each of them.
  // Calling props() again reads the newest state.
  for (const [field, text] of Object.entries(values)) props().onValueChange(field, text);
  const send = () => {
    props().onDone();
    // Taking the question off the list leaves only outcomes in it. The button at index 1 is the
    // one that confirms.
    shown.pop()!.buttons[1].onPress!();
  };
  return { presenter, props, send };
}

/**
 * Passing undefined for repeatEmail picks the default, which lets a case change the password
 * alone.
 */
const emails = (email: string, repeatEmail = email, password = PASSWORD) => ({
  email,
  repeatEmail,
  password,
});
const passwords = (currentPassword: string, newPassword: string, confirmPassword = newPassword) => ({
  currentPassword,
  newPassword,
  confirmPassword,
});

// Each case that must fail breaks one rule: the current address in capitals, no valid address, a
// different repetition, or a password of 7 characters where 8 are needed. For passwords, 5 is one
// too few for the current one and 7 for the new one.
test.each([
  ["email", emails("New@example.com", "new@EXAMPLE.com"), true],
  ["email", emails(EMAIL.toUpperCase()), false],
  ["email", emails("new@example"), false],
  ["email", emails("new@example.com", "other@example.com"), false],
  ["email", emails("new@example.com", undefined, "1234567"), false],
  ["password", passwords("123456", "12345678"), true],
  ["password", passwords("12345", "12345678"), false],
  ["password", passwords("123456", "1234567"), false],
  ["password", passwords("123456", "abcdefgh", "Abcdefgh"), false],
  ["password", passwords("123456", "abcdefgh", ""), false],
] as const)("the form for a new %s with %o can be sent: %s", (kind, values, isValid) => {
  expect(openForm(kind, values).props().isFormValid).toBe(isValid);
});

test("each refusal has its own words, also for who has left meanwhile, and only one form tells it", async () => {
  openForm("email", emails("runner@example.com")).send();
  await vi.waitFor(() => expect(shown).toHaveLength(1));
  const left = openForm("email", emails("new@example.com", undefined, "wrong-password"));
  left.send();
  // The form is left while its request is running, and the next line opens another that finds the
  // change in progress. The second alert must come from just one of the two.
  left.presenter.viewWillNotUpdate();
  expect(openForm("email", {}).props().isInProgress).toBe(true);
  await vi.waitFor(() => expect(shown).toHaveLength(2));
  expect(shown.map(({ message }) => message)).toEqual([
    expect.stringContaining("already in use"),
    expect.stringContaining("password isn't right"),
  ]);
});

test("a sign-in that has ended is no success; a new password is, and opens the account", async () => {
  // The next request to the account path is refused once, which ends the sign-in and leaves the
  // password as it was.
  service.control({ faults: [{ path: SERVICE, effect: "refuse", times: 1 }] });
  openForm("password", passwords(PASSWORD, "brand-new-1")).send();
  // Signing in with the old password shows that it is still valid.
  await signIn(app, EMAIL, PASSWORD);
  expect(told()).toEqual([]);
  await vi.waitFor(() => expect(app.getUserManager().getWantedProfile()).toBeTruthy());

  openForm("password", passwords(PASSWORD, "brand-new-1")).send();
  await vi.waitFor(() => expect(told()).toEqual(["Password changed"]));
  // Only the new password can prove that the service has really taken the change.
  await signIn(app, EMAIL, "brand-new-1");
});
