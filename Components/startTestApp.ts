/*
 * Starts the app for tests with the sport features, the metrics and an empty UI, and signs a user
 * in. startTestApp collects the feed documents as they change; signIn follows the login state
 * through the user manager.
 */
import { sportFeatures } from "@features/Activities/Sports";
import {
  type AppImpl,
  type FeedDocument,
  localeLoaders,
  metricFactories,
  newApp,
  newLocalizer,
  type UserInterface,
} from "@framework";
import { settings } from "#phone/settings";

/** For tests: a start of the whole app, without its screens, against a running service. */
export function startTestApp(url: string) {
  // Both names lead to the same service, so it does not matter which of them the app picks.
  settings.servers = { test: url, production: url };
  const app = newApp({ name: "KinetraApp", platform: "android" });
  app.registerLocalizer(newLocalizer({ app, localeLoaders, defaultLocale: "en" }));
  for (const newFeature of sportFeatures) app.registerFeature(newFeature({ app }));
  for (const newMetric of metricFactories) app.getMetrics().registerMetric(newMetric({ app }));
  app.registerUI({ start() {} } as UserInterface);
  const feeds: FeedDocument[][] = [];
  // Observed before the start, so that changes during the start are recorded too.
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
      // Later changes may call resolve again, which has no effect on a settled promise.
      users.query().observe({ changed: ({ loginState }) => loginState.status === status && resolve() });
    });
  // The login is sent only after the app has reported that nobody is signed in.
  await until("loggedOut");
  users.login(email, password);
  await until("loggedIn");
}
