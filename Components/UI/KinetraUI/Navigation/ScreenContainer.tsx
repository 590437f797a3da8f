import type { AppImpl } from "@framework";
import { memo, useEffect, useLayoutEffect, useRef, useState } from "react";
import { BackHandler, StyleSheet, View } from "react-native";
import { takeFocus } from "#phone/focus";
import { Presented } from "../Binding/Presented";
import { Theme } from "../Theme/Theme";
import { IsOnTop } from "./IsOnTop";
import type { ScreenClasses } from "./ScreenCode";
import type { ScreenStack, StackedScreen } from "./ScreenStack";

type Props = {
  app: AppImpl;
  stack: ScreenStack;
  screen: StackedScreen;
  classes: ScreenClasses;
  isOnTop: boolean;
  isLeaving: boolean;
  isFullscreen?: boolean;
};

/** One screen of the stack. It creates the presenter and keeps it until the screen is closed. */
export const ScreenContainer = memo((props: Props) => {
  const { app, stack, screen, classes, isOnTop, isLeaving, isFullscreen } = props;
  const { Presenter, View: Screen } = classes;
  const [presenter] = useState(() => new Presenter({ app, ...screen.params } as never));
  screen.presenter = presenter;

  // Read now, because a field on the new screen may take the focus.
  const [opener] = useState(() => document.activeElement);
  const page = useRef<View>(null);
  useLayoutEffect(() => {
    let giveBack = () => {};
    // Waits for the next frame, which lays the screen out anyway. Focusing now would do that twice.
    const frame = requestAnimationFrame(() => {
      giveBack = takeFocus(page.current!, opener);
    });
    return () => {
      cancelAnimationFrame(frame);
      giveBack();
    };
  }, [opener]);

  useEffect(() => {
    const backKey = BackHandler.addEventListener("hardwareBackPress", () => {
      const isOpen = stack.all().includes(screen);
      if (isOpen && presenter.onHardwareBack) return presenter.onHardwareBack();
      stack.close(screen.key);
      return true;
    });
    return () => {
      presenter.onExit?.();
      backKey.remove();
    };
  }, [presenter, stack, screen]);

  const hasMargins = Theme.isTablet && !isFullscreen;
  return (
    <View
      ref={page}
      role="main"
      tabIndex={-1}
      style={[
        hasMargins ? Theme.tabletPaddedContentStyle() : styles.screen,
        // A second tap on "Back", while the screen slides away, would close the next one.
        !isOnTop && styles.untouchable,
      ]}
    >
      <IsOnTop value={isOnTop}>
        <Presented presenter={presenter} presentedComponent={Screen} isLeaving={isLeaving} />
      </IsOnTop>
    </View>
  );
});

const styles = StyleSheet.create({
  /** Visible while the screen slides over another one. */
  screen: { flex: 1, boxShadow: "0 0 16px #00000033" },
  untouchable: { pointerEvents: "none" },
});
