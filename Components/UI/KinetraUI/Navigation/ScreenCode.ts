import type { AppImpl } from "@framework";
import type { ViewClass } from "../Binding/Presenter";
import { loadCode } from "../loadCode";
import type { AllRoutes, PresenterClass } from "./RouteEntry";
import type { RouteName } from "./Screens";

export type ScreenClasses = { Presenter: PresenterClass<never>; View: ViewClass };

/** Loads the code of screens, and keeps it for the next time. */
export class ScreenCode {
  private readonly loaded = new Map<RouteName, ScreenClasses>();

  constructor(
    private readonly app: AppImpl,
    private readonly routes: AllRoutes,
  ) {}

  has(routeName: RouteName) {
    return this.loaded.has(routeName);
  }

  get(routeName: RouteName): ScreenClasses {
    const classes = this.loaded.get(routeName);
    if (!classes) throw new Error(`The code of ${routeName} is not loaded`);
    return classes;
  }

  /** False if it could not be fetched, which the user has been told. */
  async load(routeName: RouteName) {
    const { presenter, view } = this.routes[routeName];
    const classes = await loadCode(this.app, routeName, () => Promise.all([presenter(), view()]));
    if (!classes) return false;
    const [Presenter, View] = classes;
    this.loaded.set(routeName, { Presenter, View });
    return true;
  }
}
