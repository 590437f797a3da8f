/*
 * Runs searches, friend actions and feed requests, and publishes their progress in the shared
 * ongoingRequests under a key the caller chooses. An entry goes from "inProgress" to its outcome
 * and is then removed. Friend actions raise a counter, and reads that overlap with one are asked
 * again. Notifications are returned to the caller directly instead.
 */
import { debug } from "../log";
import type {
  AuthToken,
  OngoingRequest,
  SocialAnswers,
  SocialRequestKey,
  SocialRequestType,
} from "../WebConnectorState";
import { REQUEST_FAILED_FAILURE } from "../WebFailure";
import type { WebSession } from "../WebSession";
import { newestAnswer } from "./newestAnswer";

export function socialOperations(session: WebSession) {
  const { engine } = session;
  let actionsTaken = 0;
  const newest = newestAnswer(session, () => actionsTaken);

  // Without an entry the key is removed. The other keys are copied from the current state, so
  // requests running side by side keep theirs.
  function publishEntry(key: string, entry?: OngoingRequest) {
    const { [key]: _, ...others } = session.getState().ongoingRequests;
    session.publish({ ongoingRequests: entry ? { ...others, [key]: entry } : others });
  }

  /** Publishes the outcome under the caller's key, and removes it in the next state. */
  const ongoing =
    <Type extends SocialRequestType>(
      request: (token: AuthToken, argument: string) => Promise<SocialAnswers[Type] | undefined>,
    ) =>
    async (keyRecord: SocialRequestKey<Type>, argument: string) => {
      if (session.getStatus() !== "loggedIn") return;
      // Equal records give equal keys only if their fields come in the same order.
      const key = JSON.stringify(keyRecord);
      debug(`_doOngoingRequest() key: ${key}`);
      if (session.getState().ongoingRequests[key]?.status === "inProgress") {
        debug("Request is already in Progress. Returned.");
        return;
      }
      const token = session.requireToken("_doOngoingRequest");
      publishEntry(key, { status: "inProgress", error: null });
      await session.run({
        token,
        request: () => request(token, argument),
        log: "_doOngoingRequest() failed with error ",
        signsOut: true,
        publish(error, response) {
          const outcome: OngoingRequest = error
            ? { status: "error", error }
            : { status: "idle", error, ...(response !== undefined && { response }) };
          // Observers see the outcome in this state, and one of them may ask again under the same
          // key at once.
          publishEntry(key, outcome);
          // Compared by identity: a new request has put its own entry in place of this outcome,
          // and removing that would hide its progress.
          const wasAskedAgain = session.getState().ongoingRequests[key] !== outcome;
          if (!wasAskedAgain) publishEntry(key);
        },
      });
    };

  // A failed action counts as well, because a failure does not prove that the service changed
  // nothing.
  const action = (request: (token: AuthToken, link: string) => Promise<undefined>) =>
    ongoing<"friendAction">((token, link) => request(token, link).finally(() => actionsTaken++));

  const notifications = newest(engine.notifications);

  return {
    getUsers: ongoing<"search">(newest(engine.users)),
    getUser: ongoing<"getUser">(newest(engine.user)),
    getFriends: ongoing<"getFriends">(newest(engine.friends)),
    getActivityFeed: ongoing<"getActivityFeed">(newest(engine.activityFeed)),
    requestFriend: action(engine.requestFriend),
    acceptFriend: action(engine.acceptFriend),
    deleteFriend: action(engine.deleteFriend),

    async getNotifications() {
      const token = session.requireToken("getNotifications");
      const answer = await notifications(token);
      // After the sign-in has ended, the answer belongs to a user who is gone, so the caller gets
      // a failure instead.
      if (session.isOver(token)) throw REQUEST_FAILED_FAILURE;
      return answer;
    },

    async validateNickname(nickname: string) {
      session.requireToken("validateNickname");
      return { isValid: nickname !== "" };
    },
  };
}
