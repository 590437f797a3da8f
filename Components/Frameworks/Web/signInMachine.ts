/*
 * Builds the state machine for signing in and out. Entering a state writes that state and its data
 * to the queryable, so whoever watches the queryable sees the machine move. One table says which
 * steps are allowed, another what each state publishes, and the entry brings what the caller has
 * learnt.
 */
import { newFSM } from "../Queries/FSM";
import type { Queryable } from "../Queries/Queryable";
import type { UserProfile } from "../Records/UserProfile";
import {
  type AuthToken,
  IDLE_REQUEST,
  type LoginStatus,
  NO_PROFILE,
  type WebConnectorState,
} from "./WebConnectorState";
import type { WebFailure } from "./WebFailure";

/** Data for the next state. When signed in, absent fields keep their values. */
export type SignInEntry = {
  error?: WebFailure | null;
  authToken?: AuthToken;
  loginId?: string;
  profileInfo?: UserProfile;
};

/**
 * No state leads back to idle, so it occurs only at the start.
 */
const NEXT: Record<LoginStatus, LoginStatus[]> = {
  idle: ["loggedIn", "loggedOut"],
  loggedOut: ["loggingIn"],
  loggingIn: ["loggedOut", "loggedIn"],
  loggedIn: ["loggingOut"],
  loggingOut: ["loggedIn", "loggedOut"],
};

const NOBODY: Partial<WebConnectorState> = {
  loginId: null,
  authToken: null,
  profileInfo: NO_PROFILE,
  syncState: { status: "done", error: null },
  rankings: null,
};

/** What is published with each state, in addition to the state itself. */
const ENTERED: Record<
  LoginStatus,
  (entry: SignInEntry, state: WebConnectorState) => Partial<WebConnectorState>
> = {
  idle: () => ({}),
  loggedOut: () => NOBODY,
  loggingIn: () => ({ ...NOBODY, editGoalState: IDLE_REQUEST }),
  // `state` is read on entry, so coming back from loggingOut without an entry keeps the token, id
  // and profile. Spreading NO_PROFILE first replaces the other profile fields, such as an old
  // error.
  loggedIn: ({ authToken, loginId, profileInfo }, state) => ({
    authToken: authToken ?? state.authToken,
    loginId: loginId ?? state.loginId,
    profileInfo: { ...NO_PROFILE, content: profileInfo ?? state.profileInfo.content },
  }),
  loggingOut: () => ({}),
};

/** A state and its data are published in one change. */
export function newSignInMachine(queryable: Queryable<WebConnectorState>) {
  const specOf = (status: LoginStatus) => ({
    transitions: NEXT[status].map((to) => ({ to })),
    // An entry without an error publishes null, so an error lasts only until the next state is
    // entered.
    onEnter: (entry?: SignInEntry | null) =>
      queryable.setState({
        loginState: { status, error: entry?.error ?? null },
        changeEmailState: IDLE_REQUEST,
        changePasswordState: IDLE_REQUEST,
        ongoingRequests: {},
        ...ENTERED[status](entry ?? {}, queryable.getState()),
      }),
  });
  const spec = {
    idle: specOf("idle"),
    loggedOut: specOf("loggedOut"),
    loggingIn: specOf("loggingIn"),
    loggedIn: specOf("loggedIn"),
    loggingOut: specOf("loggingOut"),
  };
  return newFSM<LoginStatus, SignInEntry>(spec, "webconnector");
}
