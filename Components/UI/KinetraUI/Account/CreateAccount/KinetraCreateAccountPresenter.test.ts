/*
 * Tests the sign-up presenter by calling the handlers in its props, as the screen would, and by
 * publishing the answers of the web connector and the user manager by hand. `props()` is called
 * anew at each step, because every change presents new data.
 */
import type { WebFailure } from "@framework";
import { newTestView } from "@ui/Binding/newTestView";
import { expect, test } from "vitest";
import { newTestAccount } from "../newTestAccount";
import { KinetraCreateAccountPresenter } from "./KinetraCreateAccountPresenter";

/**
 * `request` plays the connector's part: "idle" without an error means that the account was
 * created, "idle" with one that it was refused.
 */
function openForm() {
  const account = newTestAccount();
  const presenter = new KinetraCreateAccountPresenter(account);
  const props = newTestView(presenter);
  const request = (status: "inProgress" | "idle", error: WebFailure | null = null) =>
    account.web.publish({ createAccountState: { status, error } });
  return { ...account, presenter, props, request };
}

/**
 * Fills in just what is empty at the start. The date is confirmed without a pick, which takes the
 * 1969-07-20 the chooser starts with; country and weight are already valid.
 */
function openFilledForm() {
  const form = openForm();
  const { props } = form;
  props().onEmailChanged("ida@example.com");
  props().onPasswordChanged("12345678");
  props().onRepeatPasswordChanged("12345678");
  props().onFirstNameChanged("Ida");
  props().onLastNameChanged("Neumann");
  props().onConfirmEditDateOfBirth();
  return form;
}

// "short" has 5 characters, fewer than the 8 needed, and differs from the empty repetition.
// Nothing is marked until the first try.
test("wrong fields are marked from the first try on, and nothing is sent", () => {
  const { props, web } = openForm();
  props().onPasswordChanged("short");
  expect(props().isFormError).toBe(false);
  props().onWeightValueChanged(null);
  props().onCreateAccount();
  expect(props().createAccountFormError).toEqual({
    email: "Please enter your email address.",
    password: "Password must be between 8 and 32 characters.",
    repeatPassword: "Repeat password doesn't match.",
    firstName: "Please enter your first name",
    lastName: "Please enter your last name",
    dateOfBirth: "",
    country: null,
    weight: "",
  });
  // After the first try each change checks the form again. A single space is enough to count as a
  // last name.
  props().onLastNameChanged(" ");
  expect(props().createAccountFormError?.lastName).toBeNull();
  expect(web.createAccount).not.toHaveBeenCalled();
});

test("two presses send one account, in the units that were chosen", () => {
  const { props, web } = openFilledForm();
  props().onGenderChanged("Female");
  props().onCountryChanged("Netherlands");
  props().onConfirmEditCountry();
  // The weight is given in kilograms, so choosing "lb" afterwards changes the preference and not
  // the number.
  props().onWeightValueChanged(70.55);
  props().onWeightUnitChanged("lb");
  props().onHeightUnitChanged("ft/inch");
  // 6 feet are 72 inches of 0.0254 metres, which makes 1.8288.
  props().onHeightValueChanged(`6'0"`);
  props().onHelpUsImproveChanged(true);
  props().onCreateAccount();
  // The second press finds the presenter creating the account, and is ignored.
  props().onCreateAccount();
  expect(web.createAccount).toHaveBeenCalledExactlyOnceWith({
    password: "12345678",
    user: {
      birthdate: "1969-07-20",
      country_code: "NL",
      email: "ida@example.com",
      first_name: "Ida",
      gender: "F",
      last_name: "Neumann",
      locale: "en_us",
      newsletter: false,
      user_metrics: { weight_kg: 70.55, height_metres: expect.closeTo(1.8288) },
      user_prefs: { weight: "lbs", anonymous_upload_enabled: true, default: { distance: "mi" } },
    },
  });
});

/**
 * A refusal has a code of its own and a list of more precise ones. Only the latter vary in most
 * rows below.
 */
const refusal = (...codes: string[]) => ({
  code: "RQX400000",
  details: codes.map((code) => ({ code })),
});

// The rows with two detail codes show that an unhelpful first one does not hide the second. In the
// last row the outer code differs, and a detail that is otherwise understood no longer counts.
test.each([
  ["webfailure.failed", undefined, /internet connection/],
  ["webfailure.timeout", undefined, /Timeout/],
  ["webfailure.notfound", undefined, /failed due to unknown error/],
  ["webfailure.unexpected", undefined, /Unknown error/],
  ["webfailure.forbidden", undefined, /Unknown error/],
  ["webfailure.forbidden", refusal("RQX600100", "RQX400300"), /already registered/],
  ["webfailure.forbidden", refusal("RQX600100", "RQX400101"), /not valid/],
  ["webfailure.forbidden", refusal("RQX600100"), /server problem/],
  ["webfailure.forbidden", refusal("RQX999999"), /Unknown error/],
  ["webfailure.forbidden", { ...refusal("RQX400300"), code: "RQX1" }, /Unknown error/],
] as const)("%s %o is explained, and the account can be tried again", (code, payload, text) => {
  const { props, request, web, presenter } = openFilledForm();
  props().onCreateAccount();
  request("inProgress");
  // Going back has no effect while the request runs.
  presenter.onHardwareBack();
  expect(props()).toMatchObject({ isShownStatusOverlay: true, createAccountStatus: "inProgress" });
  request("idle", { code, message: "", payload });
  expect(props()).toMatchObject({
    createAccountStatus: "fail",
    statusDescription: expect.stringMatching(text),
  });
  // Dismissing the failure returns to the form with its entries kept, so the same account can be
  // sent at once.
  props().onDismissStatusOverlay();
  expect(props().isShownStatusOverlay).toBe(false);
  props().onCreateAccount();
  expect(web.createAccount).toHaveBeenCalledTimes(2);
});

test("the fitness level is kept for the first sign-in; when that fails, the sign-in screen tells why", () => {
  const { props, request, user, exitScreenOf, setItem, presenter } = openFilledForm();
  props().onCreateAccount();
  request("inProgress");
  request("idle");
  props().onExercisePatternSettingIndexChanged(3);
  props().onDismissExercisePatternOverlay();
  expect(setItem).toHaveBeenCalledExactlyOnceWith(expect.stringMatching(/fitness/i), 3);

  // The same button now signs in, since the account exists.
  props().onDismissStatusOverlay();
  expect(user.login).toHaveBeenCalledExactlyOnceWith("ida@example.com", "12345678");
  user.setState({ loginState: { status: "loggingIn", error: null } });
  presenter.onHardwareBack();
  expect(exitScreenOf).not.toHaveBeenCalled();
  const { profileInfo } = user.getState();
  const error = { code: "webfailure.timeout", message: "" } as const;
  // The reason stands in `profileInfo`, but the presenter reacts to the status "loggedOut" alone.
  user.setState({ loginState: { status: "loggedOut", error: null }, profileInfo: { ...profileInfo, error } });
  expect(exitScreenOf).toHaveBeenCalledOnce();
});
