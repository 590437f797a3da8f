/*
 * Pads the bottom of a view by as much as the keyboard will cover, measured whenever the keyboard
 * announces a new frame.
 */
import { useEffect, useRef, useState } from "react";
import type { KeyboardAvoidingViewProps } from "react-native";
import { View } from "react-native-web";
import { getScreen } from "../places/screen";
import { Keyboard } from "./Keyboard";

/** Keeps its content above the keyboard. */
export function KeyboardAvoidingView(props: KeyboardAvoidingViewProps) {
  const {
    behavior,
    enabled = true,
    keyboardVerticalOffset = 0,
    contentContainerStyle,
    style,
    ...rest
  } = props;
  const host = useRef<View>(null);
  const [covered, setCovered] = useState(0);

  useEffect(() => {
    const listener = Keyboard.addListener("keyboardWillChangeFrame", ({ endCoordinates: keyboard }) => {
      const view = (host.current as unknown as HTMLElement).getBoundingClientRect();
      const keyboardTop = getScreen().getBoundingClientRect().top + keyboard.screenY;
      // A view that ends at 844 with the keyboard's top at 544 gets 300, plus the offset. One that
      // ends higher up gets no negative padding.
      setCovered(keyboard.height ? Math.max(0, view.bottom - keyboardTop + keyboardVerticalOffset) : 0);
    });
    return () => listener.remove();
  }, [keyboardVerticalOffset]);

  // The covered height is tracked even while disabled, and just not applied.
  return <View ref={host} {...rest} style={[style, enabled && covered > 0 && { paddingBottom: covered }]} />;
}
