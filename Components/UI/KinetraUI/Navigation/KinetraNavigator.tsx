/*
 * Creates the navigator and draws its stack of screens. `ScreenStack` holds the screens, and the
 * view subscribes to it, so a change to the stack leads to a new render without any props
 * changing. `useSlide` decides which screens are drawn and where, which can include one that has
 * already left the stack but is still sliding out.
 */
import type { AppImpl } from "@framework";
import { memo, useSyncExternalStore } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { ErrorBoundary } from "../Binding/ErrorBoundary";
import { KinetraSplashView } from "./KinetraSplashView";
import type { AllRoutes } from "./RouteEntry";
import { ScreenCode } from "./ScreenCode";
import { ScreenContainer } from "./ScreenContainer";
import { ScreenStack } from "./ScreenStack";
import type { RouteName } from "./Screens";
import { useSlide } from "./useSlide";

/** The stack of screens: `NavigatorView` draws it, the other functions change it. */
export function newKinetraNavigator(app: AppImpl, routes: AllRoutes) {
  // One instance is shared by the stack and the view, so both work with the same screen classes.
  const code = new ScreenCode(app, routes);
  return {
    app,
    routes,
    code,
    stack: new ScreenStack(code, routes),
    analyticsIdOf: (routeName: RouteName) => routes[routeName].analyticsId,
  };
}

export type KinetraNavigator = ReturnType<typeof newKinetraNavigator>;

type Props = { navigator: KinetraNavigator };

export const NavigatorView = memo(({ navigator: { app, routes, code, stack } }: Props) => {
  // Both methods are passed without their object, so they must not depend on the caller's `this`.
  // `all` has to return the same array until the stack changes, or React would keep rendering.
  const screens = useSyncExternalStore(stack.subscribe, stack.all);
  const { drawn, fingerHandlers, placeOf } = useSlide(stack, screens);
  // Stands after the hooks, which must run in the same order at every render.
  if (!screens.length) return <KinetraSplashView />;
  return (
    <View style={styles.stack} {...(app.getPlatform() === "ios" && fingerHandlers)}>
      {drawn.map((screen) => {
        // Compared with the stack and not with `drawn`, so a screen that is sliding out no longer
        // counts as the top one.
        const isOnTop = screen === screens.at(-1);
        // An error while rendering removes just this screen. If it was the last, the stack is
        // empty and the splash view appears.
        return (
          <Animated.View
            key={screen.key}
            aria-hidden={!isOnTop}
            style={[StyleSheet.absoluteFill, placeOf(screen)]}
          >
            <ErrorBoundary app={app} onError={() => stack.remove(screen)}>
              <ScreenContainer
                app={app}
                stack={stack}
                screen={screen}
                classes={code.get(screen.name)}
                isOnTop={isOnTop}
                isLeaving={!screens.includes(screen)}
                isFullscreen={routes[screen.name].options?.forceFullscreen}
              />
            </ErrorBoundary>
          </Animated.View>
        );
      })}
    </View>
  );
});

const styles = StyleSheet.create({ stack: { flex: 1 } });
