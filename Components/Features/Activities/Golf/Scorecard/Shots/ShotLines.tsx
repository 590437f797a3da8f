/*
 * Turns the counts of a hole into a list of lines: strokes first, then the green if it was hit,
 * then putts. The line number handed to `onPressShot` relies on this order, because `changeShot`
 * takes a line up to `strokes` for a stroke and a later one for a putt.
 */
import { type ScorecardHole, shotLength } from "@features/Activities/Golf/Round/ScorecardHole";
import type { StringTable } from "@framework";
import { ShotLineView, type ShotLineViewProps } from "./ShotLineView";

type ShotLinesProps = {
  row: ScorecardHole;
  strings: StringTable;
  /** `line` counts from 1. The first shot cannot be changed. */
  onPressShot?(line: number): void;
};

type Shot = Pick<ShotLineViewProps, "shotType" | "titleText" | "valueText">;

function newStroke(index: number, { swings, unit }: ScorecardHole, strings: StringTable): Shot {
  // A stroke without a swing gets no value. The check against null below keeps a length of 0.
  const length = swings[index] && shotLength(swings[index], unit);
  return {
    ...(index === 0
      ? { shotType: "tee", titleText: strings.golf_activity_detail_page__score_tab_header_tee }
      : {
          shotType: "regular",
          titleText: `${strings.golf_activity_detail_page__shot_label}#${index + 1}`,
        }),
    ...(length != null && { valueText: String(length) }),
  };
}

function shotsOf(row: ScorecardHole, strings: StringTable): Shot[] {
  const green: Shot = { shotType: "gir", titleText: strings.golf_activity_detail_page__gir };
  const putt: Shot = { shotType: "putt", titleText: strings.golf_activity_detail_page__add_shot_putt };
  return [
    ...Array.from({ length: row.strokes }, (_, index) => newStroke(index, row, strings)),
    ...(row.isGir ? [green] : []),
    ...Array.from({ length: row.putts }, () => putt),
  ];
}

function directionOf(line: number, last: number) {
  // Tested first, so a sole shot counts as the last one.
  if (line === last) return "bottom";
  return line === 1 ? "top" : "middle";
}

/** All shots of a hole. */
export const ShotLines = ({ row, strings, onPressShot }: ShotLinesProps) =>
  shotsOf(row, strings).map((shot, index, { length }) => {
    const line = index + 1;
    // The green is a line but not a shot: passed on, it would be counted as a putt.
    const canChange = onPressShot && line > 1 && shot.shotType !== "gir";
    return (
      <ShotLineView
        key={line}
        {...shot}
        direction={directionOf(line, length)}
        unitText={row.unitLabel}
        onPress={canChange ? () => onPressShot(line) : undefined}
      />
    );
  });
