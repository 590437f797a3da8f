import { StoreManagerKeys } from "@framework";
import { getUi } from "@ui/getUi";
import type { RouteName } from "@ui/Navigation/Screens";
import { mergeRoutes } from "@ui/Root/KinetraRootPresenter";
import { settings } from "#phone/settings";
import { main } from "../../Components/main";
import { firstFound } from "./records";
import { samples } from "./samples";

const SYNCS = 10;
const SIGNED_IN = "tests/screens/account";

const given = new URLSearchParams(location.search);
const account = given.get("account") ?? "runner@example.com";
const app = await main();

const ui: { startScreen(name: RouteName, params?: object): void; exitScreen(): void } = getUi(app);

/** The running app, signed in with a sample account. The address can name a screen to open. */
const screens = {
  names: Object.keys(mergeRoutes(app)) as RouteName[],
  /** Completes with a function that opens the screen, when its parameters are available. */
  async prepare(name: RouteName) {
    const params = await samples[name]?.(app);
    return () => ui.startScreen(name, params);
  },
  close: () => ui.exitScreen(),
};

export type ScreenDirectory = typeof screens;

parent.postMessage(screens.names);

/** The app reads the number of syncs only when it starts, hence the reload. */
async function askForRating() {
  const { DeviceSyncCountForFeedbackCard } = StoreManagerKeys;
  const store = app.getStoreManager();
  if (Number(await store.getItem(DeviceSyncCountForFeedbackCard)) >= SYNCS) return;
  await store.setItem(DeviceSyncCountForFeedbackCard, SYNCS);
  location.reload();
}

const isHome = firstFound(app.getUIManager().query(), ({ state }) => {
  if (state === "login") {
    localStorage.setItem(SIGNED_IN, account);
    app.getUserManager().login(account, settings.testAccountPassword);
  }
  if (state !== "home") return;
  if (localStorage.getItem(SIGNED_IN) === account) return true;
  app.getUserManager().logout();
});
await isHome;
if (given.get("rating") === "due") await askForRating();
Object.assign(window, { screens });
const name = given.get("screen") as RouteName | null;
if (name) (await screens.prepare(name))();
