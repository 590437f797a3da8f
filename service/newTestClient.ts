/**
 * Gives tests a small client for the service: `send` makes the JSON request, `signIn` posts a
 * login through it, and `tokenOf` turns the answer into a value for the `token` option.
 */
export const API = "/service/webapi/v2";
export const PASSWORD = "kinetra-test";

type Options = { method?: string; token?: string; headers?: Record<string, string>; body?: unknown };

/** Sends to the service what the app would send. */
export function newTestClient(addressOf: () => string) {
  function send(path: string, { method, token, headers, body }: Options = {}) {
    // The address is asked for at each request, so a client can be created before the service has
    // started.
    return fetch(new URL(path, addressOf()), {
      method: method ?? (body === undefined ? "GET" : "POST"),
      headers: { "Content-Type": "application/json", ...(token && { Authorization: token }), ...headers },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
  }

  const signIn = (email: string, password = PASSWORD) =>
    send(`${API}/auth/login`, { body: { email, password, token_request: "true" } });

  async function tokenOf(email: string, password?: string) {
    const { token, token_type } = await (await signIn(email, password)).json();
    return `${token_type} ${token}`;
  }

  return { send, signIn, tokenOf };
}
