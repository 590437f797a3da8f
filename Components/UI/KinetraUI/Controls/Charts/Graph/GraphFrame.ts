/*
 * Places times across the width of the view and values between two margins, for one size and one
 * viewport. The constructor settles the margins from the props; getX and getTime undo each other,
 * and getY shares its baseline with other shapes.
 */
import type { GraphRange } from "@framework";
import type { Size } from "../Drawing/geometry";
import type { KinetraGraphProps } from "./GraphProps";
import type { Times } from "./series";
import type { Viewport } from "./viewport";

export type Scale = Pick<GraphRange, "minY" | "maxY">;

function getMargins(props: KinetraGraphProps) {
  const { showAxes, showAutoPauses, showMin, showMinLabel = true } = props;
  const { showMax, showMaxLabel = true, safeArea } = props;
  // With axes, both margins are fixed and the options below have no say.
  if (showAxes) return { top: 32, bottom: 32 };
  const pointer = (isShown?: boolean, hasLabel?: boolean) => {
    if (!isShown) return 0;
    return hasLabel ? 24 : 10;
  };
  return {
    top: safeArea ? 0 : pointer(showMax, showMaxLabel),
    bottom: showAutoPauses === "bottom-offset" ? 16 : pointer(showMin, showMinLabel),
  };
}

/** Converts times and values to positions in the drawing. */
export class GraphFrame {
  readonly top: number;
  readonly bottom: number;
  private readonly inset: number;
  private readonly plotTop: number;

  constructor(
    readonly size: Size,
    readonly times: Times,
    readonly viewport: Viewport,
    props: KinetraGraphProps,
  ) {
    const { top, bottom } = getMargins(props);
    this.top = top;
    this.bottom = bottom;
    this.inset = Math.max(props.primaryPlotLineWidth ?? 0, props.secondaryPlotLineWidth ?? 0);
    // Half of the thickest line stays free here, and again at the bottom in getY, so that a line
    // at an extreme value keeps its full width.
    this.plotTop = top + (props.safeArea?.marginVertical ?? 0) + this.inset / 2;
  }

  get baseline() {
    return this.size.height - this.bottom;
  }

  getX(time: number) {
    const { scale, offset } = this.viewport;
    // With times from 60 to 3660, width 300, scale 2 and offset 150, time 1860 lands at 1800 /
    // 3600 * 600 - 150 = 150, the middle.
    return ((time - this.times.min) / this.seconds) * this.size.width * scale - offset;
  }

  getTime(x: number) {
    const { scale, offset } = this.viewport;
    return (this.seconds * (x + offset)) / (this.size.width * scale) + this.times.min;
  }

  getY(value: number, { minY, maxY }: Scale) {
    const height = this.baseline - this.inset / 2 - this.plotTop;
    // A flat scale divides by 1 instead of 0, which puts its value at the bottom.
    return this.plotTop + height * (1 - (value - minY) / (maxY - minY || 1));
  }

  private get seconds() {
    return this.times.max - this.times.min;
  }
}
