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
};

type Step = { routeName?: RouteName; take(): void };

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
    this.later(() => {
      const isStill = this.routes[routeName].options?.animationDisabled ?? false;
      this.show([...this.screens, this.newScreen(routeName, params, isStill)]);
    }, routeName);
  }

  /** An empty stack already looks like the splash screen. */
  reset(routeName: RouteName) {
    if (routeName === SPLASH && !this.steps.length && !this.screens.length) return;
    this.later(() => {
      const former = this.top()?.name ?? SPLASH;
      const isStill = former === routeName || former === SPLASH;
      this.show([this.newScreen(routeName, {}, isStill)]);
    }, routeName);
  }

  /** Closes the screen with that key and all above it. Without a key, it closes the top one. */
  back(key?: string) {
    this.later(() => {
      const at = key ? this.screens.findIndex((screen) => screen.key === key) : this.screens.length - 1;
      if (at > 0) this.show(this.screens.slice(0, at));
    });
  }

  setDragBackEnabled(isEnabled: boolean) {
    const screen = this.top();
    if (screen) screen.isDragBackEnabled = isEnabled;
  }

  later(take: () => void, routeName?: RouteName) {
    this.steps.push({ take, routeName });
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
        const { routeName, take } = step;
        if (routeName && !this.code.has(routeName)) await this.code.load(routeName);
        take();
      }
    } finally {
      this.isStepping = false;
      if (this.steps.length) setTimeout(() => this.takeSteps());
    }
  }
}
