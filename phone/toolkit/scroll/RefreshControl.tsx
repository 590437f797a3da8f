import { useEffect, useEffectEvent, useRef, useState } from "react";
import type { RefreshControlProps, ViewStyle } from "react-native";
import { ActivityIndicator, StyleSheet, View } from "react-native-web";
import { watchPull } from "./pull";

const SIZE = 40;
/** Where the spinner stands while the list refreshes, and the farthest that it can be pulled. */
const SHOWN = 16;
const FARTHEST = 56;
/** A finger has to pull this far to refresh. */
const ENOUGH = 140;

/** Lies without height at the top of its scroll view. */
export function RefreshControl(props: RefreshControlProps) {
  const { refreshing, onRefresh, enabled = true, colors, tintColor, progressViewOffset = 0 } = props;
  const host = useRef<View>(null);
  const [pulled, setPulled] = useState(0);

  const isAllowed = useEffectEvent(() => enabled && !refreshing);
  const release = useEffectEvent((distance: number) => {
    setPulled(0);
    if (distance >= ENOUGH) onRefresh?.();
  });

  useEffect(() => {
    const scroller = (host.current as unknown as HTMLElement).parentElement as HTMLElement;
    return watchPull(scroller, {
      isAllowed: () => isAllowed(),
      onPull: setPulled,
      onRelease: (distance) => release(distance),
    });
  }, []);

  const hidden = -SIZE - 4;
  const top = pulled ? Math.min(hidden + pulled / 2, FARTHEST) : refreshing ? SHOWN : hidden;
  const motion = {
    transform: [{ translateY: top === hidden ? hidden : top + progressViewOffset }],
    transition: pulled ? "none" : "transform 0.2s, visibility 0.2s",
    visibility: top === hidden ? "hidden" : "visible",
  } as ViewStyle;

  return (
    <View ref={host} style={styles.pull as ViewStyle}>
      <View style={[styles.spinner, motion]}>
        <ActivityIndicator
          animating={refreshing || pulled > 0}
          color={colors?.[0] ?? tintColor ?? "#567a00"}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  pull: {
    position: "sticky" as "relative",
    top: 0,
    height: 0,
    zIndex: 20,
    alignItems: "center",
    pointerEvents: "none",
  },
  spinner: {
    position: "absolute",
    top: 0,
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#fff",
    boxShadow: "0 1px 4px #0005",
  },
});
