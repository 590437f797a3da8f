/*
 * Draws progress towards a goal as a ring, with a second lap on top once the goal is exceeded. The
 * percentage is first cleaned and split into `fill` and `excess`, from which `getParts` makes the
 * list of arcs. That list goes either to `ringPicture`, which yields a single image, or to
 * `renderParts`, which draws SVG strokes. Both ways share the label, the children and the flag.
 */
import { formatPercentage } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { pictures } from "@ui/Pictures/pictures";
import type { ReactNode } from "react";
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import Svg, { Circle, G } from "react-native-svg";
import { toRadians } from "../Drawing/geometry";
import { RingStroke } from "./RingStroke";
import { ringPicture } from "./ringPicture";
import {
  cleanPercentage,
  getRingPoint,
  type Ring,
  type RingPart,
  type RingShape,
  splitProgress,
} from "./ringShape";

export type KinetraGoalRingProps = {
  /** In percent of the goal; can exceed 100. */
  fillPercentage: number;
  size?: number;
  lineWidth?: number;
  goalStartColor?: string;
  goalEndColor?: string;
  exceedsStartColor?: string;
  exceedsEndColor?: string;
  backgroundStartColor?: string;
  backgroundEndColor?: string;
  /** In degrees: with 0 the ring fills from the top, with 90 from the right. */
  rotation?: number;
  shape?: RingShape;
  /**
   * Also a condition for the simpler picture, which has no such point.
   */
  hideValuePoint?: boolean;
  useSimplifiedCircle?: boolean;
  /**
   * The flag appears from 100 percent on and stays beyond it.
   */
  showAchievementFlag?: boolean;
  /** Drawn in the middle. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

const BLACK = "#000000";

export class KinetraGoalRing extends PureComponent<KinetraGoalRingProps> {
  /**
   * The order is the painting order. With 150 percent, `fill` is 100 and `excess` is 50: the
   * background is dropped, as the full first lap hides it, and the excess lies on top.
   */
  private getParts(fill: number, excess: number): RingPart[] {
    const { goalStartColor = BLACK, goalEndColor = BLACK } = this.props;
    const { exceedsStartColor = BLACK, exceedsEndColor = BLACK } = this.props;
    const { backgroundStartColor = BLACK, backgroundEndColor = BLACK } = this.props;
    const parts = [
      { role: "fullCircle", part: excess ? 0 : 100, start: backgroundStartColor, end: backgroundEndColor },
      { role: "partialCircle", part: fill, start: goalStartColor, end: goalEndColor },
      { role: "exceedsCircle", part: excess, start: exceedsStartColor, end: exceedsEndColor },
    ];
    // One part is left even at 0 percent, because the background is dropped only when there is an
    // excess. `renderParts` relies on this when it takes the last one.
    return parts.filter(({ part }) => part > 0);
  }

  private renderParts(ring: Ring, parts: RingPart[], fill: number) {
    // The last part reaches furthest, so the point sits at its end and takes its end colour. At 0
    // percent that is the background, and `fill > 0` keeps the point away.
    const { part, end } = parts[parts.length - 1];
    // One percent is 3.6 degrees, so 25 percent ends after a quarter turn.
    const tip = getRingPoint(ring, toRadians(3.6 * part));
    return (
      <>
        {parts.map(({ role, part: size, ...colors }) => (
          <RingStroke key={role} testID={`KinetraGoal: ${role}`} {...ring} {...colors} degrees={3.6 * size} />
        ))}
        {!this.props.hideValuePoint && fill > 0 && (
          <Circle testID="KinetraGoal: valuePoint" cx={tip.x} cy={tip.y} r={ring.lineWidth / 2} fill={end} />
        )}
      </>
    );
  }

  override render() {
    // Unrotated rings begin at the right, hence the 90 subtracted below: the default of 90 turns
    // nothing, and 0 turns the ring back to begin at the top.
    const { size = 110, lineWidth = 8, rotation = 90, shape = "circle" } = this.props;
    const { useSimplifiedCircle = false, showAchievementFlag = true, children, style } = this.props;
    const percentage = cleanPercentage(this.props.fillPercentage);
    const { fill, excess } = splitProgress(percentage);
    const ring = { size, lineWidth, shape, useSimplifiedCircle };
    const parts = this.getParts(fill, excess);
    // The picture can only show circles without a value point, so all three conditions are needed.
    const isPicture = useSimplifiedCircle && shape === "circle" && this.props.hideValuePoint;
    const label = formatPercentage(percentage);
    return (
      <View style={[style, { width: size, height: size }]}>
        {isPicture ? (
          <Image
            source={ringPicture(ring, parts, rotation - 90)}
            accessibilityLabel={label}
            style={StyleSheet.absoluteFill}
          />
        ) : (
          <View role="img" aria-label={label} style={StyleSheet.absoluteFill}>
            <Svg width={size} height={size}>
              <G transform={`rotate(${rotation - 90} ${size / 2} ${size / 2})`}>
                {this.renderParts(ring, parts, fill)}
              </G>
            </Svg>
          </View>
        )}
        {children}
        {showAchievementFlag && fill === 100 && (
          <Image source={pictures.ic_goalflag_onGraph} style={styles.flag} />
        )}
      </View>
    );
  }
}

/**
 * Placed outside the rotated group, so the flag stays at the top whatever the rotation.
 */
const styles = StyleSheet.create({ flag: { position: "absolute", top: 0, alignSelf: "center" } });
