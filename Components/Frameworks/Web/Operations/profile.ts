/*
 * Fetches the user's profile, stores it and publishes it, and joins this with the changes that
 * profileChanges sends. Both sides share the count of stored changes, by which a fetched profile
 * is recognised as outdated. After a successful fetch, changes left over from the last run are
 * sent again. At the start a fetch happens on its own only if there are such leftovers.
 */
import type { ProfilePatch } from "@framework/Records/UserProfile";
import { StoreManagerKeys } from "@framework/Store/StoreManagerKeys";
import { debug, log } from "../log";
import type { WebSession } from "../WebSession";
import { newestAnswer } from "./newestAnswer";
import { profileChanges } from "./profileChanges";

export function profileOperations(session: WebSession) {
  const { engine } = session;
  const store = session.getApp().getStoreManager();
  const { countTaken, updateSelfAsync, hasEarlier, finishEarlier, finishChanges, getWantedProfile } =
    profileChanges(session);
  const newest = newestAnswer(session, countTaken);

  const fetchProfile = newest(async (token) => {
    const before = countTaken();
    const profile = await engine.self(token);
    if (countTaken() !== before) return profile; // not stored, because `newest` asks again
    // Each write goes through keep with the token, which ties it to the sign-in that the profile
    // was fetched for.
    await session.keep(token, () => store.setItem(StoreManagerKeys.ProfileId, profile.email));
    await session.keep(token, () => store.setItem(StoreManagerKeys.ProfileInfo, profile));
    return profile;
  });

  async function self() {
    const status = session.getStatus();
    // Checked before requireSignIn, so that a call during or after logout is only logged.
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
        // A failed fetch keeps the content shown so far. A change still being sent keeps its
        // "updating" state, which only the end of that change may reset.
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
    // Leftovers are compared with the profile just fetched, so a failed fetch leaves them for
    // later.
    if (result) await finishEarlier(token, result);
  }

  const start = session.query();
  // Waits for the login state to leave "idle", then closes itself so that this runs once.
  start.observe({
    async changed({ loginState: { status } }) {
      if (status === "idle") return;
      start.close();
      const token = session.getToken();
      // Reading the leftovers takes time, so the sign-in is checked again afterwards.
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
