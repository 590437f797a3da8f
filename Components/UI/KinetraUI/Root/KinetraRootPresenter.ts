/*
 * Builds what lives as long as the app's root: the navigator, the loader, the prompt overlay and
 * the watchers for devices and for returns to the foreground. The constructor only connects these
 * parts, and the watchers start once the presenter is bound. The root view receives the navigator,
 * both overlays and the current extensions as its props.
 */
import type { AppImpl } from "@framework";
import { BasePresenter } from "../Binding/BasePresenter";
import { type PresenterAndView, presenterAndView } from "../Binding/Presenter";
import type { FeatureComponent } from "../FeatureComponent";
import { GenericRoutes } from "../Navigation/GenericRoutes";
import { type KinetraNavigator, newKinetraNavigator } from "../Navigation/KinetraNavigator";
import type { AllRoutes } from "../Navigation/RouteEntry";
import { DeviceWatch } from "./Devices/DeviceWatch";
import { ForegroundSync } from "./ForegroundSync";
import { KinetraMigrationView } from "./Migration/KinetraMigrationView";
import { KinetraActionOverlayPresenter } from "./Overlays/KinetraActionOverlayPresenter";
import { KinetraRootOverlayPresenter } from "./Overlays/KinetraRootOverlayPresenter";
import { KinetraRootOverlayView } from "./Overlays/KinetraRootOverlayView";
import { RootExtensions } from "./RootExtensions";

export type RootProps = {
  kinetraNavigator: KinetraNavigator;
  rootOverlay: PresenterAndView;
  actionOverlay: PresenterAndView;
  rootExtensions: ReturnType<RootExtensions["all"]>;
};

/** A feature's route replaces a generic one with the same name. */
export function mergeRoutes(app: AppImpl) {
  const features = app.getFeatures() as FeatureComponent[];
  // Later arguments win, so between two features with the same route name the later feature
  // counts. The empty target keeps `GenericRoutes` itself unchanged.
  return Object.assign({} as AllRoutes, GenericRoutes, ...features.map((feature) => feature.routes()));
}

/** Everything outside the screens: prompts, the loader, firmware updates and more. */
export class KinetraRootPresenter extends BasePresenter<RootProps> {
  readonly navigator: KinetraNavigator;
  /**
   * Gets the `present` function itself, not the result of a call.
   */
  readonly extensions = new RootExtensions(this.present);
  readonly loader: KinetraRootOverlayPresenter;
  readonly prompt: KinetraActionOverlayPresenter;
  private readonly rootOverlay: PresenterAndView;
  private readonly actionOverlay: PresenterAndView;
  private readonly foregroundSync: ForegroundSync;
  private readonly deviceWatch: DeviceWatch;

  constructor({ app }: { app: AppImpl }) {
    super({ app });
    this.navigator = newKinetraNavigator(app, mergeRoutes(app));
    this.loader = new KinetraRootOverlayPresenter({ app });
    this.prompt = new KinetraActionOverlayPresenter({ app });
    // Each pair is made once and kept, so `presentedData` hands out the same objects every time.
    this.rootOverlay = presenterAndView(this.loader, KinetraRootOverlayView);
    this.actionOverlay = presenterAndView(this.prompt, KinetraMigrationView);
    this.foregroundSync = new ForegroundSync(app);
    // Must come after `prompt` is created, because firmware updates are shown in that same
    // overlay.
    this.deviceWatch = new DeviceWatch(app, this.prompt);
  }

  presentedData(): RootProps {
    return {
      kinetraNavigator: this.navigator,
      rootOverlay: this.rootOverlay,
      actionOverlay: this.actionOverlay,
      rootExtensions: this.extensions.all(),
    };
  }

  /**
   * The device watch observes the connectors at once, while the foreground sync first waits for
   * the splash screen to go. Neither is awaited, so binding is not held up.
   */
  protected override onBound() {
    this.deviceWatch.start();
    void this.foregroundSync.start();
  }
}
