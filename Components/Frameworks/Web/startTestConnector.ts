import type { AppImpl } from "../Application/AppImpl";
import { newInteractionManager } from "../Queries/InteractionManager";
import { newStoreManager } from "../Store/StoreManager";
import { getStoreSchemas } from "../Store/schemas";
import { newWebConnector } from "./WebConnector";
import type { WebConnectorState } from "./WebConnectorState";

const LOCALES = { actual: "en-GB", loaded: "en" };

/** A new run of the app on the same phone, as far as the web connector needs it. */
export function startTestConnector(url: string) {
  const app = {
    getInteractionManager: () => interactions,
    getStoreManager: () => store,
    getLocalizer: () => ({ getLocales: () => LOCALES }),
    strings: () => ({ app_settings_page__feedback_type_problem_title: "Problem" }),
    getAppInfo: () => ({ versionName: "1.0", deviceInfo: { systemName: "Android", systemVersion: "14" } }),
  } as unknown as AppImpl;
  const interactions = newInteractionManager({ app });
  const store = newStoreManager({ app });
  for (const schema of getStoreSchemas()) store.createCollection(schema);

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

  return { app, store, connector, states, until };
}

export type Run = ReturnType<typeof startTestConnector>;

export async function signIn({ connector, until }: Run, email: string, password: string) {
  await until(({ loginState }) => loginState.status === "loggedOut");
  connector.login(email, password);
  await until(({ loginState }) => loginState.status === "loggedIn");
  connector.self();
  await until(({ profileInfo }) => profileInfo.content !== null);
}
