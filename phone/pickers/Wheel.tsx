import { type CSSProperties, useEffect, useId, useRef } from "react";
import { ScrollView, StyleSheet, Text, type TextStyle, View } from "react-native";
import { typeface } from "../toolkit/system/typeface";
import { chooseByKey } from "./chooseByKey";
import "./wheel.css";

type WheelProps = {
  labels: string[];
  selected: number;
  /** Called when the wheel stops on another row, or a row is pressed. */
  onSelect(index: number): void;
  accessibilityLabel?: string;
  testID?: string;
};

const ROW = 36;
const ROWS_SHOWN = 5;
const AROUND = ((ROWS_SHOWN - 1) / 2) * ROW;

export function Wheel({ labels, selected, onSelect, accessibilityLabel, testID }: WheelProps) {
  const id = useId();
  const scroll = useRef<ScrollView>(null);
  const shown = useRef(selected);
  const last = labels.length - 1;
  const clamp = (index: number) => Math.max(0, Math.min(last, index));
  const turnTo = (index: number) => scroll.current?.scrollTo({ y: index * ROW, animated: false });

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

  const press = chooseByKey(labels, selected, (index) => {
    turnTo(index);
    rest(index * ROW);
  });

  const listbox: object = {
    role: "listbox",
    tabIndex: 0,
    "aria-label": accessibilityLabel,
    "aria-activedescendant": `${id}${selected}`,
    onKeyDown: press,
  };

  return (
    <div className="phone-wheel" data-testid={testID} style={box}>
      <View style={styles.band} />
      <ScrollView
        {...listbox}
        ref={scroll}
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
            numberOfLines={1}
            style={[styles.row, index === selected && styles.selected]}
            onPress={() => {
              turnTo(index);
              rest(index * ROW); // otherwise a quick press on "Done" would take a row that is only passing by
            }}
          >
            {label}
          </Text>
        ))}
      </ScrollView>
    </div>
  );
}

const box: CSSProperties = {
  position: "relative",
  display: "flex",
  flex: "none",
  height: ROW * ROWS_SHOWN,
  borderRadius: 8,
};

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
    paddingHorizontal: 16,
    ...typeface,
    fontSize: 18,
    textAlign: "center",
    color: "#555",
    cursor: "pointer",
  } as TextStyle,
  selected: { color: "#111" },
});
