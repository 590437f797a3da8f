/*
 * Lays a grey gradient over the whole picker as one path, out of which the even-odd rule cuts a
 * round hole for each ringed icon and a band for the texts. The rings are ordinary views placed on
 * the same circles. Touches pass through to what lies below.
 */
import { useId } from "react";
import { StyleSheet, View } from "react-native";
import Svg, { Defs, LinearGradient, Path, Stop } from "react-native-svg";
import { PICKER_HEIGHT, ROW_HEIGHT } from "./rowPlaces";

type PickerMaskProps = { width: number; leftRing?: string; rightRing?: string };

/**
 * The middle is at 64, so the band of the middle row runs from 40 to 88.
 */
const MIDDLE = PICKER_HEIGHT / 2;
const TOP = MIDDLE - ROW_HEIGHT / 2;
/** Of the icons, from the edge beside them. */
const ICON = 36;
const TEXT = 62;
const RADIUS = 23;
const RING = 2 * RADIUS;

/**
 * Two half circles, there and back: `hole(36)` starts at x 13 and turns at 59. The text band
 * starts at 62, and the two must not overlap, because even-odd would fill the overlap again.
 */
const hole = (x: number) =>
  `M${x - RADIUS} ${MIDDLE}a${RADIUS} ${RADIUS} 0 1 0 ${RING} 0a${RADIUS} ${RADIUS} 0 1 0 ${-RING} 0`;

/** Darkens all but the middle row, whose icons it rings. */
export function PickerMask({ width, leftRing, rightRing }: PickerMaskProps) {
  const id = useId();
  // With a width of 300 the band ends at 238 beside a right icon, and at 300 without one.
  const right = rightRing ? width - TEXT : width;
  const text = `M${TEXT} ${TOP}H${right}V${TOP + ROW_HEIGHT}H${TEXT}Z`;
  const holes = [hole(ICON), text, rightRing ? hole(width - ICON) : ""].join("");
  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      <Svg width={width} height={PICKER_HEIGHT}>
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor="#444444" />
            <Stop offset="0.3" stopColor="#444444" stopOpacity="0.6" />
            <Stop offset="0.7" stopColor="#444444" stopOpacity="0.6" />
            <Stop offset="1" stopColor="#444444" />
          </LinearGradient>
        </Defs>
        <Path d={`M0 0H${width}V${PICKER_HEIGHT}H0Z${holes}`} fillRule="evenodd" fill={`url(#${id})`} />
      </Svg>
      {leftRing && <View style={[styles.ring, { left: ICON - RADIUS, borderColor: leftRing }]} />}
      {rightRing && <View style={[styles.ring, { left: width - ICON - RADIUS, borderColor: rightRing }]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: {
    position: "absolute",
    top: MIDDLE - RADIUS,
    width: RING,
    height: RING,
    borderRadius: RADIUS,
    borderWidth: 2,
  },
});
