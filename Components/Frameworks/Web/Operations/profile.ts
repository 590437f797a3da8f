import type { ProfilePatch, UserProfile } from "@framework/Records/UserProfile";
import { StoreManagerKeys } from "@framework/Store/StoreManagerKeys";
import { debug, log } from "../log";
import type { AuthToken, ProfileInfo } from "../WebConnectorState";
import type { WebFailure } from "../WebFailure";
import type { WebSession } from "../WebSession";
import { mergeInDepth } from "./mergeInDepth";

/** What went wrong with the request that carried the patch; nothing after a success. */
type Update = Promise<WebFailure | undefined>;
type Waiting = { token: AuthToken; patch: ProfilePatch; update: Update };

export function profileOperations(session: WebSession) {
  const { engine } = session;
  const store = session.getApp().getStoreManager();
  let running: Update = Promise.resolve(undefined);
  let waiting: Waiting | null = null;
  let updates = 0;

  const publishProfile = (change: Partial<ProfileInfo>) =>
    session.publish({ profileInfo: { ...session.getState().profileInfo, ...change } });

  async function send(token: AuthToken, patch: ProfilePatch): Update {
    publishProfile({ error: null, updateState: { status: "updating", error: null } });
    const { failure } = await session.run({
      token,
      request: async () => {
        await engine.updateSelf(token, patch);
        updates++;
        const { content } = session.getState().profileInfo;
        if (!content) return null;
        const merged = mergeInDepth(content, patch);
        await session.keep(token, () => store.setItem(StoreManagerKeys.ProfileInfo, merged));
        return merged;
      },
      log: "_doUpdateSelf(): error response: ",
      signsOut: true,
      publish: (error, content) =>
        publishProfile({
          ...(error ? {} : { content }),
          error: null,
          updateState: { status: "idle", error },
        }),
    });
    return failure;
  }

  /** A sign-out forgets what still waits. */
  function sendLater(token: AuthToken, patch: ProfilePatch): Waiting {
    const go = async () => {
      if (waiting === later) waiting = null;
      if (session.isOver(token)) return undefined;
      running = send(token, later.patch);
      return running;
    };
    const later: Waiting = { token, patch, update: running.then(go, go) };
    return later;
  }

  /** One update runs at a time; the patches given meanwhile go together in the next. */
  async function update(patch: ProfilePatch): Update {
    const token = session.requireSignIn("_doUpdateSelf");
    if (waiting?.token === token) {
      waiting.patch = mergeInDepth(waiting.patch, patch);
      return waiting.update;
    }
    if (session.getState().profileInfo.updateState.status === "updating") {
      waiting = sendLater(token, patch);
      return waiting.update;
    }
    running = send(token, patch);
    return running;
  }

  function updateSelfAsync(patch: ProfilePatch): Update {
    if (!Object.keys(patch).length)
      throw new Error("WebConnectorImpl - updateSelfAsync(): nothing to update");
    return update(patch);
  }

  /** An answer may be older than an update that ended while it was on its way. */
  async function fetchProfile(token: AuthToken): Promise<UserProfile> {
    const before = updates;
    const profile = await engine.self(token);
    return updates === before ? profile : fetchProfile(token);
  }

  return {
    updateSelfAsync,
    updateSelf: updateSelfAsync as (patch: ProfilePatch) => void,

    async self() {
      const status = session.getStatus();
      if (status === "loggingOut" || status === "loggedOut") {
        log("Fetching profile failed with error WebConnectorImpl - _doSelf(): Not fully logged in.");
        return;
      }
      const token = session.requireSignIn("_doSelf");
      debug("Fetching profile.");
      await session.run({
        token,
        request: async () => {
          const profile = await fetchProfile(token);
          await session.keep(token, () => store.setItem(StoreManagerKeys.ProfileId, profile.email));
          await session.keep(token, () => store.setItem(StoreManagerKeys.ProfileInfo, profile));
          debug("Profile fetched.");
          return profile;
        },
        log: "Fetching profile failed with error ",
        signsOut: true,
        publish(error, profile) {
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
    },
  };
}
