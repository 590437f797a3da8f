/*
 * Builds a state machine that takes the web connector's states as input and writes the user record
 * when it enters a step. A fresh sign-in goes from loggingIn through the profile request and the
 * first sync to loggedIn. Entering the two steps in between sends those requests, and their
 * results come back as later inputs that choose the next transition. An error on the way leads to
 * loggedOut, where the record keeps it.
 */
import { ErrorHandler } from "../Queries/ErrorHandler";
import { newFSM } from "../Queries/FSM";
import type { Queryable } from "../Queries/Queryable";
import type { WebConnectorImpl } from "../Web/WebConnector";
import { type LoginStatus, NO_PROFILE, type WebConnectorState } from "../Web/WebConnectorState";
import type { WebFailure } from "../Web/WebFailure";
import type { ProfileWriteBacks } from "./ProfileWriteBacks";
import { NOBODY, type UserRecord } from "./UserRecord";

/** More detailed than the user record, which says "loggingIn" until the first profile and the first sync are there. */
export type LoginStep = LoginStatus | "loggedInNoProfile" | "loggedInNoActivities";

const failureOf = (error: unknown) => ErrorHandler.throwUnexpectedErrorOrReturn<WebFailure>(error);

const to = (step: LoginStep, isDue: (state: WebConnectorState) => boolean) => ({
  to: step,
  shouldMoveByInput: (state?: WebConnectorState | null) => Boolean(state && isDue(state)),
});

/**
 * Uses one name for both the step and the connector status, so the machine moves to "loggedOut"
 * when the connector reports "loggedOut".
 */
const follow = (status: LoginStatus) => to(status, ({ loginState }) => loginState.status === status);

const hasEnded = ({ loginState }: WebConnectorState) =>
  loginState.error !== null || loginState.status === "loggedOut";

/**
 * Also true for a sync that ended with an error, which is why loggedInNoActivities lists its
 * transition to loggedOut before the one to loggedIn.
 */
const isSyncDone = ({ syncState }: WebConnectorState) => syncState.status === "done";

/** Translates the web connector's state into the user record. */
export function newLoginMachine(
  connector: WebConnectorImpl,
  record: Queryable<UserRecord>,
  writeBacks: ProfileWriteBacks,
) {
  function enterLoggedOut(state?: WebConnectorState | null) {
    // If both the profile and the sync have failed, the profile's error is the one kept.
    const failure = failureOf(state?.profileInfo.error) ?? failureOf(state?.syncState.error);
    record.setState({
      ...NOBODY,
      loginState: { status: "loggedOut", error: failureOf(state?.loginState.error) },
      profileInfo: { ...NO_PROFILE, error: failure },
    });
    // After a failed profile or first sync the connector itself is still signed in. Without this
    // call it would stay so while the record says "loggedOut".
    if (failure && state?.loginState.status === "loggedIn") connector.logout();
  }

  function enterLoggedIn(state?: WebConnectorState | null) {
    // A value that the input lacks is taken from the record.
    const held = record.getState();
    const user = {
      loginId: state?.loginId ?? held.loginId,
      authToken: state?.authToken ?? held.authToken,
      profileInfo: state?.profileInfo ?? held.profileInfo,
    };
    for (const [name, value] of Object.entries(user))
      if (!value)
        throw new Error(`UserManagerImpl - FSM.onEnter[loggedIn]: cannot move to loggedIn without a ${name}`);
    const { content, updateState } = user.profileInfo;
    // Skipped while an update of the profile is under way. The content can still be null, because
    // idle leads straight to loggedIn without waiting for a profile.
    if (content && updateState.status === "idle") writeBacks.follow(content);
    record.setState({
      ...user,
      loginState: { status: "loggedIn", error: failureOf(state?.loginState.error) },
      changeEmailState: state?.changeEmailState ?? held.changeEmailState,
      changePasswordState: state?.changePasswordState ?? held.changePasswordState,
    });
  }

  return newFSM<LoginStep, WebConnectorState>(
    {
      idle: {
        transitions: [follow("loggedOut"), follow("loggedIn")],
        // Writes nothing, so the record keeps its initial values until the connector reports that
        // someone is signed in or out.
        onEnter() {},
      },
      loggedOut: {
        transitions: [follow("loggingIn")],
        onEnter: enterLoggedOut,
      },
      loggingIn: {
        transitions: [
          follow("loggedOut"),
          to("loggedInNoProfile", ({ loginState }) => loginState.status === "loggedIn"),
        ],
        onEnter: () => record.setState({ ...NOBODY, loginState: { status: "loggingIn", error: null } }),
      },
      loggedInNoProfile: {
        transitions: [
          to("loggedOut", (state) => hasEnded(state) || state.profileInfo.error !== null),
          to("loggedInNoActivities", ({ profileInfo }) => profileInfo.content !== null),
          follow("loggingOut"),
        ],
        onEnter: () => connector.self(),
      },
      loggedInNoActivities: {
        transitions: [
          to(
            "loggedOut",
            (state) => hasEnded(state) || (isSyncDone(state) && state.syncState.error !== null),
          ),
          to("loggedIn", isSyncDone),
          follow("loggingOut"),
        ],
        onEnter: () => connector.sync({}),
      },
      loggedIn: {
        transitions: [follow("loggingOut"), follow("loggedIn")],
        onEnter: enterLoggedIn,
      },
      loggingOut: {
        transitions: [follow("loggedIn"), follow("loggedOut")],
        // Sets just the login state, whereas the other entries that write the record give every
        // field.
        onEnter: (state) =>
          record.setState({
            loginState: { status: "loggingOut", error: failureOf(state?.loginState.error) },
          }),
      },
    },
    "usermanager",
  );
}
