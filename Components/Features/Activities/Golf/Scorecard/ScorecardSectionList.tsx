/*
 * Shows the holes of a round below a header that stays in place while they scroll, with subtotals
 * for 18 holes and a total at the end. Which holes are open is kept here; the question about a
 * shot is kept by `useShotPicker`. An answer leaves through `onUpdateShotsDone` and is not applied
 * to the rows, so new counts appear once the parent passes a new `scorecardDatasource`.
 */
import type { StringTable } from "@framework";
import { Theme } from "@ui/Theme/Theme";
import { Fragment, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import type { ScorecardHole } from "../Round/ScorecardHole";
import { ScorecardFooterView, ScorecardHeaderView, ScorecardLineView } from "./ScorecardGrid";
import { GolfAddShotView } from "./Shots/GolfAddShotView";
import { ShotLines } from "./Shots/ShotLines";
import { type UpdateShots, useShotPicker } from "./Shots/useShotPicker";
import { ViewRoundRow } from "./Shots/ViewRoundRow";
import { scorecardColumns, stablefordColumns } from "./scorecardColumns";

export type ScorecardSectionListProps = {
  /** In the order of the holes. */
  scorecardDatasource: ScorecardHole[];
  /**
   * Picks the set of columns; the rows are laid out the same way in both cases.
   */
  isStableford: boolean;
  strings: StringTable;
  /** Absent if shots cannot be changed. */
  onUpdateShotsDone?: UpdateShots;
  /**
   * Called on a press that closes a hole as well as on one that opens it.
   */
  onChangeActiveHole(holeNumber: number): void;
  /**
   * Called from the row below an open hole of an ultimate round, if that hole knows its round.
   */
  onOpenRound?(roundId: number): void;
};

const NINE = 9;

type Section = { rows: ScorecardHole[]; footer?: keyof StringTable };

/**
 * Exactly 18 rows are split into 0–8 and 9–17 with a subtotal each. Any other number, such as 9 or
 * 12, stays one section without a subtotal, and the total below still covers it.
 */
const sectionsOf = (rows: ScorecardHole[]): Section[] =>
  rows.length === 2 * NINE
    ? [
        { rows: rows.slice(0, NINE), footer: "golf_activity_detail_page__score_tab_footer_first_9" },
        { rows: rows.slice(NINE), footer: "golf_activity_detail_page__score_tab_footer_last_9" },
      ]
    : [{ rows }];

const Separator = () => <View style={styles.separator} />;

/** All holes of a round. A press on a hole shows its shots. */
export function ScorecardSectionList(props: ScorecardSectionListProps) {
  const { scorecardDatasource: rows, isStableford, strings, onUpdateShotsDone, onOpenRound } = props;
  // Holds hole numbers rather than row objects, so open holes stay open when the rows are replaced
  // after a change.
  const [open, setOpen] = useState<ReadonlySet<number>>(new Set());
  const { ask, wheel } = useShotPicker(strings, onUpdateShotsDone);
  const columns = isStableford ? stablefordColumns : scorecardColumns;

  function toggle(holeNumber: number) {
    // Stays outside the updater below, which React may run more than once and which therefore must
    // not have side effects.
    props.onChangeActiveHole(holeNumber);
    setOpen((known) => {
      // A copy is needed because React skips the update if it gets the same set back.
      const next = new Set(known);
      // `delete` returns false if the hole was not open. From {1, 2}, a press on 2 gives {1} and a
      // press on 3 gives {1, 2, 3}.
      if (!next.delete(holeNumber)) next.add(holeNumber);
      return next;
    });
  }

  function renderShots(row: ScorecardHole) {
    const { isUltimateRound, roundId, date } = row;
    // Holes of an ultimate round stay read-only even if a callback is given: no shot can be
    // pressed and the add row is missing.
    const canChange = onUpdateShotsDone && !isUltimateRound;
    return (
      <>
        <ShotLines
          row={row}
          strings={strings}
          onPressShot={canChange ? (line) => ask({ kind: "edit", row, line }) : undefined}
        />
        {canChange && (
          <GolfAddShotView
            text={strings.golf_activity_detail_page__add_shot.toUpperCase()}
            onPress={() => ask({ kind: "add", row })}
          />
        )}
        {isUltimateRound && roundId !== undefined && (
          <ViewRoundRow
            date={date}
            text={strings.golf_activity_detail_page__ultimate_round_view_round}
            onPress={() => onOpenRound?.(roundId)}
          />
        )}
      </>
    );
  }

  // The wheel is null unless a question is open on iOS. With no rows, the optional access in the
  // section key avoids an error, and the header and a total of 0 remain.
  return (
    <View style={styles.card}>
      <ScorecardHeaderView columns={columns} strings={strings} />
      <Separator />
      <ScrollView style={styles.rows}>
        {sectionsOf(rows).map((section) => (
          <Fragment key={section.rows[0]?.holeNumber}>
            {section.rows.map((row) => (
              <Fragment key={row.holeNumber}>
                <ScorecardLineView
                  columns={columns}
                  strings={strings}
                  row={row}
                  isOpen={open.has(row.holeNumber)}
                  onPress={() => toggle(row.holeNumber)}
                />
                {open.has(row.holeNumber) && renderShots(row)}
                <Separator />
              </Fragment>
            ))}
            {section.footer && (
              <ScorecardFooterView
                columns={columns}
                rows={section.rows}
                text={strings[section.footer]}
                theme="light"
              />
            )}
          </Fragment>
        ))}
        <ScorecardFooterView
          columns={columns}
          rows={rows}
          text={strings.golf_activity_detail_page__score_tab_footer_total}
          theme="dark"
        />
      </ScrollView>
      {wheel}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1 },
  rows: { flex: 1 },
  separator: { height: 2, backgroundColor: Theme.colors.common.gray },
});
