/*
 * Checks which details the last sign-up step asks for, what it sends, and where the app goes when
 * the update ends. Each test opens the presenter on a profile with chosen gaps, answers through
 * the props and then reads the update, the UI state or the sync calls. `updateSelf` returns a
 * promise that stays open until `endUpdate` is called, so the time during an update can be
 * examined too.
 */
import {
  BirthDateHelper,
  type ChangeOutcome,
  nextTurn,
  REQUEST_FAILED_FAILURE,
  REQUEST_FORBIDDEN_FAILURE,
} from "@framework";
import { newTestView } from "@ui/Binding/newTestView";
import { expect, test } from "vitest";
import { newTestAccount } from "../newTestAccount";
import { OneLastStepPresenter } from "./OneLastStepPresenter";

const complete = {
  gender: "F",
  birthdate: "1990-05-04",
  user_metrics: { weight_kg: 65, height_metres: 1.7 },
  user_prefs: { weight: "kg" },
};
const withoutHeight = { ...complete, user_metrics: { weight_kg: 65 } };

function openLastStep(profile: object) {
  const account = newTestAccount({ profile });
  // Does nothing until `updateSelf` has been called and has put its own `resolve` here.
  // `endUpdate` therefore has to come after `onUpdateProfileInfo`.
  let end = (_: ChangeOutcome) => {};
  account.user.updateSelf.mockImplementation(
    () =>
      new Promise((resolve) => {
        end = resolve;
      }),
  );
  return {
    ...account,
    props: newTestView(new OneLastStepPresenter(account)),
    // No outcome means success. Waiting for the next turn lets the presenter finish the code after
    // its `await` before the test looks at the result.
    endUpdate(outcome?: ChangeOutcome) {
      end(outcome);
      return nextTurn();
    },
  };
}

test("asks for what is missing or out of bounds, and sends no more than that", () => {
  // Each of the four details needs an answer: the gender is empty, the birth date lies in the
  // future, 9 kg is too light and the height is absent.
  const tooLight = { ...complete, gender: "", birthdate: "2999-01-01", user_metrics: { weight_kg: 9 } };
  const all = openLastStep(tooLight);
  all.props().onGenderChanged("Female");
  expect(all.props().gender).toBe("F");
  all.props().onWeightUnitChanged("lb");
  all.props().onWeightValueChanged(150);
  all.props().onHeightUnitChanged("ft/inch");
  all.props().onHeightValueChanged(`5'11"`);
  all.props().onUpdateProfileInfo();
  // The birth date was not touched, so the latest allowed one is sent. 150 lb is about 68.04 kg,
  // and 5'11" is 71 inches, or 71 × 0.0254 = 1.8034 metres. The unit is shown as "lb" but stored
  // as "lbs".
  expect(all.user.updateSelf).toHaveBeenCalledExactlyOnceWith({
    gender: "F",
    birthdate: BirthDateHelper.MAXIMUM_DATE.format("YYYY-MM-DD"),
    user_prefs: { weight: "lbs" },
    user_metrics: { weight_kg: expect.closeTo(68.04), height_metres: expect.closeTo(1.8034) },
  });

  const one = openLastStep(withoutHeight);
  one.props().onUpdateProfileInfo();
  // The default height of 1.65 metres goes out although the user changed nothing, and the details
  // that were present are left out.
  expect(one.user.updateSelf).toHaveBeenCalledExactlyOnceWith({ user_metrics: { height_metres: 1.65 } });
});

test("a weight in pounds is judged in pounds", () => {
  // 45.4 kg is about 100 lb.
  const pounds = { user_metrics: { weight_kg: 45.4 }, user_prefs: { weight: "lbs" } };
  expect(openLastStep({ ...complete, ...pounds }).props().shouldDisplayWeight).toBe(false);
});

test("goes home after its own update only", async () => {
  const { props, endUpdate, uiState, sync, setProfileInfo } = openLastStep(withoutHeight);
  // An update that someone else started and ended passes through the user record. It must neither
  // open the home screen nor start a sync.
  setProfileInfo({ updateState: { status: "updating", error: null } });
  setProfileInfo({ updateState: { status: "idle", error: null } });
  expect([uiState.getState().state, sync.mock.calls]).toEqual(["login", []]);

  props().onUpdateProfileInfo();
  expect(props().isUpdating).toBe(true);
  await endUpdate();
  expect([uiState.getState().state, sync.mock.calls]).toEqual(["home", [[false]]]);
});

test("a failed update says so, keeps the answers and can be tried again", async () => {
  const { props, endUpdate, uiState, setProfileInfo } = openLastStep(withoutHeight);
  props().onHeightValueChanged("180 cm");
  props().onUpdateProfileInfo();
  await endUpdate(REQUEST_FAILED_FAILURE);
  expect(uiState.getState().state).toBe("login");
  expect(props()).toMatchObject({ errorMessage: "Request failed", height: "180 cm", isUpdating: false });

  // The height is now in the profile, but its question stays, because the set of questions was
  // fixed by the first content.
  setProfileInfo({ content: complete as never });
  expect(props().shouldDisplayHeight).toBe(true);
});

test("a sign-out during the update leaves the next screen to others", async () => {
  const { props, endUpdate, uiState, sync } = openLastStep(withoutHeight);
  props().onUpdateProfileInfo();
  // A refused token ends the handler early, so not even the sync is started.
  await endUpdate(REQUEST_FORBIDDEN_FAILURE);
  expect([uiState.getState().state, sync.mock.calls]).toEqual(["login", []]);
});

test("a weight out of bounds is no answer, until the unit changes", () => {
  const { props } = openLastStep({ ...complete, user_metrics: { height_metres: 1.7 } });
  props().onWeightValueChanged(80);
  // Null stands for a value that cannot be used. The 80 kg from before are kept, and the change of
  // unit brings them back as 80 × 2.2046 = 176 lb, rounded.
  props().onWeightValueChanged(null);
  expect(props().weightValid).toBe(false);
  props().onWeightUnitChanged("lb");
  expect(props()).toMatchObject({ weightValid: true, weight: 176, weightMin: 22, weightMax: 400 });
});

test("whole feet are found among the choices", () => {
  const { props } = openLastStep(withoutHeight);
  // 1.83 metres is 72.05 inches, which rounds to six feet and no inches. The text must then be
  // "6'", without an inch part.
  props().onHeightValueChanged("183 cm");
  props().onHeightUnitChanged("ft/inch");
  expect(props()).toMatchObject({ height: "6'" });
});
