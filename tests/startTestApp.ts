/*
 * Builds an app against a given server, with the sport features and an empty user interface, and
 * starts it. `signIn` then takes such an app from logged out to logged in.
 */
import { sportFeatures } from "@features/Activities/Sports";
import type { AppImpl, FeedDocument, UserInterface } from "@framework";
import { settings } from "#phone/settings";
import { newTestApp } from "./newTestApp";

/** Starts the whole app without its screens, with a running service. */
export function startTestApp(url: string) {
  settings.servers = { test: url, production: url };
  const app = newTestApp();
  for (const newFeature of sportFeatures) app.registerFeature(newFeature({ app }));
  app.registerUI({ start() {} } as UserInterface);
  // The caller gets this same array, and each change adds its documents at the end. Observing
  // begins before `start`, so early changes are included.
  const feeds: FeedDocument[][] = [];
  app
    .getLatestManager()
    .queryDocuments()
    .observe({ changed: ({ documents }) => void feeds.push(documents) });
  app.start();
  return { app, feeds };
}

export async function signIn(app: AppImpl, email: string, password: string) {
  const users = app.getUserManager();
  const until = (status: string) =>
    new Promise<void>((resolve) => {
      // Later changes can call `resolve` again, which a settled promise ignores.
      users.query().observe({ changed: ({ loginState }) => loginState.status === status && resolve() });
    });
  await until("loggedOut");
  users.login(email, password);
  await until("loggedIn");
}
