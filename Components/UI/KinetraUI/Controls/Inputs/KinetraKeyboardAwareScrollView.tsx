/*
 * Keeps a given input visible while the keyboard is up. A keyboard event stores the keyboard's top
 * and height as state, the next drawing adds empty space below the content, and an effect then
 * measures the input and scrolls by the part that is covered.
 */
import { type Component, type RefObject, useEffect, useEffectEvent, useRef, useState } from "react";
import { findNodeHandle, Keyboard, ScrollView, type ScrollViewProps, UIManager, View } from "react-native";

type WatchedInput = Component & { isFocused(): boolean };

export type KinetraKeyboardAwareScrollViewProps = ScrollViewProps & {
  /** The input that must stay in view. */
  input: RefObject<WatchedInput | null>;
};

const MARGIN = 20;

/**
 * Wraps the callback of `measure` in a promise. `pageY` counts from the top of the page and not of
 * the scrolled content, so the result can be compared with the keyboard's top.
 */
const getBottom = (view: Component) =>
  new Promise<number>((resolve) =>
    UIManager.measure(findNodeHandle(view) as number, (_x, _y, _width, height, _pageX, pageY) =>
      resolve(pageY + height),
    ),
  );

/** Scrolls so that the keyboard does not cover the input, if that has the focus. */
export function KinetraKeyboardAwareScrollView({ input, ...props }: KinetraKeyboardAwareScrollViewProps) {
  const { children, onScroll } = props;
  const scroll = useRef<ScrollView>(null);
  const offset = useRef(0);
  const [keyboard, setKeyboard] = useState<{ top: number; height: number } | null>(null);

  useEffect(() => {
    const shown = Keyboard.addListener("keyboardDidShow", ({ endCoordinates: { screenY, height } }) =>
      setKeyboard({ top: screenY, height }),
    );
    const hidden = Keyboard.addListener("keyboardDidHide", () => setKeyboard(null));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);

  // With the input's bottom at 780, the keyboard's top at 500 and an offset of 100, 780 + 20 - 500
  // = 300 is covered, so it scrolls to 400. An input that already fits stays where it is.
  const lift = useEffectEvent(async (top: number) => {
    if (!input.current?.isFocused()) return;
    const covered = (await getBottom(input.current)) + MARGIN - top;
    if (covered > 0) scroll.current?.scrollTo({ y: offset.current + covered });
  });

  // Runs after the extra space is drawn; without that space, an input at the end of the page could
  // not scroll far enough.
  useEffect(() => {
    if (keyboard) void lift(keyboard.top);
  }, [keyboard]);

  return (
    <ScrollView
      {...props}
      ref={scroll}
      onScroll={(event) => {
        offset.current = event.nativeEvent.contentOffset.y;
        onScroll?.(event);
      }}
    >
      {children}
      {keyboard && <View style={{ height: keyboard.height + MARGIN }} />}
    </ScrollView>
  );
}
