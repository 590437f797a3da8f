/*
 * Shows labels as a scrolling wheel in which the row at rest in the middle band is the chosen one.
 * The parent owns the choice: it passes `selected` and hears of another row through `onSelect`. A
 * scroll that stops, a press and a key all end in `rest`, which compares the row with the ref
 * `shown` before it reports. The effect reads the same ref to tell a change by the parent, which
 * needs a scroll, from one the wheel has just reported.
 */
import { type CSSProperties, useEffect, useId, useRef } from "react";
import { ScrollView, StyleSheet, Text, type TextStyle, useWindowDimensions, View } from "react-native";
import { typeface } from "../toolkit/text/typeface";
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

const HEIGHT = 180;
const ROW = 36;

export function Wheel({ labels, selected, onSelect, accessibilityLabel, testID }: WheelProps) {
  const id = useId();
  const scroll = useRef<ScrollView>(null);
  const shown = useRef(selected);
  const last = labels.length - 1;
  // Offsets must be reckoned with this scaled height, not with `ROW`: at a font scale of 1.5 a row
  // is 54 high.
  const row = ROW * useWindowDimensions().fontScale;
  // Padding above and below the rows, so that the first and the last can reach the middle too. At
  // a font scale of 1 it is (180 - 36) / 2 = 72.
  const around = (HEIGHT - row) / 2;
  const turnTo = (index: number) => scroll.current?.scrollTo({ y: index * row, animated: false });

  useEffect(() => {
    // Runs after each render. If the parent renders again with its old index after a report, the
    // two differ and the wheel turns back.
    if (shown.current === selected) return;
    shown.current = selected;
    turnTo(selected);
  });

  function rest(place: number) {
    const index = Math.max(0, Math.min(last, place)); // some browsers pull a wheel beyond its ends
    if (index === shown.current) return;
    // Set before the report, so that the render it causes finds nothing left to scroll.
    shown.current = index;
    onSelect(index);
  }

  const press = chooseByKey(labels, selected, (index) => {
    turnTo(index);
    rest(index);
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
      <View style={[styles.band, { top: around, height: row }]} />
      <ScrollView
        {...listbox}
        ref={scroll}
        snapToInterval={row}
        showsVerticalScrollIndicator={false}
        contentOffset={{ x: 0, y: selected * row }}
        contentContainerStyle={{ paddingVertical: around }}
        style={styles.rows}
        onMomentumScrollEnd={({ nativeEvent }) => rest(Math.round(nativeEvent.contentOffset.y / row))}
      >
        {labels.map((label, index) => (
          <Text
            key={label}
            id={`${id}${index}`}
            role="option"
            aria-selected={index === selected}
            numberOfLines={1}
            style={[styles.row, { height: row }, index === selected && styles.selected]}
            onPress={() => {
              turnTo(index);
              rest(index); // otherwise a quick press on "Done" would take a row that is only passing by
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
  height: HEIGHT,
  borderRadius: 8,
};

const fade = "linear-gradient(transparent, #000 35%, #000 65%, transparent)";

const styles = StyleSheet.create({
  band: {
    position: "absolute",
    left: 4,
    right: 4,
    borderRadius: 8,
    backgroundColor: "#0000000f",
  },
  rows: { maskImage: fade } as object,
  row: {
    lineHeight: ROW,
    paddingHorizontal: 4,
    ...typeface,
    fontSize: 18,
    textAlign: "center",
    color: "#555",
    cursor: "pointer",
  } as TextStyle,
  selected: { color: "#111" },
});
