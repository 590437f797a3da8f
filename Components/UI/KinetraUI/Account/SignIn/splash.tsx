/*
 * Draws a short film as vector graphics, in which each picture depends only on the time given to
 * the scene. Sun, darkness and route each run over their own stretch of that time. Road and runner
 * are both computed by roadAt, so the runner is at the tip of the road in every picture.
 */
import { progress } from "@ui/Films/progress";
import Svg, { Circle, Defs, LinearGradient, Path, Rect, Stop } from "react-native-svg";
import type { DrawnFilm } from "#phone/video";

const DURATION = 2.4;
const HORIZON = 452;
/**
 * Below the 844 units of the view box, so the road begins out of sight.
 */
const BOTTOM = 920;

/** How dark the film begins. The logo before it must be readable from the start. */
const DARKNESS = 0.4;

/** Position and width of the road, from 0 at the runner's feet to 1 at the horizon. */
function roadAt(distance: number) {
  // Squared to imitate perspective: halfway along, near is 0.25, so y is 452 + 468 * 0.25 = 569
  // and the half width is 6.
  const near = (1 - distance) ** 2;
  return {
    x: 195 + 150 * near * Math.sin(1.1 + 7.5 * distance) + 14 * Math.sin(9 * distance),
    y: HORIZON + (BOTTOM - HORIZON) * near,
    halfWidth: 1 + 20 * near,
  };
}

function roadOutline(end: number) {
  // 81 points bound 80 equal sections, and the last point lies exactly at the end.
  const steps = Array.from({ length: 81 }, (_, index) => roadAt((end * index) / 80));
  const left = steps.map(({ x, y, halfWidth }) => `${x - halfWidth},${y}`);
  // Reversed so that the outline runs up the left edge and back down the right one without
  // crossing itself.
  const right = steps.map(({ x, y, halfWidth }) => `${x + halfWidth},${y}`).reverse();
  return `M${[...left, ...right].join("L")}Z`;
}

/** The sun rises over the hills, and a route runs towards it. */
function Morning({ time }: { time: number }) {
  const dawn = progress(time, 0, 1.2);
  const rise = progress(time, 0.2, DURATION);
  const route = progress(time, 0.4, DURATION);
  const runner = roadAt(route);
  // Later shapes cover earlier ones: the hills hide the low sun, and the dark rectangle lies over
  // everything.
  return (
    <Svg aria-hidden width="100%" height="100%" viewBox="0 0 390 844" preserveAspectRatio="xMidYMid slice">
      <Defs>
        <LinearGradient id="sky" x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="#b9d2d6" />
          <Stop offset="0.3" stopColor="#e6eee0" />
          <Stop offset="0.56" stopColor="#fbeecb" />
        </LinearGradient>
        <LinearGradient id="meadow" x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="#5d8f52" />
          <Stop offset="1" stopColor="#24453a" />
        </LinearGradient>
      </Defs>
      <Rect width={390} height={844} fill="url(#sky)" />
      <Circle cx={258} cy={470 - 160 * rise} r={92} fill="#fff6d8" opacity={0.45} />
      <Circle cx={258} cy={470 - 160 * rise} r={46} fill="#ffe9a3" />
      <Path d="M0 396Q70 330 140 372T270 352T390 384V844H0Z" fill="#a9bfa4" />
      <Path d="M0 448Q90 366 190 424T390 408V844H0Z" fill="#7ea578" />
      <Path d="M0 470Q110 430 200 453T390 462V844H0Z" fill="url(#meadow)" />
      {route > 0 && <Path d={roadOutline(route)} fill="#bdd731" />}
      {route > 0 && <Circle cx={runner.x} cy={runner.y} r={4 + runner.halfWidth} fill="#ffffff" />}
      <Rect width={390} height={844} fill="#2a2a2a" opacity={DARKNESS * (1 - dawn)} />
    </Svg>
  );
}

export const splash: DrawnFilm = { duration: DURATION, Scene: Morning };
