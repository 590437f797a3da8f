import type { AuthToken } from "../WebConnectorState";
import type { WebSession } from "../WebSession";

/** Makes requests ask again if a change has ended meanwhile: the answer may be older than that. */
export function newestAnswer(session: WebSession, countChanges: () => number) {
  const newest =
    <Rest extends unknown[], Answer>(request: (token: AuthToken, ...rest: Rest) => Promise<Answer>) =>
    async (token: AuthToken, ...rest: Rest): Promise<Answer> => {
      const before = countChanges();
      const answer = await request(token, ...rest);
      const isNewest = countChanges() === before || session.isOver(token);
      return isNewest ? answer : newest(request)(token, ...rest);
    };
  return newest;
}
