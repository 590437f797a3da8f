/*
 * Shows a spinner that follows the finger when the scroll view is pulled down, and asks the app to
 * refresh if the pull was long enough. `watchPull` reports the distance, which is kept in
 * `pulled`. The app's `refreshing` decides whether the spinner stays after the release.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import type { ColorValue, RefreshControlProps, ViewStyle } from "react-native";
import { ActivityIndicator, StyleSheet, View } from "react-native-web";
import { getPlatform } from "../../platform";
import { watchPull } from "./pull";

const SIZE = 40;
/** Distance of the spinner from the top while refreshing. `FARTHEST` is how far it can be pulled. */
const SHOWN = 16;
const FARTHEST = 56;
/** How far a finger has to pull, in points. */
const ENOUGH = 140;

type Colours = { colour?: ColorValue; disc?: ColorValue };

const coloursOf = ({ tintColor, colors, progressBackgroundColor }: RefreshControlProps): Colours =>
  getPlatform() === "ios" ? { colour: tintColor } : { colour: colors?.[0], disc: progressBackgroundColor };

/** An element without height at the top of the scroll view. */
export function RefreshControl(props: RefreshControlProps) {
  const { refreshing, onRefresh, enabled = true, progressViewOffset = 0 } = props;
  const host = useRef<View>(null);
  const [pulled, setPulled] = useState(0);

  // While a refresh is running, no further pull is allowed.
  const isAllowed = useEffectEvent(() => enabled && !refreshing);
  // At 139 the spinner just goes back; from 140 on the app is asked.
  const release = useEffectEvent((distance: number) => {
    setPulled(0);
    if (distance >= ENOUGH) onRefresh?.();
  });

  useEffect(() => {
    // The parent is taken as the scroller, so this element must be its direct child.
    const scroller = (host.current as unknown as HTMLElement).parentElement as HTMLElement;
    return watchPull(scroller, {
      isAllowed: () => isAllowed(),
      onPull: setPulled,
      onRelease: (distance) => release(distance),
    });
  }, []);

  // On iOS `disc` is not set, so it is white there.
  const { colour = "#567a00", disc = "#fff" } = coloursOf(props);
  const hidden = -SIZE - 4;
  // Hidden is -44. A pull of 100 gives 6, one of 140 gives 26, and from 200 on it stays at 56.
  const top = pulled ? Math.min(hidden + pulled / 2, FARTHEST) : refreshing ? SHOWN : hidden;
  // The offset is left out while hidden, or a large one would push the spinner into view. During a
  // pull there is no transition, so that it keeps up with the finger.
  const motion = {
    transform: [{ translateY: top === hidden ? hidden : top + progressViewOffset }],
    transition: pulled ? "none" : "transform 0.2s, visibility 0.2s",
    visibility: top === hidden ? "hidden" : "visible",
  } as ViewStyle;

  return (
    <View ref={host} style={styles.pull as ViewStyle}>
      <View style={[styles.spinner, { backgroundColor: disc }, motion]}>
        <ActivityIndicator animating={refreshing || pulled > 0} color={colour} />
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
    boxShadow: "0 1px 4px #0005",
  },
});
