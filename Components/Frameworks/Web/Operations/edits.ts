/*
 * Sends edits of a single activity to the service. Each operation first asks the session for a
 * sign-in token, then passes the engine the activity's link without its query. The deletion goes
 * through session.run, while the other edits let an engine failure reach the caller directly.
 */
import type { WebSession } from "../WebSession";

/**
 * The edits append to the path, so "/a/5?x=1" must become "/a/5" before "/labels" is added.
 */
const withoutQuery = (link: string) => link.split("?", 1)[0];

/** These change only what the service has stored. The app gets the result with the next sync. */
export function editOperations(session: WebSession) {
  const { engine } = session;
  return {
    async renameActivityAsync(link: string, name: string) {
      const token = session.requireSignIn("_doRenameActivity");
      await engine.renameActivity(token, `${withoutQuery(link)}/labels`, name);
    },

    async changeActivityTypeAsync(link: string, activityType: number) {
      const token = session.requireSignIn("_doChangeActivityType");
      await engine.changeActivityType(token, `${withoutQuery(link)}/edit`, activityType);
    },

    async changeNumberOfShotsAsync(link: string, holeId: number, strokes: number, putts: number) {
      const token = session.requireSignIn("_doChangeNumberOfShots");
      await engine.changeNumberOfShots(token, `${withoutQuery(link)}/edit`, holeId, strokes, putts);
    },

    async deleteActivityAsync(link: string) {
      const token = session.requireSignIn("_doDeleteActivity");
      const request = () => engine.deleteActivity(token, withoutQuery(link));
      // The session hands a failure back as a value. It is thrown below so that this edit also
      // fails by rejection, like the others.
      const { failure } = await session.run({ token, request, signsOut: true });
      if (failure) throw failure;
    },
  };
}
