/*
 * Shows the maximum heart rate as a header and a coloured row for each zone preset below it. The
 * table holds no state: a tapped row reports its index, or null for the maximum, and the parent
 * passes back which row is being edited. While one is, the whole table is disabled.
 */
import type { StringTable } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, type TextStyle, View } from "react-native";
import { percentageOf, type ZoneStarts } from "./zones";

/**
 * The name also serves as the React key of the row, so names must differ within a table.
 */
export type ZonePreset = { name: string; color: string };

export type ZoneTableProps = {
  strings: StringTable;
  zones: ZoneStarts | null;
  /** From the lowest zone on. */
  presets: ZonePreset[];
  /** The row that is being edited; null is the maximum. */
  editing?: number | null;
  onEdit(zone: number | null): void;
};

const MISSING = "---";

/**
 * A row without a colour is the header and gets the quieter look. The texts must come in the order
 * of the columns: name, value, percentage.
 */
type RowProps = {
  texts: string[];
  color?: string;
  isEditing: boolean;
  disabled: boolean;
  testID: string;
  onPress(): void;
};

/**
 * The props not taken out here, disabled, testID and onPress, go straight to the button.
 */
function Row({ texts, color, isEditing, ...button }: RowProps) {
  const look: TextStyle = {
    fontFamily: isEditing ? fonts.bold : fonts.book,
    color: color ? Theme.colors.dark.text : Theme.colors.common.quietText,
  };
  return (
    <KinetraButton
      highlight="opacity"
      hitSlop={0}
      {...button}
      style={[styles.row, color ? { flexGrow: 1, backgroundColor: color } : styles.head]}
    >
      {texts.map((text, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: always name, value and percentage
        <KinetraLabel key={index} numberOfLines={2} style={[styles.text, styles[COLUMNS[index]], look]}>
          {text}
        </KinetraLabel>
      ))}
    </KinetraButton>
  );
}

/**
 * Gives the style for the text at the same position in a row.
 */
const COLUMNS = ["name", "value", "percentage"] as const;

/** The highest heart rate on top, the lowest zone at the foot. */
export class ZoneTable extends PureComponent<ZoneTableProps> {
  override render() {
    const { strings, zones, presets, editing, onEdit } = this.props;
    // Without zones the maximum is undefined and the starts are empty, so the table still appears,
    // with dashes for the numbers.
    const { maxHeartRate, heartRateZones = [] } = zones ?? {};
    const rows = presets.map(({ name, color }, index) => {
      const start = heartRateZones[index];
      // Also covers a preset that has no start at its index.
      const isKnown = start !== undefined && maxHeartRate !== undefined;
      const values = isKnown ? [String(start), percentageOf(start, maxHeartRate)] : [MISSING, MISSING];
      return (
        <Row
          key={name}
          testID={`hrz_table_row_${index}`}
          texts={[name, ...values]}
          color={color}
          isEditing={editing === index}
          disabled={editing !== undefined}
          onPress={() => onEdit(index)}
        />
      );
    });
    // The rows are reversed only after they are built, so index 0 remains the lowest zone in the
    // test ID and the callback although it is drawn last.
    return (
      <View>
        <Row
          testID="hrz_table_header"
          texts={[
            strings.metric_heartrate_zones,
            `${maxHeartRate ?? MISSING} ${strings.unit_bpm}`,
            percentageOf(1, 1),
          ]}
          isEditing={editing === null}
          disabled={editing !== undefined}
          onPress={() => onEdit(null)}
        />
        <View style={styles.zones}>{rows.toReversed()}</View>
      </View>
    );
  }
}

const fonts = KinetraFonts.getDefault();

/**
 * Five rows of 56 just fill the minimum of 280; fewer would grow to share it.
 */
const styles = StyleSheet.create({
  zones: { minHeight: 280 },
  row: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 56, paddingHorizontal: 16 },
  head: { minHeight: 40 },
  text: { fontSize: 12 },
  name: { flex: 2.5 },
  value: { flex: 1, textAlign: "right" },
  percentage: { flex: 1, textAlign: "right" },
});
