/*
 * Drives the password reset presenter without a screen. Callbacks are taken from the latest props,
 * connector states go in through `request`, and the checks read the props, the calls to
 * `resetPassword` and the stubbed `Alert.alert`. The tests share that stub, so its calls are
 * cleared before each one.
 */
import type { WebFailureCode } from "@framework";
import { newTestView } from "@ui/Binding/newTestView";
import { Alert } from "react-native";
import { beforeEach, expect, test, vi } from "vitest";
import { newTestAccount } from "../newTestAccount";
import { KinetraForgotPasswordPresenter } from "./KinetraForgotPasswordPresenter";

const alert = vi.spyOn(Alert, "alert").mockImplementation(() => {});
// `void` drops the mock that `mockClear` returns, because Vitest would take a returned function
// for a cleanup and call it.
beforeEach(() => void alert.mockClear());

function openScreen() {
  const account = newTestAccount();
  const props = newTestView(new KinetraForgotPasswordPresenter(account));
  // Without a code the error is null, which counts as success once a reset ends.
  const request = (status: "inProgress" | "idle", code?: WebFailureCode) =>
    account.web.publish({ resetPasswordState: { status, error: code ? { code, message: "" } : null } });
  return { ...account, props, request };
}

test("an empty address is marked and not sent; a reset under way is not started twice", () => {
  const { props, web, request } = openScreen();
  props().onResetPassword();
  expect(props().isEmailInputError).toBe(true);
  props().onEmailChanged("ida@example");
  expect(props().isEmailInputError).toBe(false);
  props().onResetPassword();
  // The next press is ignored because of this state, not because `resetPassword` was called
  // before.
  request("inProgress");
  props().onResetPassword();
  expect(web.resetPassword).toHaveBeenCalledExactlyOnceWith("ida@example");
});

test.each([
  [undefined, "Password Reset", /have been sent/],
  ["webfailure.failed", "Reset Failed", /lost connection/],
  ["webfailure.timeout", "Reset Failed", /lost connection/],
  ["webfailure.forbidden", "Reset Failed", /recognise that email/],
  ["webfailure.notfound", "Reset Failed", /try again in a few minutes/],
] as const)("a reset that ends with %s is told once", (code, title, message) => {
  const { request, props } = openScreen();
  // A failure that arrives while no reset was seen running must stay silent.
  request("idle", "webfailure.failed");
  expect(alert).not.toHaveBeenCalled();
  request("inProgress");
  request("idle", code);
  // The same state again is no longer a change from running to idle, so there is still one alert.
  request("idle", code);
  expect(alert).toHaveBeenCalledExactlyOnceWith(title, expect.stringMatching(message), expect.anything());
  expect(props().isResetInProgress).toBe(false);
});
