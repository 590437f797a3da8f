import { useEffect, useState } from "react";
import { BackHandler, StyleSheet, View } from "react-native";
import type { AppImpl } from "../../../Frameworks";
import { Presented } from "../Binding/Presented";
import { Theme } from "../Theme/Theme";
import type { ScreenClasses } from "./ScreenCode";
import type { ScreenStack, StackParams } from "./ScreenStack";

type Props = {
  app: AppImpl;
  stack: ScreenStack;
  classes: ScreenClasses;
  route: { key: string; params?: StackParams };
  isFullscreen?: boolean;
};

/** One screen of the stack. Its presenter lives as long as it does. */
export function ScreenContainer({ app, stack, classes, route, isFullscreen }: Props) {
  const { Presenter, View: Screen } = classes;
  const { key } = route;
  const screen = route.params?.screen;
  const [presenter] = useState(() => new Presenter({ app, ...stack.params.get(screen) } as never));

  useEffect(() => {
    const backKey = BackHandler.addEventListener("hardwareBackPress", () => {
      if (presenter.onHardwareBack) return presenter.onHardwareBack();
      stack.back(key);
      return true;
    });
    return () => {
      presenter.onExit?.();
      backKey.remove();
      stack.params.delete(screen);
    };
  }, [presenter, stack, key, screen]);

  const hasMargins = Theme.isTablet && !isFullscreen;
  return (
    <View style={hasMargins ? Theme.tabletPaddedContentStyle() : styles.screen}>
      <Presented presenter={presenter} presentedComponent={Screen} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
