import { debug } from "../log";
import type { AuthToken, OngoingRequest } from "../WebConnectorState";
import { REQUEST_FAILED_FAILURE } from "../WebFailure";
import type { WebSession } from "../WebSession";

export function socialOperations(session: WebSession) {
  const { engine } = session;

  function publishEntry(key: string, entry?: OngoingRequest) {
    const { [key]: _, ...others } = session.getState().ongoingRequests;
    session.publish({ ongoingRequests: entry ? { ...others, [key]: entry } : others });
  }

  /** Its outcome shows in one state under the caller's key, and is gone in the next. */
  const ongoing =
    (request: (token: AuthToken, argument: string) => Promise<unknown>) =>
    async (keyRecord: object, argument: string) => {
      if (session.getStatus() !== "loggedIn") return;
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
          const status = error ? "error" : "idle";
          const outcome: OngoingRequest = { status, error, ...(response !== undefined && { response }) };
          publishEntry(key, outcome);
          const wasAskedAgain = session.getState().ongoingRequests[key] !== outcome;
          if (!wasAskedAgain) publishEntry(key);
        },
      });
    };

  return {
    getUsers: ongoing(engine.users),
    getUser: ongoing(engine.user),
    getFriends: ongoing(engine.friends),
    getActivityFeed: ongoing(engine.activityFeed),
    requestFriend: ongoing(engine.requestFriend),
    acceptFriend: ongoing(engine.acceptFriend),
    deleteFriend: ongoing(engine.deleteFriend),

    async getNotifications(): Promise<unknown> {
      const token = session.requireToken("getNotifications");
      const answer = await engine.notifications(token);
      if (session.isOver(token)) throw REQUEST_FAILED_FAILURE;
      return answer;
    },

    async validateNickname(nickname: string) {
      session.requireToken("validateNickname");
      return { isValid: nickname !== "" };
    },
  };
}
