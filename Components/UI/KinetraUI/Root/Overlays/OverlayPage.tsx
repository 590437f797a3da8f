import { useEffect, useLayoutEffect, useRef } from "react";
import { BackHandler, StyleSheet, View, type ViewProps } from "react-native";
import { takeFocus } from "#phone/focus";

type Props = ViewProps & { leavesBackKey?: boolean };

/** Covers the screens: while it shows, neither Tab nor, unless it leaves that, the back key reaches them. */
export function OverlayPage({ leavesBackKey = false, style, ...props }: Props) {
  const page = useRef<View>(null);
  useLayoutEffect(() => takeFocus(page.current!), []);

  useEffect(() => {
    if (leavesBackKey) return;
    const backKey = BackHandler.addEventListener("hardwareBackPress", () => true);
    return () => backKey.remove();
  }, [leavesBackKey]);

  return <View {...props} ref={page} tabIndex={-1} aria-modal style={[styles.page, style]} />;
}

const styles = StyleSheet.create({ page: { ...StyleSheet.absoluteFill, outlineWidth: 0 } });
