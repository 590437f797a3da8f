/*
 * Shows pauses as bands behind the plot and as icons in a row. Both turn a pause into x positions
 * with `getEnds`. All bands go into one path, while icons are placed one by one, because some are
 * left out for lack of room.
 */
import type { Pause } from "@framework";
import { Path } from "react-native-svg";
import type { GraphFrame } from "../GraphFrame";
import type { KinetraGraphProps } from "../GraphProps";
import type { Scene } from "../Scene";
import type { PointerLabel } from "./Pointers";

type Row = NonNullable<KinetraGraphProps["showAutoPauses"]>;
type AutoPausesProps = { scene: Scene; pauses: Pause[] };

const bandColors = { light: "#e3e3e373", dark: "#ffffff0d" };
/**
 * Two bars, 3 wide and 10 high, centred on x = 0 and standing on y = 0. The `y` of a row is
 * therefore the bottom of its icons.
 */
const ICON = "M-4 0v-10h3v10ZM1 0v-10h3v10Z";
const ICON_HEIGHT = 10;
const ICON_ROOM = 14;

const rows: Record<Row, (frame: GraphFrame) => number | null> = {
  none: () => null,
  top: () => 12,
  bottom: ({ baseline }) => baseline + 20,
  "bottom-offset": ({ baseline }) => baseline + 16,
};

/**
 * A pause holds its start and its duration, not its end.
 */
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

/**
 * Compares the top of the icon with the top of the label. A label with `half` 20 keeps icons away
 * up to 34 to either side, if the tops are less than 14 apart.
 */
const isUnder = ({ x, half, top }: PointerLabel, iconX: number, iconY: number) =>
  Math.abs(iconX - x) < half + ICON_ROOM && Math.abs(iconY - ICON_HEIGHT - top) < ICON_ROOM;

/** Leaves out icons that would be too close to the one before, or under the lens or the label. */
function getIconPlaces({ scene: { frame }, pauses, spacing, label }: PauseIconsProps, y: number) {
  const middle = frame.size.width / 2;
  const places: number[] = [];
  for (const pause of pauses) {
    const [left, right] = getEnds(frame, pause);
    // The lens stands in the middle of the view. A pause that ends exactly there keeps its icon.
    if (left <= middle && middle < right) continue;
    const centre = (left + right) / 2;
    if (label && isUnder(label, centre, y)) continue;
    // Distance is measured from the last icon that was placed, so pauses must come in order of
    // time. With a spacing of 20, centres at 100, 115 and 125 give icons at 100 and 125.
    if (!places.length || centre > places[places.length - 1] + spacing) places.push(centre);
  }
  return places;
}

type PauseIconsProps = AutoPausesProps & { row: Row; spacing: number; label?: PointerLabel };

export function PauseIcons(props: PauseIconsProps) {
  const { frame, getName } = props.scene;
  const y = rows[props.row](frame);
  if (y === null) return null;
  return getIconPlaces(props, y).map((x) => (
    <Path key={x} testID={getName("pauseIcon")} d={ICON} transform={`translate(${x} ${y})`} fill="#aaaaaa" />
  ));
}
