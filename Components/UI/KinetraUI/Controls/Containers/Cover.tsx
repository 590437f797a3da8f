import { useLayoutEffect, useRef } from "react";
import { StyleSheet, View, type ViewProps } from "react-native";
import { coverBelow } from "#phone/cover";
import { takeFocus } from "#phone/focus";

/** While it is shown, everything below is out of reach for fingers, keyboard and screen readers. */
export function Cover({ style, ...props }: ViewProps) {
  const view = useRef<View>(null);

  useLayoutEffect(() => {
    const giveFocusBack = takeFocus(view.current!);
    const uncover = coverBelow(view.current!);
    return () => {
      uncover();
      giveFocusBack();
    };
  }, []);

  return <View {...props} ref={view} tabIndex={-1} style={[styles.cover, style]} />;
}

const styles = StyleSheet.create({ cover: { ...StyleSheet.absoluteFill, zIndex: 1, outlineWidth: 0 } });
