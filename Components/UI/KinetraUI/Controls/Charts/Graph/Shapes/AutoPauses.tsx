import type { Pause } from "@framework";
import { Path } from "react-native-svg";
import type { GraphFrame } from "../GraphFrame";
import type { KinetraGraphProps } from "../GraphProps";
import type { Scene } from "../Scene";

type Row = NonNullable<KinetraGraphProps["showAutoPauses"]>;
type AutoPausesProps = { scene: Scene; pauses: Pause[] };

const bandColors = { light: "#e3e3e373", dark: "#ffffff0d" };
const ICON = "M-4 0v-10h3v10ZM1 0v-10h3v10Z";

const rows: Record<Row, (frame: GraphFrame) => number | null> = {
  none: () => null,
  top: () => 12,
  bottom: ({ baseline }) => baseline + 20,
  "bottom-offset": ({ baseline }) => baseline + 16,
};

const getEnds = (frame: GraphFrame, [start, duration]: Pause) => [
  frame.getX(start),
  frame.getX(start + duration),
];

export const PauseBands = ({ scene: { frame, theme, getName }, pauses }: AutoPausesProps) => (
  <Path
    testID={getName("pauseBars")}
    d={pauses
      .map((pause) => getEnds(frame, pause))
      .map(([left, right]) => `M${left} ${frame.top}H${right}V${frame.baseline}H${left}Z`)
      .join("")}
    fill={bandColors[theme]}
  />
);

/** Leaves out icons that would be too close to the one before, or under the lens. */
function getIconPlaces(frame: GraphFrame, pauses: Pause[], spacing: number) {
  const middle = frame.size.width / 2;
  const places: number[] = [];
  for (const pause of pauses) {
    const [left, right] = getEnds(frame, pause);
    if (left <= middle && middle < right) continue;
    const centre = (left + right) / 2;
    if (!places.length || centre > places[places.length - 1] + spacing) places.push(centre);
  }
  return places;
}

export function PauseIcons({
  scene: { frame, getName },
  pauses,
  row,
  spacing,
}: AutoPausesProps & { row: Row; spacing: number }) {
  const y = rows[row](frame);
  if (y === null) return null;
  return getIconPlaces(frame, pauses, spacing).map((x) => (
    <Path key={x} testID={getName("pauseIcon")} d={ICON} transform={`translate(${x} ${y})`} fill="#aaaaaa" />
  ));
}
