import { useLayoutEffect, useState } from "react";
import { Animated, PanResponder, StyleSheet } from "react-native";
import { Theme } from "../Theme/Theme";
import type { ScreenStack, StackedScreen } from "./ScreenStack";

type Screens = readonly StackedScreen[];

type Movement = {
  screen: StackedScreen;
  /** 0 is the screen's place, 1 is beyond the right edge. Without `to`, the screen follows the finger. */
  from?: 1;
  to?: 0 | 1;
};

type Shown = { screens: Screens; drawn: Screens; movement: Movement | null };

const SPRING = { stiffness: 1000, damping: 500, mass: 3, overshootClamping: true };
const REST = { restDisplacementThreshold: 0.02, restSpeedThreshold: 0.02 };

/** From here a finger can drag the screen away. In points. */
const EDGE = 50;
const SLACK = 5;
/** A quick finger needs to move less far. In milliseconds. */
const AHEAD = 300;

const still = (screens: Screens): Shown => ({ screens, drawn: screens, movement: null });

function change(before: Screens, screens: Screens): Shown {
  const [former, top] = [before.at(-1), screens.at(-1)];
  if (!former || !top || former === top) return still(screens);
  const isBack = before.includes(top);
  const screen = isBack ? former : top;
  if (screen.isStill) return still(screens);
  if (isBack) return { screens, drawn: [...screens, former], movement: { screen, to: 1 } };
  const drawn = screens.includes(former) ? screens : [former, ...screens];
  return { screens, drawn, movement: { screen, from: 1, to: 0 } };
}

/** Screens slide in from the right, and out again. On iOS, a finger can drag the top one away. */
export function useSlide(stack: ScreenStack, screens: Screens) {
  const [away] = useState(() => new Animated.Value(0));
  const [shown, setShown] = useState(() => still(screens));
  if (shown.screens !== screens) setShown(change(shown.screens, screens));
  const { drawn, movement } = shown;

  useLayoutEffect(() => {
    if (!movement) away.setValue(0);
    if (movement?.from) away.setValue(movement.from);
    if (movement?.to === undefined) return;
    const config = { ...SPRING, ...REST, toValue: movement.to, useNativeDriver: true, isInteraction: true };
    const slide = Animated.spring(away, config);
    slide.start(({ finished }) => finished && setShown((last) => still(last.screens)));
    return () => slide.stop();
  }, [away, movement]);

  const [finger] = useState(() => {
    const move = (to?: 0) =>
      setShown((last) => ({ ...last, movement: { screen: last.screens.at(-1)!, to } }));
    return PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { moveX, dx, dy }) =>
        moveX - dx < EDGE &&
        dx > SLACK &&
        dx > Math.abs(dy) &&
        stack.all().length > 1 &&
        stack.top()!.isDragBackEnabled,
      onPanResponderGrant: () => move(),
      onPanResponderMove: (_, { dx }) => away.setValue(Math.max(0, dx / Theme.realScreenWidth)),
      onPanResponderRelease: (_, { dx, vx }) =>
        dx + AHEAD * vx > Theme.realScreenWidth / 2 ? stack.back() : move(0),
      onPanResponderTerminate: () => move(0),
    });
  });

  const below = movement && drawn[drawn.indexOf(movement.screen) - 1];
  const shift = (inPlace: string, whenAway: string) => ({
    transform: [{ translateX: away.interpolate({ inputRange: [0, 1], outputRange: [inPlace, whenAway] }) }],
  });

  return {
    drawn,
    fingerHandlers: finger.panHandlers,
    placeOf(screen: StackedScreen) {
      if (screen === movement?.screen) return shift("0%", "100%");
      if (screen === below) return shift("-30%", "0%");
      return screen === drawn.at(-1) ? undefined : styles.hidden;
    },
  };
}

const styles = StyleSheet.create({ hidden: { display: "none" } });
