import type { AppImpl } from "@framework";
import type { Presenter, ViewClass } from "../Binding/Presenter";
import type { RouteName, Screens } from "./Screens";

/** Built from the app and the parameters that the screen was started with. */
export type PresenterClass<Params extends object, Props extends object = object> = new (
  parts: { app: AppImpl } & Params,
) => Presenter<Props>;

/** Asked when the screen is first opened, so that its code can be loaded then. */
type Provider<Class> = () => Class | Promise<Class>;

type Look = {
  /** The name under which visits are counted. */
  analyticsId: string;
  options?: {
    /** No margins on tablets. */
    forceFullscreen?: boolean;
    animationDisabled?: boolean;
  };
};

/** Made by `screen`. */
export type RouteEntry<Params extends object = never> = Look & {
  presenter: Provider<PresenterClass<Params>>;
  view: Provider<ViewClass>;
};

export type RouteTable = { [Name in RouteName]?: RouteEntry<Screens[Name]> };

/** The screens of the whole app. The first is the one that it starts on. */
export type AllRoutes = Record<RouteName, RouteEntry>;

type Screen<Params extends object, Props extends object> = Look & {
  presenter: Provider<PresenterClass<NoInfer<Params>, Props>>;
  view: Provider<ViewClass<NoInfer<Props>>>;
};

/** A screen's entry in a table of routes: its presenter takes the route's parameters and presents all that its view needs. */
export const screen = <Params extends object, Props extends object>(entry: Screen<Params, Props>) =>
  entry as unknown as RouteEntry<Params>;
