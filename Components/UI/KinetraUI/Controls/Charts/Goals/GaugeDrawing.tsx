/*
 * Draws a body goal's gauge as SVG: coloured arcs, a needle with a dot, and labels for the start
 * and the goal. The angles come ready in `gauge`, and `onCircle` turns them into points around
 * `centre`. `getArcs` decides which arcs appear, and the same list yields both the gradients and
 * the paths that refer to them by id. A falling gauge mirrors a rising one, so the sweep of the
 * arcs and the sides of the labels depend on the direction.
 */
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import Svg, { Circle, Defs, G, Line, Path } from "react-native-svg";
import { ChartGradient } from "../Drawing/ChartGradient";
import { ChartText } from "../Drawing/ChartText";
import { onCircle, type Point } from "../Drawing/geometry";
import { arc } from "../Drawing/paths";
import type { Gauge } from "./gauge";

type GaugeDrawingProps = {
  /**
   * Put before each gradient's key. It must differ between gauges shown together, or one could
   * take the other's colours.
   */
  id: string;
  gauge: Gauge;
  width: number;
  height: number;
  centre: Point;
  radius: number;
  lineWidth: number;
  startText: string;
  goalText: string;
  goalTitle: string;
};

const { goalRing } = Theme.colors;
const colors = {
  overAchievementBG: ["#F2CCE6", "#E4CDE6"],
  overAchievementFG: [goalRing.exceedsStartColor, goalRing.exceedsEndColor],
  normalBG: [goalRing.backgroundStartColor, goalRing.backgroundEndColor],
  normalFG: [goalRing.goalStartColor, goalRing.goalEndColor],
};

type ArcKey = keyof typeof colors;
/**
 * The arc is drawn between `from` and `to`, but its gradient covers `span`. A half-filled arc thus
 * shows only the first part of its colours, and they do not shift as the needle moves.
 */
type Arc = { key: ArcKey; from: number; to: number; span: [number, number] };

/**
 * Later arcs are painted over earlier ones, so backgrounds come first.
 */
function getArcs({ start, goal, end, needle, isReached, isBehind }: Gauge): Arc[] {
  const way: [number, number] = [start, goal];
  const beyond: [number, number] = [goal, end];
  const background: Arc = { key: "overAchievementBG", from: goal, to: end, span: beyond };
  // The way to the goal is then filled completely, so its own background is left out.
  if (isReached)
    return [
      background,
      { key: "overAchievementFG", from: goal, to: needle, span: beyond },
      { key: "normalFG", from: start, to: goal, span: way },
    ];
  const whole: Arc = { key: "normalBG", from: start, to: goal, span: way };
  const progress: Arc = { key: "normalFG", from: start, to: needle, span: way };
  // Behind the start there is no progress to draw.
  return isBehind ? [background, whole] : [background, whole, progress];
}

/**
 * Fills only the dot at the tip; the needle's line stays grey.
 */
function getNeedleColor({ isReached, isBehind }: Gauge) {
  if (isReached) return goalRing.exceedsEndColor;
  return isBehind ? "#CCCCCC" : goalRing.goalEndColor;
}

export function GaugeDrawing({ id, gauge, centre, radius, lineWidth, ...props }: GaugeDrawingProps) {
  const { width, height, startText, goalText, goalTitle } = props;
  const at = (angle: number, distance = radius) => onCircle(centre, distance, angle);
  const arcs = getArcs(gauge);
  const tip = at(gauge.needle);
  // The needle begins at 28% of the radius, which leaves the middle free.
  const hub = at(gauge.needle, 0.28 * radius);
  const start = at(gauge.start);
  const goal = at(gauge.goal, radius + 18);
  // Points from the centre to the side of the start: left for a rising gauge, right for a falling
  // one.
  const outwards = gauge.isRising ? -1 : 1;
  // Text anchors for a rising gauge, swapped for a falling one, so that both labels run away from
  // the gauge's middle.
  const [left, right] = gauge.isRising ? (["start", "end"] as const) : (["end", "start"] as const);
  const text = { color: "#AAAAAA", size: 10, font: KinetraFonts.getGotham().medium };
  return (
    <Svg width={width} height={height}>
      <Defs>
        {arcs.map(({ key, span: [from, to] }) => (
          <ChartGradient
            key={key}
            id={`${id}${key}`}
            from={{ x: at(from).x }}
            to={{ x: at(to).x }}
            stops={colors[key].map((color, index) => ({ color, at: index }))}
          />
        ))}
      </Defs>
      <G fill="none" strokeWidth={lineWidth} strokeLinecap="round">
        {arcs.map(({ key, from, to }) => (
          <Path
            key={key}
            testID={`KinetraBodyGoal: arc ${key}`}
            d={arc(at(from), at(to), radius, to > from)}
            stroke={`url(#${id}${key})`}
          />
        ))}
      </G>
      <Line
        testID="KinetraBodyGoal: needle"
        x1={hub.x}
        y1={hub.y}
        x2={tip.x}
        y2={tip.y}
        stroke="#CCCCCC"
        strokeWidth={2}
        strokeLinecap="round"
      />
      <Circle
        testID="KinetraBodyGoal: dot"
        cx={tip.x}
        cy={tip.y}
        r={lineWidth / 2}
        fill={getNeedleColor(gauge)}
      />
      {gauge.isBehind ? (
        <ChartText {...text} x={start.x + 8 * outwards} top={start.y - 5} align={right}>
          {startText}
        </ChartText>
      ) : (
        <ChartText {...text} x={start.x - 8 * outwards} top={start.y + 13} align={right}>
          {startText}
        </ChartText>
      )}
      {gauge.hasGoal && (
        <>
          <ChartText {...text} x={goal.x + 10 * outwards} top={goal.y - 19} align={left}>
            {goalTitle}
          </ChartText>
          <ChartText {...text} x={goal.x + 10 * outwards} top={goal.y - 5} align={left}>
            {goalText}
          </ChartText>
        </>
      )}
    </Svg>
  );
}
