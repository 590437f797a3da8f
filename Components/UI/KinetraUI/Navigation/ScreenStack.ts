import { CommonActions, createNavigationContainerRef, StackActions } from "@react-navigation/native";
import type { ScreenCode } from "./ScreenCode";
import type { RouteName } from "./Screens";

/** What the navigation library itself stores for a screen. */
export type StackParams = { screen?: number; gesturesEnabled?: boolean; isStill?: boolean };

type Step = { routeName?: RouteName; take(): unknown };

const SPLASH = "KinetraSplashView";

/** Changes of the stack are made one after the other, when the code of the new screen has been loaded. */
export class ScreenStack {
  readonly navigator = createNavigationContainerRef<Record<RouteName, StackParams | undefined>>();
  /** The screens' own parameters. They contain functions, while the navigation library stores only plain data. */
  readonly params = new Map<number | undefined, object>();
  private readonly steps: Step[] = [];
  private isStepping = false;
  private screens = 0;
  private first: RouteName | null = null;
  private showFirst = () => {};
  onMounted = () => {};

  constructor(private readonly code: ScreenCode) {}

  /** The screen to start with. Null until it is known. */
  readonly getFirst = () => this.first;

  readonly observeFirst = (changed: () => void) => {
    this.showFirst = changed;
    return () => {
      this.showFirst = () => {};
    };
  };

  /** The visible screen is the last one. */
  routes() {
    const routes = this.navigator.isReady() ? (this.navigator.getRootState()?.routes ?? []) : [];
    return routes as { key: string; name: RouteName }[];
  }

  top() {
    return this.routes().at(-1);
  }

  push(routeName: RouteName, params: object = {}) {
    this.later(() => {
      if (!this.navigator.isReady()) return;
      const screen = ++this.screens;
      this.params.set(screen, params);
      this.navigator.dispatch(StackActions.push(routeName, { screen }));
    }, routeName);
  }

  reset(routeName: RouteName) {
    this.later(() => {
      if (!this.first) return this.start(routeName);
      // No animation if a screen replaces itself or the splash screen.
      const isStill = [routeName, SPLASH].includes(this.top()?.name ?? SPLASH);
      const route = { name: routeName, params: { isStill } };
      this.navigator.dispatch(CommonActions.reset({ index: 0, routes: [route] }));
    }, routeName);
  }

  /** Closes the screen with that key and all above it. Without a key, it closes the top one. */
  back(key?: string) {
    this.later(() => {
      const routes = this.routes();
      const at = key ? routes.findIndex((route) => route.key === key) : routes.length - 1;
      if (at > 0) this.navigator.dispatch(StackActions.pop(routes.length - at));
    });
  }

  setDragBackEnabled(gesturesEnabled: boolean) {
    const key = this.top()?.key;
    this.later(() => {
      if (this.routes().some((route) => route.key === key))
        this.navigator.dispatch({ ...CommonActions.setParams({ gesturesEnabled }), source: key });
    });
  }

  later(take: Step["take"], routeName?: RouteName) {
    this.steps.push({ take, routeName });
    setTimeout(() => this.takeSteps());
  }

  /** Completes when the stack is drawn with its first screen. The splash screen is drawn without a stack. */
  private async start(routeName: RouteName) {
    if (routeName === SPLASH) return;
    this.first = routeName;
    await new Promise<void>((resolve) => {
      this.onMounted = resolve;
      this.showFirst();
    });
  }

  private async takeSteps() {
    if (this.isStepping) return;
    this.isStepping = true;
    try {
      for (let step = this.steps.shift(); step; step = this.steps.shift()) {
        const { routeName, take } = step;
        if (routeName && !this.code.has(routeName)) await this.code.load(routeName);
        await take();
      }
    } finally {
      this.isStepping = false;
      if (this.steps.length) setTimeout(() => this.takeSteps());
    }
  }
}
