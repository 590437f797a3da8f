/*
 * Lets the rest of the app open and close screens by route name; the calls end in the navigation
 * stack that the root presenter owns. `newInstance` sets up the language, `start` builds the root
 * and registers it with React Native, and from then on a change of the UI state replaces the whole
 * stack. Methods that need the stack or the loader go through `started`, which throws until
 * `start` has run. The page in view is reported to analytics as screens open and close, with the
 * home screen counted by its current tab.
 */
import {
  type AppImpl,
  BaseComponent,
  LinkProvider,
  localeLoaders,
  newLocalizer,
  type UIState,
  type UserInterface,
} from "@framework";
import { Alert, AppRegistry } from "react-native";
import "./Theme/fontFaces";
import { nameTextLanguage } from "#phone/text-language";
import { ErrorBoundary } from "./Binding/ErrorBoundary";
import { Presented } from "./Binding/Presented";
import type { Presenter } from "./Binding/Presenter";
import { KinetraStaticMap } from "./Controls/Maps/KinetraStaticMap";
import { speakLanguageOf } from "./Controls/spoken";
import { KillSwitchUIHandler } from "./KillSwitch/KillSwitchUIHandler";
import { newKinetraResolver } from "./KinetraResolver";
import { KinetraMapSnapshotManager } from "./MapSnapshots/KinetraMapSnapshotManager";
import type { MapSnapshotProps } from "./MapSnapshots/MapSnapshotProps";
import type { PlainRouteName, RouteName, StartParams } from "./Navigation/Screens";
import { KinetraRootPresenter } from "./Root/KinetraRootPresenter";
import { KinetraRootView } from "./Root/KinetraRootView";
import type { ActionOverlayProps } from "./Root/Overlays/ActionOverlayProps";

const HOME = "KinetraHomeView";

/**
 * The record type demands a route for every `UIState`, so a new state does not compile until it
 * has a screen here. The values are plain routes because the observer in `start` opens them
 * without parameters.
 */
const ROUTES: Record<UIState, PlainRouteName> = {
  splash: "KinetraSplashView",
  home: HOME,
  login: "KinetraLoginView",
  migration: "KinetraMigrationView",
  oneLastStep: "OneLastStepView",
};

/** A second screen cannot be opened for this long, so that a double tap opens only one. */
const QUIET_TIME = 1000;

type Handler = () => void;

/** Opens and closes screens, prompts, alerts and the loader. */
export class KinetraUI extends BaseComponent implements UserInterface {
  /**
   * Built together with the object, so `getResolver` works before `start`, while
   * `getRootExtensionManager` throws until then.
   */
  private readonly resolver = newKinetraResolver({ app: this.getApp() });
  /**
   * The last bookmark is popped first, so flows can be nested. An entry is undefined if the stack
   * had no top screen when it was made.
   */
  private readonly bookmarks: (string | undefined)[] = [];
  private root: KinetraRootPresenter | null = null;
  private mapSnapshots: KinetraMapSnapshotManager | null = null;
  /**
   * Minus infinity lets the first screen open at once, even if the clock has not reached
   * `QUIET_TIME` yet.
   */
  private lastStart = Number.NEGATIVE_INFINITY;
  /** Analytics count the page that is shown, not the home screen as a whole. */
  private homeAnalyticsId: string | null = null;

  static newInstance({ app }: { app: AppImpl }) {
    const localizer = newLocalizer({ app, localeLoaders, defaultLocale: "en" });
    app.registerLocalizer(localizer);
    nameTextLanguage(localizer.getTextLanguage());
    return new KinetraUI({ app, identifier: "ui" });
  }

  override start() {
    const app = this.getApp();
    speakLanguageOf(app);
    const root = new KinetraRootPresenter({ app });
    // Must be set before the observer below is added: a state change calls
    // `replaceAllScreensWith`, which throws while `root` is null.
    this.root = root;
    this.mapSnapshots = new KinetraMapSnapshotManager({
      app,
      extensions: root.extensions,
      staticMap: KinetraStaticMap,
    });
    new KillSwitchUIHandler({ app, prompt: root.prompt });
    app
      .getUIManager()
      .query()
      .observe({ changed: ({ state }) => this.replaceAllScreensWith(ROUTES[state]) });
    const Root = () => (
      <ErrorBoundary app={app}>
        <Presented presenter={root} presentedComponent={KinetraRootView} />
      </ErrorBoundary>
    );
    // The native side asks for the root component by this name, so both must use the same one.
    AppRegistry.registerComponent(app.getName(), () => Root);
  }

  getResolver() {
    return this.resolver;
  }

  getRootExtensionManager() {
    return this.started().extensions;
  }

  startScreen<Name extends RouteName>(routeName: Name, ...[params]: StartParams<Name>) {
    this.report(routeName);
    const now = performance.now();
    const isQuiet = now - this.lastStart > QUIET_TIME;
    // An ignored call restarts the wait too. With calls at 0, 800 and 1600 ms the third opens
    // nothing, because just 800 ms have passed since the second.
    this.lastStart = now;
    if (isQuiet) this.stack().push(routeName, params);
  }

