import { type KeyboardEvent, useEffect, useId, useRef } from "react";
import { ScrollView, StyleSheet, Text, type TextStyle, View } from "react-native";

type WheelProps = {
  labels: string[];
  selected: number;
  /** Called as soon as the wheel rests on another row. */
  onSelect(index: number): void;
  accessibilityLabel?: string;
  testID?: string;
};

const ROW = 36;
const ROWS_SHOWN = 5;
const AROUND = ((ROWS_SHOWN - 1) / 2) * ROW;

const STEPS: Record<string, number> = {
  ArrowUp: -1,
  ArrowDown: 1,
  PageUp: -ROWS_SHOWN,
  PageDown: ROWS_SHOWN,
};

export function Wheel({ labels, selected, onSelect, accessibilityLabel, testID }: WheelProps) {
  const id = useId();
  const scroll = useRef<ScrollView>(null);
  const shown = useRef(selected);
  const last = labels.length - 1;
  const clamp = (index: number) => Math.max(0, Math.min(last, index));
  const turnTo = (index: number, animated = true) => scroll.current?.scrollTo({ y: index * ROW, animated });

  useEffect(() => {
    if (shown.current === selected) return;
    shown.current = selected;
    scroll.current?.scrollTo({ y: selected * ROW, animated: false });
  }, [selected]);

  function rest(offset: number) {
    const index = clamp(Math.round(offset / ROW));
    if (index === shown.current) return;
    shown.current = index;
    onSelect(index);
  }

  function press(event: KeyboardEvent) {
    const step = STEPS[event.key];
    if (!step) return;
    event.preventDefault();
    const index = clamp(selected + step);
    turnTo(index, false);
    rest(index * ROW);
  }

  return (
    <div
      role="listbox"
      tabIndex={0}
      aria-label={accessibilityLabel}
      aria-activedescendant={`${id}${selected}`}
      data-testid={testID}
      onKeyDown={press}
      style={{
        position: "relative",
        display: "flex",
        flex: "none",
        height: ROW * ROWS_SHOWN,
        borderRadius: 8,
      }}
    >
      <View style={styles.band} />
      <ScrollView
        ref={scroll}
        tabIndex={-1}
        snapToInterval={ROW}
        showsVerticalScrollIndicator={false}
        contentOffset={{ x: 0, y: selected * ROW }}
        contentContainerStyle={styles.ends}
        style={styles.rows}
        onMomentumScrollEnd={({ nativeEvent }) => rest(nativeEvent.contentOffset.y)}
      >
        {labels.map((label, index) => (
          <Text
            key={label}
            id={`${id}${index}`}
            role="option"
            aria-selected={index === selected}
            style={[styles.row, index === selected && styles.selected]}
            onPress={() => turnTo(index)}
          >
            {label}
          </Text>
        ))}
      </ScrollView>
    </div>
  );
}

const fade = "linear-gradient(transparent, #000 35%, #000 65%, transparent)";

const styles = StyleSheet.create({
  band: {
    position: "absolute",
    top: AROUND,
    left: 4,
    right: 4,
    height: ROW,
    borderRadius: 8,
    backgroundColor: "#0000000f",
  },
  rows: { maskImage: fade } as object,
  ends: { paddingVertical: AROUND },
  row: {
    height: ROW,
    lineHeight: ROW,
    fontSize: 18,
    textAlign: "center",
    color: "#555",
    cursor: "pointer",
  } as TextStyle,
  selected: { color: "#111" },
});
