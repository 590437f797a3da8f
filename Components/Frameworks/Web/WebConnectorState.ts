import type { Rankings } from "../Records/Rankings";
import type { UserProfile } from "../Records/UserProfile";
import type { ActivityFeedEntry, SocialUserRecord } from "../Social/socialUsers";
import type { WebFailure } from "./WebFailure";

export type AuthToken = { token: string; token_type: string };

export type LoginStatus = "idle" | "loggedOut" | "loggingIn" | "loggedIn" | "loggingOut";
export type LoginState = { status: LoginStatus; error: WebFailure | null };

/** A request has ended when `status` changes from "inProgress" to "idle". `error` then tells how. */
export type RequestState = { status: "idle" | "inProgress"; error: WebFailure | null };

export type ProfileInfo = {
  content: UserProfile | null;
  error: WebFailure | null;
  updateState: { status: "idle" | "updating"; error: WebFailure | null };
};

export type SyncState = { status: "not-synced" | "syncing" | "done"; error: WebFailure | null };

export type ServerMode = "test" | "production" | "beta" | "custom";
export type ServerConfig = { mode: ServerMode; url: string };

/** `response` is absent if the request has no answer or an empty one. */
export type OngoingRequest<Answer = unknown> =
  | { status: "inProgress"; error: null; response?: undefined }
  | { status: "idle"; error: null; response?: Answer }
  | { status: "error"; error: WebFailure; response?: undefined };

/** The answer of each kind of social request. */
export type SocialAnswers = {
  search: SocialUserRecord[];
  getFriends: SocialUserRecord[];
  getActivityFeed: ActivityFeedEntry[];
  getUser: SocialUserRecord;
  friendAction: undefined;
};

export type SocialRequestType = keyof SocialAnswers;
export type SocialRequestKey<Type extends SocialRequestType> = { id: string; scope: "social"; type: Type };

export type WebConnectorState = {
  loginState: LoginState;
  authToken: AuthToken | null;
  loginId: string | null;
  profileInfo: ProfileInfo;
  syncState: SyncState;
  /** How often all data have come since the app's start. Syncs of single activities do not count. */
  completeSyncs: number;
  serverConfig: ServerConfig;
  resetPasswordState: RequestState;
  createAccountState: RequestState;
  changeEmailState: RequestState;
  changePasswordState: RequestState;
  editGoalState: RequestState;
  rankings: Rankings | null;
  /** By the JSON text of their `SocialRequestKey`. A request that has ended is there for one state only. */
  ongoingRequests: Readonly<Record<string, OngoingRequest>>;
};

export const IDLE_REQUEST: RequestState = { status: "idle", error: null };

export const NO_PROFILE: ProfileInfo = {
  content: null,
  error: null,
  updateState: { status: "idle", error: null },
};
