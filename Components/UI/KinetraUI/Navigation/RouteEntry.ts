import type { AppImpl } from "@framework";
import type { Presenter, ViewClass } from "../Binding/Presenter";
import type { RouteName, Screens } from "./Screens";

/** Gets the app, and the parameters that the screen is started with. */
export type PresenterClass<Params extends object, Props extends object = object> = new (
  parts: { app: AppImpl } & Params,
) => Presenter<Props>;

/** Called when the screen is first opened, so that its code can be loaded then. */
type Provider<Class> = () => Class | Promise<Class>;

type Look = {
  /** The screen's name in analytics. */
  analyticsId: string;
  options?: {
    /** Without margins on tablets. */
    forceFullscreen?: boolean;
    animationDisabled?: boolean;
  };
};

/** Use `screen` to make one. */
export type RouteEntry<Params extends object = never> = Look & {
  presenter: Provider<PresenterClass<Params>>;
  view: Provider<ViewClass>;
};

export type RouteTable = { [Name in RouteName]?: RouteEntry<Screens[Name]> };

export type AllRoutes = Record<RouteName, RouteEntry>;

type Screen<Params extends object, Props extends object> = Look & {
  presenter: Provider<PresenterClass<NoInfer<Params>, Props>>;
  view: Provider<ViewClass<NoInfer<Props>>>;
};

/** The type checker makes sure that the presenter gets the route's parameters and provides all props of the view. */
export const screen = <Params extends object, Props extends object>(entry: Screen<Params, Props>) =>
  entry as unknown as RouteEntry<Params>;
