import { fetch } from "#phone/http";
import type { AppImpl } from "../Application/AppImpl";
import { newQueryable } from "../Queries/Queryable";
import { newVERozazIzuDedira } from "./CustomerCare";
import { accountOperations } from "./Operations/account";
import { editOperations } from "./Operations/edits";
import { linkOperations } from "./Operations/links";
import { planningOperations } from "./Operations/planning";
import { profileOperations } from "./Operations/profile";
import { socialOperations } from "./Operations/social";
import { syncOperations } from "./Operations/sync";
import { IDLE_REQUEST, NO_PROFILE, type ServerMode, type WebConnectorState } from "./WebConnectorState";
import { newWebEngine } from "./WebEngine";
import { type ServerUrls, WebSession } from "./WebSession";

type Parts = {
  app: AppImpl;
  defaultServerUrls: ServerUrls;
  defaultServerMode: Exclude<ServerMode, "custom">;
  userAgent: string;
};

function operationsOf(session: WebSession) {
  const profile = profileOperations(session);
  return {
    ...syncOperations(session),
    ...accountOperations(session, profile.finishChanges),
    ...profile,
    ...editOperations(session),
    ...planningOperations(session),
    ...socialOperations(session),
    ...linkOperations(session),
  };
}

/** Everything that the app can do with the fitness web service. */
export type WebConnectorImpl = WebSession & ReturnType<typeof operationsOf>;

const initialState = (mode: Parts["defaultServerMode"], urls: ServerUrls): WebConnectorState => ({
  loginState: { status: "idle", error: null },
  authToken: null,
  loginId: null,
  profileInfo: NO_PROFILE,
  syncState: { status: "not-synced", error: null },
  serverConfig: { mode, url: urls[mode] },
  resetPasswordState: IDLE_REQUEST,
  createAccountState: IDLE_REQUEST,
  changeEmailState: IDLE_REQUEST,
  changePasswordState: IDLE_REQUEST,
  editGoalState: IDLE_REQUEST,
  completeSyncs: 0,
  rankings: null,
  ongoingRequests: {},
});

export function newWebConnector({
  app,
  defaultServerUrls,
  defaultServerMode,
  userAgent,
}: Parts): WebConnectorImpl {
  const queryable = newQueryable(initialState(defaultServerMode, defaultServerUrls), "webconnector", [
    "authToken",
  ]);
  const webengine = newWebEngine({
    app,
    fetch,
    userAgent,
    deferFunc: (work) => app.getInteractionManager().runAfterInteractions(work),
  });
  const session = new WebSession({
    app,
    identifier: "webconnector",
    queryable,
    webengine,
    veRozazIzuDedira: newVERozazIzuDedira({ app, webengine }),
    defaultServerUrls,
    defaultServerMode,
  });
  return Object.assign(session, operationsOf(session));
}
