/*
 * Defines the record about the user that the components here share, and the signed-out values for
 * everything in it but the login state, which has to be added separately.
 */
import {
  type AuthToken,
  IDLE_REQUEST,
  type LoginState,
  NO_PROFILE,
  type ProfileInfo,
  type RequestState,
} from "../Web/WebConnectorState";

/** Who is signed in, and what the account's profile holds. */
export type UserRecord = {
  loginState: LoginState;
  loginId: string | null;
  authToken: AuthToken | null;
  profileInfo: ProfileInfo;
  changeEmailState: RequestState;
  changePasswordState: RequestState;
};

export const NOBODY: Omit<UserRecord, "loginState"> = {
  loginId: null,
  authToken: null,
  profileInfo: NO_PROFILE,
  changeEmailState: IDLE_REQUEST,
  changePasswordState: IDLE_REQUEST,
};
