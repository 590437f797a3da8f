import { useEffect, useRef } from "react";
import { BackHandler, StyleSheet, View, type ViewProps } from "react-native";

/** Covers the screens: while it shows, neither Tab nor the back key reaches them. */
export function OverlayPage({ style, ...props }: ViewProps) {
  const page = useRef<View>(null);
  useEffect(() => {
    page.current?.focus();
    const backKey = BackHandler.addEventListener("hardwareBackPress", () => true);
    return () => backKey.remove();
  }, []);
  return <View {...props} ref={page} tabIndex={-1} aria-modal style={[styles.page, style]} />;
}

const styles = StyleSheet.create({ page: { ...StyleSheet.absoluteFill, outlineWidth: 0 } });