  replaceAllScreensWith(routeName: PlainRouteName) {
    // The tab of the old home screen no longer counts. A new home screen is therefore not reported
    // here, but when `onHomeTabChange` names its tab.
    this.homeAnalyticsId = null;
    this.report(routeName);
    this.stack().reset(routeName);
  }

  /** Closes the screen with that key and all above it. Without a key, it closes the top one. */
  exitScreen(key?: string) {
    const routes = this.stack().all();
    const at = key ? routes.findIndex((route) => route.key === key) : routes.length - 1;
    // The page to report is the one below the closing screen. With three routes and no key, `at`
    // is 2 and `routes[1]` is reported. The bottom screen (0) and an unknown key (-1) report
    // nothing.
    if (at > 0) this.report(routes[at - 1].name);
    this.stack().close(key);
  }

  /**
   * For answers: closes only the presenter's screen. The user may have left it meanwhile, or opened another one
   * above it.
   */
  exitScreenOf(presenter: Presenter) {
    const stack = this.stack();
    const screen = stack.all().find((one) => one.presenter === presenter);
    if (!screen) return;
    // Closing the top screen brings another page into view, which `exitScreen` reports. Removing a
    // lower one leaves the view as it is, so no page is reported.
    if (screen === stack.top()) this.exitScreen();
    else stack.remove(screen);
  }

  /** Marks the first screen of a flow. `popToBookmark` closes it and all above it. */
  pushBookmark() {
    // The key is read when the stack runs the callback, not at the time of this call.
    this.stack().later(() => this.bookmarks.push(this.stack().top()?.key));
  }

  popToBookmark() {
    // If there is no bookmark, or it holds undefined, `exitScreen` gets no key and closes just the
    // top screen.
    this.exitScreen(this.bookmarks.pop());
  }

  setDragBackEnabled(enabled: boolean) {
    this.stack().setDragBackEnabled(enabled);
  }

  onHomeTabChange(analyticsId: string) {
    // Stored first, because `report` reads it for the home route.
    this.homeAnalyticsId = analyticsId;
    this.report(HOME);
  }

  showLoader(show: boolean) {
    const { loader } = this.started();
    if (show) loader.showOverlay({ overlayMode: "transparent", showLoader: true });
    else loader.resetAndHideOverlay();
  }

  showActionOverlay(props: ActionOverlayProps) {
    return this.root?.prompt.showActionOverlay(props);
  }

  showLetUsKnowAlert(onPositive: Handler, onNegative: Handler) {
    this.ask("let_us_know", onPositive, onNegative);
  }

  showFeedbackAlert(onPositive: Handler, onNegative: Handler) {
    this.ask("leave_feedback", onPositive, onNegative);
  }

  showVistTheStoreAlert(onPositive: Handler, onNegative: Handler) {
    this.ask("rate_in_store", onPositive, onNegative);
  }

  showStoreWebsite() {
    LinkProvider.openURL(LinkProvider.getKinetraDownloadWebsite(this.getApp().getPlatform()));
  }

  showFeedbackForm(incidentType: string) {
    // Goes through `startScreen`, so the form does not open within `QUIET_TIME` of another screen.
    this.startScreen("FeedbackView", { incidentType });
  }

  /**
   * Before `start` this does nothing, and `callback` is not called.
   */
  readonly requestMapSnapshot = (props: MapSnapshotProps, callback: (path: string) => void) =>
    this.mapSnapshots?.requestMapSnapshot(props, callback);

  readonly cancelMapSnapshot = (id: string) => this.mapSnapshots?.cancelMapSnapshot(id);

  private ask(
    subject: "let_us_know" | "leave_feedback" | "rate_in_store",
    onPositive: Handler,
    onNegative: Handler,
  ) {
    // The subject is part of the string keys: `leave_feedback` reads
    // `rating_flow__leave_feedback_title`. A new subject needs a title, a description and two
    // button texts under such keys.
    const strings = this.getApp().strings();
    Alert.alert(strings[`rating_flow__${subject}_title`], strings[`rating_flow__${subject}_description`], [
      { text: strings[`rating_flow__${subject}_negative_button`], onPress: onNegative },
      { text: strings[`rating_flow__${subject}_positive_button`], onPress: onPositive },
    ]);
  }

  private report(routeName: RouteName) {
    // Without an id nothing is tracked. That is also the case for the home screen until its first
    // tab is known.
    const id = routeName === HOME ? this.homeAnalyticsId : this.started().navigator.analyticsIdOf(routeName);
    if (id) this.getApp().getAnalytics().trackScreenView(id);
  }

  private stack() {
    return this.started().navigator.stack;
  }

  private started() {
    if (!this.root) throw new Error("KinetraUI: not started yet");
    return this.root;
  }
}
