import type { PresenterClass, RouteTable, ViewClass } from "./RouteEntry";

export type ScreenClasses = { Presenter: PresenterClass; View: ViewClass };

/** The classes of the screens that have been opened so far. */
export class ScreenCode {
  private readonly loaded = new Map<string, ScreenClasses>();

  constructor(private readonly routes: RouteTable) {}

  has(routeName: string) {
    return this.loaded.has(routeName);
  }

  get(routeName: string): ScreenClasses {
    const classes = this.loaded.get(routeName);
    if (!classes) throw new Error(`The code of ${routeName} is not loaded`);
    return classes;
  }

  async load(routeName: string) {
    const { presenter, view } = this.routes[routeName];
    const [Presenter, View] = await Promise.all([presenter(), view()]);
    this.loaded.set(routeName, { Presenter, View });
  }
}
