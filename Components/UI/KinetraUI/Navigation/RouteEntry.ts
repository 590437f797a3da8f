import type { Presenter, PresenterAndView } from "../Binding/Presenter";

/** Built from the app and the parameters that the screen was started with. */
export type PresenterClass = new (parts: never) => Presenter;
export type ViewClass = PresenterAndView["presentedViewClass"];

/** Asked when the screen is first opened, so that its code can be loaded then. */
type Provider<Class> = () => Class | Promise<Class>;

export type RouteEntry = {
  presenter: Provider<PresenterClass>;
  view: Provider<ViewClass>;
  /** The name under which visits are counted. */
  analyticsId: string;
  options?: {
    /** No margins on tablets. */
    forceFullscreen?: boolean;
    animationDisabled?: boolean;
  };
};

/** By route name. The first route is the one that the app starts on. */
export type RouteTable = Record<string, RouteEntry>;
