import type { Account } from "../account";
import { type Answer, Refusal, tokenRefused } from "./answers";
import { type Call, parseOrRefuse } from "./Call";

type Handler<C> = (call: C) => Answer | Promise<Answer>;
/** Handlers by method and path, such as "GET /path/:parameter". "*" matches any text. */
export type Routes<C = Call> = Record<`${"GET" | "POST" | "PUT" | "DELETE"} ${string}`, Handler<C>>;

/** `admit` is called first. It adds to the call what the handlers need, or throws a refusal. */
export const guarded = <C extends Call>(routes: Routes<C>, admit: (call: Call) => C): Routes =>
  Object.fromEntries(
    Object.entries(routes).map(([route, answer]) => [route, async (call: Call) => answer(admit(call))]),
  );

export type SignedCall = Call & { account: Account };

/** Refuses requests without a valid token. The handlers get the account. */
export const signedIn = (routes: Routes<SignedCall>): Routes =>
  guarded(routes, (call) => {
    const account = call.service.sessions.find(call.headers.authorization);
    if (!account) throw new Refusal(tokenRefused);
    return Object.assign(call, { account });
  });

function compile(pattern: string) {
  const source = pattern
    .replaceAll(".", "\\.")
    .replaceAll("*", ".*")
    .replace(/:(\w+)/g, "(?<$1>[^/]+)");
  return new RegExp(`^${source}$`);
}

export function createRouter(routes: Routes) {
  const table = Object.entries(routes).map(([route, answer]) => {
    const [method, pattern] = route.split(" ");
    return { method, path: compile(pattern), answer };
  });
  return ({ method, url }: Call) => {
    for (const route of table) {
      const match = route.method === method && route.path.exec(url.pathname);
      if (!match) continue;
      const params = Object.entries(match.groups ?? {}).map(([name, text]) => [
        name,
        parseOrRefuse(text, decodeURIComponent),
      ]);
      return { answer: route.answer, params: Object.fromEntries(params) as Record<string, string> };
    }
  };
}
