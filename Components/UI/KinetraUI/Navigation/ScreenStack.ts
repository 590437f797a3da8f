import type { Presenter } from "../Binding/Presenter";
import type { AllRoutes } from "./RouteEntry";
import type { ScreenCode } from "./ScreenCode";
import type { RouteName } from "./Screens";

/** One open screen. The same route can be open several times. */
export type StackedScreen = {
  key: string;
  name: RouteName;
  params: object;
  /** Comes and goes without sliding. */
  isStill: boolean;
  isDragBackEnabled: boolean;
  /** Set when the screen is first drawn. */
  presenter?: Presenter;
};

/** The screen that a step opens. */
type Opening = {
  routeName?: RouteName;
  /** Tried until the screen's code has come, because no other screen can be used meanwhile. */
  isNeeded?: boolean;
};

type Step = Opening & { take(): void };

const SPLASH = "KinetraSplashView";

/** Changes of the stack are made one after the other, when the code of the new screen has been loaded. */
export class ScreenStack {
  private screens: readonly StackedScreen[] = [];
  private readonly observers = new Set<() => void>();
  private readonly steps: Step[] = [];
  private isStepping = false;
  private opened = 0;

  constructor(
    private readonly code: ScreenCode,
    private readonly routes: AllRoutes,
  ) {}

  readonly subscribe = (changed: () => void) => {
    this.observers.add(changed);
    return () => this.observers.delete(changed);
  };

  /** The visible screen is the last one. */
  readonly all = () => this.screens;

  top() {
    return this.screens.at(-1);
  }

  push(routeName: RouteName, params: object = {}) {
    const take = () => {
      const isStill = this.routes[routeName].options?.animationDisabled ?? false;
      this.show([...this.screens, this.newScreen(routeName, params, isStill)]);
    };
    this.later(take, { routeName });
  }

  /** An empty stack already looks like the splash screen. */
  reset(routeName: RouteName) {
    if (routeName === SPLASH && !this.steps.length && !this.screens.length) return;
    const take = () => {
      const former = this.top()?.name ?? SPLASH;
      const isStill = former === routeName || former === SPLASH;
      this.show([this.newScreen(routeName, {}, isStill)]);
    };
    this.later(take, { routeName, isNeeded: true });
  }

  /**
   * Closes the screen with that key and all above it. Without a key, it closes the top one. This does not wait for
   * the code of another screen.
   */
  close(key = this.top()?.key) {
    const at = this.screens.findIndex((screen) => screen.key === key);
    if (at > 0) this.show(this.screens.slice(0, at));
  }

  /** Closes only this screen, unless it is the first one. */
  remove(screen: StackedScreen) {
    if (screen !== this.screens[0]) this.show(this.screens.filter((other) => other !== screen));
  }

  setDragBackEnabled(isEnabled: boolean) {
    const screen = this.top();
    if (screen) screen.isDragBackEnabled = isEnabled;
  }

  later(take: () => void, opening: Opening = {}) {
    this.steps.push({ ...opening, take });
    setTimeout(() => this.takeSteps());
  }

  private newScreen(name: RouteName, params: object, isStill: boolean): StackedScreen {
    return { key: `${name}-${++this.opened}`, name, params, isStill, isDragBackEnabled: true };
  }

  private show(screens: readonly StackedScreen[]) {
    this.screens = screens;
    for (const changed of this.observers) changed();
  }

  private async takeSteps() {
    if (this.isStepping) return;
    this.isStepping = true;
    try {
      for (let step = this.steps.shift(); step; step = this.steps.shift()) {
        const { routeName, take, isNeeded } = step;
        if (!routeName || this.code.has(routeName) || (await this.code.load(routeName))) take();
        else if (isNeeded) this.steps.unshift(step);
      }
    } finally {
      this.isStepping = false;
      if (this.steps.length) setTimeout(() => this.takeSteps());
    }
  }
}
