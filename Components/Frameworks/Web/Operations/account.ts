/*
 * Builds the account operations on a web session. All but the deletion run through request(),
 * which reports progress and errors in a state field of their own. Changing the e-mail address or
 * password also waits for changes still under way, and ends the session once it succeeds.
 */
import type { GoalEditRecord } from "@framework/Records/GoalRecord";
import { logFailure } from "../log";
import type { AuthToken } from "../WebConnectorState";
import type { ChangeEmailRequest, ChangePasswordRequest, NewAccount } from "../WebEngine";
import type { Operation, WebSession } from "../WebSession";

type RequestField =
  "createAccountState" | "resetPasswordState" | "changeEmailState" | "changePasswordState" | "editGoalState";

export function accountOperations(session: WebSession, finishChanges: () => Promise<unknown>) {
  const { engine } = session;

  /** Publishes the start and the end of a request in one field of the state. */
  function request(field: RequestField, operation: Omit<Operation<unknown>, "publish">) {
    // Also clears the error of an earlier attempt before the new one starts.
    session.publish({ [field]: { status: "inProgress", error: null } });
    return session.run({
      ...operation,
      publish: (error) => session.publish({ [field]: { status: "idle", error } }),
    });
  }

  /** After a change of e-mail address or password the user has to sign in again. */
  async function changeSignIn(
    field: RequestField,
    name: string,
    change: (token: AuthToken) => Promise<unknown>,
    log?: string,
  ) {
    if (session.getStatus() !== "loggedIn") return;
    const token = session.requireToken(name);
    // Success ends in a logout, so changes under way have to finish first. A failure that
    // finishChanges() returns as a value does not hold back the request, but a rejection does.
    const changeLast = () => finishChanges().then(() => change(token));
    const { failure } = await request(field, { token, request: changeLast, log, signsOut: true });
    if (!failure) session.logout();
  }

  return {
    createAccount(account: NewAccount) {
      // No token is needed, as this works without a sign-in. The outcome is seen only in
      // createAccountState.
      void request("createAccountState", {
        token: null,
        request: () => engine.createAccount(account),
        log: "_doCreateAccount() failed with error ",
      });
    },

    resetPassword(email: string) {
      void request("resetPasswordState", {
        token: null,
        request: () => engine.resetPassword(email),
        log: "_doResetPassword() failed with error ",
      });
    },

    changeEmail(change: ChangeEmailRequest) {
      void changeSignIn("changeEmailState", "_doChangeEmail", (token) => engine.changeEmail(token, change));
    },

    changePassword(change: ChangePasswordRequest) {
      void changeSignIn(
        "changePasswordState",
        "_doChangePassword",
        (token) => engine.changePassword(token, change),
        "_doChangePassword() failed with error ",
      );
    },

    async editGoals(goals: GoalEditRecord[]) {
      // The token is fetched before anything is published, so if this throws, editGoalState stays
      // as it was.
      const token = session.requireSignIn("_doEditGoals");
      await request("editGoalState", {
        token,
        request: () => engine.putGoals(token, goals),
        log: "_doEditGoals() failed with error ",
        signsOut: true,
      });
    },

    async deleteAccount(password: string) {
      if (session.getStatus() !== "loggedIn") return;
      const token = session.requireToken("_doDeleteAccount");
      try {
        await engine.deleteAccount(token, password);
        // The sign-in may have ended while the request was running. The check keeps this from
        // signing out a session that is already over.
        if (!session.isOver(token)) await session.signOut(token);
      } catch (error) {
        // No state field reports this failure. It is logged, and the promise still completes
        // normally.
        logFailure("_doDeleteAccount() failed with error ", error);
      }
    },
  };
}
