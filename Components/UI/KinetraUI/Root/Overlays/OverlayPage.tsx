import { useEffect, useRef } from "react";
import { StyleSheet, View, type ViewProps } from "react-native";

/** Takes the focus when it shows, so that Tab goes on to its buttons and not to those below. */
export function OverlayPage({ style, ...props }: ViewProps) {
  const page = useRef<View>(null);
  useEffect(() => page.current?.focus(), []);
  return <View {...props} ref={page} tabIndex={-1} aria-modal style={[styles.page, style]} />;
}

const styles = StyleSheet.create({ page: { ...StyleSheet.absoluteFill, outlineWidth: 0 } });
