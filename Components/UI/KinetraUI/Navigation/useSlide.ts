import { useLayoutEffect, useState } from "react";
import { Animated, PanResponder, StyleSheet } from "react-native";
import { isOnMovedRow, isSelectingText } from "#phone/touch";
import { Theme } from "../Theme/Theme";
import type { ScreenStack, StackedScreen } from "./ScreenStack";

type Screens = readonly StackedScreen[];

type Movement = {
  screen: StackedScreen;
  /** 0 is the screen's place, 1 is beyond the right edge. */
  away: Animated.Value;
  /** Where it slides. Without it, the screen follows the finger. */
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
/** A finger that has not moved for so long is no longer quick. In milliseconds. */
const PAUSE = 100;

const still = (screens: Screens): Shown => ({ screens, drawn: screens, movement: null });

function change({ screens: before, movement }: Shown, screens: Screens): Shown {
  const [former, top] = [before.at(-1), screens.at(-1)];
  if (!former || !top || former === top) return still(screens);
  const isBack = before.includes(top);
  const screen = isBack ? former : top;
  if (screen.isStill) return still(screens);
  if (isBack) {
    const away = movement?.screen === screen ? movement.away : new Animated.Value(0);
    return { screens, drawn: [...screens, screen], movement: { screen, away, to: 1 } };
  }
  const drawn = screens.includes(former) ? screens : [former, ...screens];
  return { screens, drawn, movement: { screen, away: new Animated.Value(1), to: 0 } };
}

const shift = ({ away }: Movement, inPlace: string, whenAway: string) => ({
  transform: [{ translateX: away.interpolate({ inputRange: [0, 1], outputRange: [inPlace, whenAway] }) }],
});

/** Screens slide in from the right, and out again. On iOS, a finger can drag the top one away. */
export function useSlide(stack: ScreenStack, screens: Screens) {
  const [shown, setShown] = useState(() => still(screens));
  if (shown.screens !== screens) setShown(change(shown, screens));
  const { drawn, movement } = shown;

  useLayoutEffect(() => {
    if (movement?.to === undefined) return;
    const config = { ...SPRING, ...REST, toValue: movement.to, useNativeDriver: true, isInteraction: true };
    const slide = Animated.spring(movement.away, config);
    slide.start(
      ({ finished }) =>
        finished && setShown((last) => (last.movement === movement ? still(last.screens) : last)),
    );
    return () => slide.stop();
  }, [movement]);

  const [finger] = useState(() => {
    let drag: Movement;
    /** The stack as the finger found it. The drag ends when another screen opens or closes. */
    let found: Screens;
    let movedAt = 0;
    let movesOther = false;
    const slideBack = () =>
      setShown((last) => (last.movement === drag ? { ...last, movement: { ...drag, to: 0 } } : last));

    return PanResponder.create({
      onStartShouldSetPanResponderCapture(event) {
        movesOther = isOnMovedRow(event) || isSelectingText(event);
        return false;
      },
      onMoveShouldSetPanResponderCapture: (_, { moveX, dx, dy }) =>
        !movesOther &&
        moveX - dx < EDGE &&
        dx > SLACK &&
        dx > Math.abs(dy) &&
        stack.all().length > 1 &&
        stack.top()!.isDragBackEnabled,
      onPanResponderGrant() {
        found = stack.all();
        drag = { screen: found.at(-1)!, away: new Animated.Value(0) };
        setShown({ screens: found, drawn: found, movement: drag });
      },
      onPanResponderMove({ nativeEvent }, { dx }) {
        movedAt = nativeEvent.timestamp;
        if (stack.all() === found) drag.away.setValue(Math.max(0, dx / Theme.realScreenWidth));
      },
      onPanResponderRelease({ nativeEvent }, { dx, vx }) {
        const speed = nativeEvent.timestamp - movedAt < PAUSE ? vx : 0;
        const isFar = dx + AHEAD * speed > Theme.realScreenWidth / 2;
        if (isFar && stack.all() === found) stack.close();
        else slideBack();
      },
      onPanResponderTerminate: slideBack,
    });
  });

  const below = movement && drawn[drawn.indexOf(movement.screen) - 1];

  return {
    drawn,
    fingerHandlers: finger.panHandlers,
    placeOf(screen: StackedScreen) {
      if (movement && screen === movement.screen) return shift(movement, "0%", "100%");
      if (movement && screen === below) return shift(movement, "-30%", "0%");
      return screen === drawn.at(-1) ? undefined : styles.hidden;
    },
  };
}

const styles = StyleSheet.create({ hidden: { display: "none" } });
