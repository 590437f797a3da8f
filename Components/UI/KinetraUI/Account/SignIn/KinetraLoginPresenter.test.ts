/*
 * Checks the sign-in presenter through its props: how a failure is explained and marked, when a
 * sign-in may start, when typing is checked, and how taps on the logo are counted. `end` publishes
 * a signed-out state with or without an error, as the result of an attempt. The tap test replaces
 * the clock, so real timers are restored after each test.
 */
import type { WebFailure } from "@framework";
import { newTestView } from "@ui/Binding/newTestView";
import { afterEach, expect, test, vi } from "vitest";
import { newTestAccount } from "../newTestAccount";
import { KinetraLoginPresenter } from "./KinetraLoginPresenter";

afterEach(() => vi.useRealTimers());

function openSignIn(options?: Parameters<typeof newTestAccount>[0]) {
  const account = newTestAccount(options);
  const props = newTestView(new KinetraLoginPresenter(account));
  const end = (error: WebFailure | null) =>
    account.user.setState({ loginState: { status: "loggedOut", error } });
  return { ...account, props, end };
}

/**
 * The message is empty, so the texts in the checks must come from the code and the payload.
 */
const failure = (code: string, payload?: unknown) => ({ code, message: "", payload }) as WebFailure;

// The last column says whether both fields are marked. A forbidden sign-in has two texts, and
// `mergePasswordWarning` in the payload picks the second. The failures that mark nothing still
// show a message.
test.each([
  ["webfailure.failed", undefined, /check the internet connection/, true],
  ["webfailure.forbidden", undefined, /email or password is wrong/, true],
  ["webfailure.forbidden", { mergePasswordWarning: true }, /password you use on the Halvex website/, true],
  ["webfailure.timeout", undefined, /timeout/, false],
  ["webfailure.notfound", undefined, /Some errors/, false],
  ["webfailure.unexpected", undefined, /Unknown error/, false],
])("a sign-in that ends with %s %o says why", (code, payload, message, marked) => {
  const { props, end } = openSignIn();
  end(failure(code, payload));
  expect(props()).toMatchObject({
    errorMessage: expect.stringMatching(message),
    isEmailError: marked,
    isPasswordError: marked,
  });
  // A new attempt clears the message and both marks at once, before any answer arrives.
  props().onSignIn();
  expect(props()).toMatchObject({ errorMessage: null, isEmailError: false, isPasswordError: false });
});

test("a profile that cannot be fetched ends the sign-in with its own failure", () => {
  const { props, setProfileInfo } = openSignIn();
  // The login state holds no error here; the failure comes from the profile alone.
  setProfileInfo({ error: failure("webfailure.timeout") });
  expect(props().errorMessage).toMatch(/timeout/);
});

test("only who is signed out can sign in, with whatever was typed", () => {
  const { props, user } = openSignIn();
  props().onSignIn();
  // Empty fields are sent as they are: nothing is checked before the first failure.
  expect(user.login).toHaveBeenCalledExactlyOnceWith("", "");
  for (const status of ["loggingIn", "loggedIn", "idle"] as const) {
    user.setState({ loginState: { status, error: null } });
    props().onSignIn();
  }
  // Still the one call from before, so none of the three statuses let a sign-in through.
  expect(user.login).toHaveBeenCalledOnce();
});

test("fields are checked while typing only after a failure", () => {
  const { props, end } = openSignIn();
  props().onChangePassword("short");
  expect(props().isPasswordError).toBe(false);

  // From here on, each change of a field is checked as it is typed.
  end(failure("webfailure.forbidden"));
  const isWrong = (length: number) => {
    props().onChangePassword("x".repeat(length));
    // The explanation and the mark must appear and vanish together.
    expect(props().passwordErrorInfo !== null).toBe(props().isPasswordError);
    return props().isPasswordError;
  };
  // A password of 6 to 32 characters is accepted, both ends included.
  expect([5, 6, 32, 33].map(isWrong)).toEqual([true, false, false, true]);
  props().onEmailChanged("");
  expect(props().isEmailError).toBe(true);
  // One character is enough for the email; its form is not checked.
  props().onEmailChanged("r");
  expect(props().isEmailError).toBe(false);

  // The password still has 33 characters, yet its error goes, because a new attempt resets the
  // marks.
  props().onSignIn();
  expect(props().passwordErrorInfo).toBeNull();
});

test("five quick taps on the logo open the developer options, but never in production", () => {
  vi.useFakeTimers();
  const { props, startScreen } = openSignIn({ buildFlavor: "develop" });
  const tap = (times: number, pause: number) => {
    for (let count = 0; count < times; count += 1) {
      props().onDevOptionsTapped();
      vi.advanceTimersByTime(pause);
    }
  };
  // Four taps at 0, 100, 200 and 300 ms; the pause then moves the next tap to 3400 ms. That gap of
  // 3100 ms starts the count again, or this next tap would be the fifth.
  tap(4, 100);
  vi.advanceTimersByTime(3000);
  // Gaps of 2900 ms still count as one series, so the limit applies between two taps and not to
  // the whole series. The single tap below is the fifth.
  tap(4, 2900);
  expect(startScreen).not.toHaveBeenCalled();
  tap(1, 0);
  expect(startScreen).toHaveBeenCalledExactlyOnceWith("KinetraDevOptionsView");

  const shop = openSignIn();
  // Twice the needed number of taps, with no time between them, opens nothing with the default
  // build flavor.
  for (let count = 0; count < 10; count += 1) shop.props().onDevOptionsTapped();
  expect(shop.startScreen).not.toHaveBeenCalled();
});
