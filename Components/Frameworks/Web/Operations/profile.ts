import type { ProfilePatch, UserProfile } from "@framework/Records/UserProfile";
import { StoreManagerKeys } from "@framework/Store/StoreManagerKeys";
import { debug, log } from "../log";
import type { AuthToken } from "../WebConnectorState";
import type { WebSession } from "../WebSession";
import { profileChanges } from "./profileChanges";

export function profileOperations(session: WebSession) {
  const { engine } = session;
  const store = session.getApp().getStoreManager();
  const { countTaken, updateSelfAsync, hasEarlier, finishEarlier, finishChanges, getWantedProfile } =
    profileChanges(session);

  /** Fetches again if an update has ended meanwhile: the answer may be older than that. */
  async function fetchProfile(token: AuthToken): Promise<UserProfile> {
    const before = countTaken();
    const profile = await engine.self(token);
    await session.keep(token, () => store.setFetchedItem(StoreManagerKeys.ProfileId, profile.email));
    await session.keep(token, () => store.setFetchedItem(StoreManagerKeys.ProfileInfo, profile));
    return countTaken() === before ? profile : fetchProfile(token);
  }

  async function self() {
    const status = session.getStatus();
    if (status === "loggingOut" || status === "loggedOut") {
      log("Fetching profile failed with error WebConnectorImpl - _doSelf(): Not fully logged in.");
      return;
    }
    const token = session.requireSignIn("_doSelf");
    debug("Fetching profile.");
    const { result } = await session.run({
      token,
      request: () => fetchProfile(token),
      log: "Fetching profile failed with error ",
      signsOut: true,
      publish(error, profile) {
        if (profile) debug("Profile fetched.");
        const { content, updateState } = session.getState().profileInfo;
        session.publish({
          profileInfo: {
            content: profile ?? content,
            error,
            updateState: updateState.status === "updating" ? updateState : { status: "idle", error: null },
          },
          ...(profile && { loginId: profile.email }),
        });
      },
    });
    if (result) await finishEarlier(token, result);
  }

  const start = session.query();
  start.observe({
    async changed({ loginState: { status } }) {
      if (status === "idle") return;
      start.close();
      const token = session.getToken();
      if (token && (await hasEarlier(token)) && !session.isOver(token)) await self();
    },
  });

  return {
    self,
    updateSelfAsync,
    updateSelf: updateSelfAsync as (patch: ProfilePatch) => void,
    finishChanges,
    getWantedProfile,
  };
}
