import type { AppImpl } from "@framework";
import { DefaultTheme, NavigationContainer } from "@react-navigation/native";
import { createStackNavigator, type StackNavigationOptions } from "@react-navigation/stack";
import { memo, useSyncExternalStore } from "react";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { KinetraSplashView } from "./KinetraSplashView";
import type { AllRoutes } from "./RouteEntry";
import { ScreenCode } from "./ScreenCode";
import { ScreenContainer } from "./ScreenContainer";
import { ScreenStack, type StackParams } from "./ScreenStack";
import type { RouteName } from "./Screens";

const SCREEN_OPTIONS: StackNavigationOptions = {
  headerShown: false,
  cardOverlayEnabled: false,
  cardStyle: { flex: 1 },
};

/** Only its headers leave room for the phone's bars, and the screens have none. Without this it measures the bars. */
const NO_INSETS = { top: 0, right: 0, bottom: 0, left: 0 };

/** Transparent, because the root view draws the background of all screens. */
const THEME = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: "transparent" } };

/** The stack of screens: `NavigatorView` draws it, the other functions change it. */
export function newKinetraNavigator(app: AppImpl, routes: AllRoutes) {
  const code = new ScreenCode(routes);
  const stack = new ScreenStack(code);
  const Stack = createStackNavigator<Record<RouteName, StackParams | undefined>>();
  const isIos = app.getPlatform() === "ios";

  const names = Object.keys(routes) as RouteName[];
  const screens = names.map((name) => {
    const { options = {} } = routes[name];
    return (
      <Stack.Screen
        key={name}
        name={name}
        options={({ route: { params } }) => ({
          animation: options.animationDisabled || params?.isStill ? "none" : "slide_from_right",
          gestureEnabled: isIos && params?.gesturesEnabled !== false,
        })}
      >
        {({ route }) => (
          <ScreenContainer
            app={app}
            stack={stack}
            classes={code.get(name)}
            route={route}
            isFullscreen={options.forceFullscreen}
          />
        )}
      </Stack.Screen>
    );
  });

  return {
    Stack,
    screens,
    stack,
    analyticsIdOf: (routeName: RouteName) => routes[routeName].analyticsId,
  };
}

export type KinetraNavigator = ReturnType<typeof newKinetraNavigator>;

type Props = { navigator: KinetraNavigator };

export const NavigatorView = memo(({ navigator: { Stack, screens, stack } }: Props) => {
  const first = useSyncExternalStore(stack.observeFirst, stack.getFirst);
  if (!first) return <KinetraSplashView />;
  return (
    <SafeAreaInsetsContext value={NO_INSETS}>
      <NavigationContainer
        ref={stack.navigator}
        initialState={{ routes: [{ name: first, params: { isStill: true } }] }}
        theme={THEME}
        onReady={() => stack.onMounted()}
        documentTitle={{ enabled: false }}
      >
        <Stack.Navigator screenOptions={SCREEN_OPTIONS}>{screens}</Stack.Navigator>
      </NavigationContainer>
    </SafeAreaInsetsContext>
  );
});
