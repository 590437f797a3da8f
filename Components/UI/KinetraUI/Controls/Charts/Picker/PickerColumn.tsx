/*
 * Draws the entries as rows of a snapping scroll view and keeps no choice of its own: the owner
 * passes the chosen row in and hears of every move through `onScrolled`. Dragging, the wheel, taps
 * and keys all report a touch first. A tap or key then merely scrolls to its row, so the owner
 * learns of the new row by the offsets alone.
 */
import { useEffect, useEffectEvent, useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { chooseRadioByKey } from "#phone/pickers";
import type { MetricPickerEntry, PickerValues } from "./MetricPickerEntry";
import { PickerRow } from "./PickerRow";
import { getRowOffset, PICKER_HEIGHT, ROW_HEIGHT } from "./rowPlaces";

type PickerColumnProps = {
  entries: MetricPickerEntry[];
  /** -1 if there is none. */
  chosen: number;
  live?: PickerValues | null;
  isMirrored?: boolean;
  onTouched(): void;
  onScrolled(offset: number): void;
};

/** A scrolling column that always stops with a row in its middle. */
export function PickerColumn({ entries, chosen, live, isMirrored = false, ...told }: PickerColumnProps) {
  const scroll = useRef<ScrollView>(null);
  // Kept from the first render, so a later change of `chosen` does not move the column. With -1 it
  // starts at row 0.
  const first = useRef(Math.max(chosen, 0));
  const tellPlace = useEffectEvent(told.onScrolled);
  // Reports the starting offset itself instead of relying on a scroll event: row 2 gives 96.
  useEffect(() => {
    const y = getRowOffset(first.current);
    scroll.current?.scrollTo({ y, animated: false });
    tellPlace(y);
  }, []);
  const choose = (row: number) => {
    told.onTouched();
    scroll.current?.scrollTo({ y: getRowOffset(row) });
  };
  const labels = entries.map(({ label }) => label);
  const byWheelOrKey: object = {
    onWheel: told.onTouched,
    onKeyDown: chooseRadioByKey(labels, chosen, choose),
  };
  return (
    <ScrollView
      {...byWheelOrKey}
      ref={scroll}
      role="radiogroup"
      tabIndex={-1}
      showsVerticalScrollIndicator={false}
      snapToInterval={ROW_HEIGHT}
      scrollEventThrottle={50}
      onScrollBeginDrag={told.onTouched}
      onScroll={({ nativeEvent }) => told.onScrolled(nativeEvent.contentOffset.y)}
      contentContainerStyle={styles.ends}
      style={styles.column}
    >
      {entries.map((entry, row) => (
        <PickerRow
          key={entry.label}
          entry={entry}
          live={row === chosen ? live : undefined}
          isChosen={row === chosen}
          isTabStop={row === Math.max(chosen, 0)}
          isMirrored={isMirrored}
          onPress={() => choose(row)}
        />
      ))}
    </ScrollView>
  );
}

/**
 * The padding of (128 - 48) / 2 = 40 at both ends lets the first and last rows reach the middle,
 * and makes row n rest at offset n * 48.
 */
const styles = StyleSheet.create({
  column: { flex: 1, height: PICKER_HEIGHT },
  ends: { paddingVertical: (PICKER_HEIGHT - ROW_HEIGHT) / 2 },
});
