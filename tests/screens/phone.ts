import { getUi } from "@ui/getUi";
import { unfinishedView } from "@ui/Navigation/GenericRoutes";
import type { RouteName } from "@ui/Navigation/Screens";
import { mergeRoutes } from "@ui/Root/KinetraRootPresenter";
import { settings } from "#phone/settings";
import { main } from "../../Components/main";
import { firstFound } from "./records";
import { samples } from "./samples";

const SAMPLE_ACCOUNT = "runner@example.com";

const app = await main();

const routes = mergeRoutes(app);
const names = Object.keys(routes) as RouteName[];
const isBuilt = (name: RouteName) => routes[name].view !== unfinishedView;

/** The running app, signed in with the sample account. The address may name the screen that it opens. */
const screens = {
  built: names.filter(isBuilt),
  unfinished: names.filter((name) => !isBuilt(name)),
  async open(name: RouteName) {
    const ui: { startScreen(name: RouteName, params?: object): void } = getUi(app);
    ui.startScreen(name, await samples[name]?.(app));
  },
};

export type ScreenDirectory = typeof screens;

parent.postMessage({ built: screens.built, unfinished: screens.unfinished });

const isHome = firstFound(app.getUIManager().query(), ({ state }) => {
  if (state === "login") app.getUserManager().login(SAMPLE_ACCOUNT, settings.testAccountPassword);
  return state === "home" || undefined;
});
await isHome;
Object.assign(window, { screens });
const name = new URLSearchParams(location.search).get("screen") as RouteName | null;
if (name) await screens.open(name);
