import { newTestApp } from "@tests/newTestApp";
import { newWebConnector } from "./WebConnector";
import type { WebConnectorState } from "./WebConnectorState";

/** A new run of the app on the same phone, with a web connector for the service at the address. */
export function startTestConnector(url: string) {
  const app = newTestApp({ getWebConnector: () => connector });
  const connector = newWebConnector({
    app,
    defaultServerUrls: { test: url, production: url, beta: url },
    defaultServerMode: "production",
    userAgent: "fna1.0-1 (Android 14; Test)",
  });
  const states: WebConnectorState[] = [];
  connector.query().observe({ changed: (state) => void states.push(state) });
  connector.start();

  /** Completes with the first state, from the present one on, that passes the test. */
  const until = (isWanted: (state: WebConnectorState) => boolean) =>
    new Promise<WebConnectorState>((resolve) => {
      const query = connector.query();
      query.observe({
        changed(state) {
          if (!isWanted(state)) return;
          query.close();
          resolve(state);
        },
      });
    });

  return { app, store: app.getStoreManager(), connector, states, until };
}

export type Run = ReturnType<typeof startTestConnector>;

export async function signIn({ connector, until }: Run, email: string, password: string) {
  await until(({ loginState }) => loginState.status === "loggedOut");
  connector.login(email, password);
  await until(({ loginState }) => loginState.status === "loggedIn");
  connector.self();
  await until(({ profileInfo }) => profileInfo.content !== null);
}

/** An answer that comes when it is released. */
export function newHold() {
  let release = () => {};
  const held = new Promise<undefined>((resolve) => {
    release = () => resolve(undefined);
  });
  return { held, release };
}
