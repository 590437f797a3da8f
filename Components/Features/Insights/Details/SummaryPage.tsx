/*
 * Lays out the summary of an insight as one scrolling column: up to two header values with a
 * headline, then the daily and weekly, monthly and yearly cells, and a link to more online. The
 * comparison with similar people stands after the first group of cells if there is data for it.
 * The page holds no state: the parent passes in the selected id, the same for all three groups,
 * and learns of a press through `onSelect`. Optional parts without content are left out.
 */
import type { CohortText } from "@features/Activities/Cohorts/CohortText";
import { KinetraFooter } from "@ui/Controls/Cards/KinetraFooter";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraQuantity } from "@ui/Controls/Labels/KinetraQuantity";
import { KinetraMetric } from "@ui/Controls/Metrics/KinetraMetric";
import { pictures } from "@ui/Pictures/pictures";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from "react-native";
import type { HeaderValue, InsightDetailProps } from "./InsightDetailProps";
import { insightDetailPictures } from "./pictures";
import type { SummaryCell } from "./summaryCells";

/**
 * `selected` is the id of a cell, or null when none is marked.
 */
type CellsProps = {
  title?: string;
  cells: SummaryCell[];
  selected: SummaryCell["id"] | null;
  onSelect(cell: SummaryCell): void;
};

/**
 * The sign is what a screen reader gets in place of the picture. The figure is a row, so
 * `alignSelf` moves the arrow vertically: a rise sits at the top of the number, a fall at the
 * bottom.
 */
const arrows = {
  increase: { sign: "↑", source: pictures.ic_trendUp_white, alignSelf: "flex-start" },
  decrease: { sign: "↓", source: pictures.ic_trendDown_white, alignSelf: "flex-end" },
} as const;

function Value({ value, unit, trend, label }: HeaderValue) {
  // Only these two trends have an arrow. With another trend, or none, the value stands alone.
  const arrow = trend === "increase" || trend === "decrease" ? arrows[trend] : null;
  return (
    <View style={styles.value}>
      <View style={styles.figure}>
        {arrow && (
          <Image
            role="img"
            aria-label={arrow.sign}
            source={arrow.source}
            style={{ alignSelf: arrow.alignSelf }}
          />
        )}
        <KinetraQuantity value={value} unit={unit} valueStyle={styles.number} unitStyle={styles.unit} />
      </View>
      {label ? (
        <KinetraLabel look="caption" style={styles.label}>
          {label}
        </KinetraLabel>
      ) : null}
    </View>
  );
}

function Cells({ title, cells, selected, onSelect }: CellsProps) {
  // Returns before the heading, so a group without cells doesn't leave a title or a border behind.
  if (!cells.length) return null;
  // When turned aside, the page reckons with half of the screen's width.
  const room = Theme.isTurnedAside() ? Theme.screenWidth() / 2 : Theme.screenWidth();
  // Fits as many columns of at least 160 as there is room for and shares the width evenly. A room
  // of 390 gives 390 / 160 = 2.4, so two columns of 50% each; 480 gives three of a third each.
  const width = `${100 / Math.floor(room / 160)}%` as const;
  return (
    <View style={styles.section}>
      {title ? (
        <KinetraLabel role="heading" look="note" style={styles.heading}>
          {title}
        </KinetraLabel>
      ) : null}
      <View style={styles.cells}>
        {cells.map((cell) => {
          // The id is both the React key and the mark of selection, so it must be unique within a
          // group. An id that occurred in two groups would be marked in both.
          const { id, icon, iconWhenSelected, value, unit, label } = cell;
          const isSelected = id === selected;
          // A press is reported for a selected cell too, so it is up to the parent whether that
          // clears the selection.
          return (
            <TouchableOpacity
              key={id}
              role="checkbox"
              aria-checked={isSelected}
              onPress={() => onSelect(cell)}
              style={[styles.cell, { width }]}
            >
              <KinetraMetric
                layout="detailed"
                isInButton
                icon={isSelected ? iconWhenSelected : icon}
                {...{ value, unit, label }}
                colorTheme={isSelected ? "highlighted" : "dark"}
              />
            </TouchableOpacity>
          );
        })}
      </View>
    </View>
  );
}

/**
 * A subtitle takes the place of the quantity, and an empty one counts as none. The two share the
 * style of the number, so the block looks alike either way.
 */
const Cohort = ({ title, subtitle, quantity, icon, description }: CohortText) => (
  <View style={[styles.section, styles.cohort]}>
    <KinetraLabel role="heading" look="largeBody" style={styles.cohortTitle}>
      {title}
    </KinetraLabel>
    {icon ? <Image source={icon} /> : null}
    {subtitle ? (
      <KinetraLabel style={styles.number}>{subtitle}</KinetraLabel>
    ) : (
      <KinetraQuantity {...quantity} valueStyle={styles.number} unitStyle={styles.unit} />
    )}
    <KinetraLabel look="body" style={styles.description}>
      {description}
    </KinetraLabel>
  </View>
);

/**
 * The texts and cells come from the props of the whole detail page, while the selection is typed
 * by `CellsProps`, so that it can be handed to the groups unchanged.
 */
type Props = Pick<
  InsightDetailProps,
  | "values"
  | "h1"
  | "dailyWeeklySummaryMetrics"
  | "cohortData"
  | "monthlySummaryMetrics"
  | "monthySummarySectionLabel"
  | "yearlySummaryMetrics"
  | "yearlySummarySectionLabel"
  | "moreOnlineTitle"
  | "moreOnlineDescription"
  | "onMoreOnlinePressed"
> &
  Pick<CellsProps, "selected" | "onSelect">;

/** One figure for each period. A press moves the chart there. */
export const SummaryPage = ({ selected, onSelect, ...page }: Props) => (
  <ScrollView>
    <View style={styles.section}>
      <View style={styles.values}>
        {page.values.slice(0, 2).map((value, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a value is its place
          <Value key={index} {...value} />
        ))}
      </View>
      {page.h1 ? (
        <KinetraLabel look="title" style={styles.headline}>
          {page.h1}
        </KinetraLabel>
      ) : null}
    </View>
    <Cells cells={page.dailyWeeklySummaryMetrics} {...{ selected, onSelect }} />
    {page.cohortData ? <Cohort {...page.cohortData} /> : null}
    <Cells
      title={page.monthySummarySectionLabel}
      cells={page.monthlySummaryMetrics}
      {...{ selected, onSelect }}
    />
    <Cells
      title={page.yearlySummarySectionLabel}
      cells={page.yearlySummaryMetrics}
      {...{ selected, onSelect }}
    />
    <TouchableOpacity role="link" onPress={page.onMoreOnlinePressed}>
      <KinetraFooter
        icon={insightDetailPictures.ic_desktop}
        title={page.moreOnlineTitle}
        description={page.moreOnlineDescription}
        style={styles.footer}
      />
    </TouchableOpacity>
  </ScrollView>
);

/**
 * Read once when the module loads, as are the theme colours in the styles below. A later change of
 * either doesn't reach these styles.
 */
const fonts = KinetraFonts.getDefault();

/**
 * Cells have no horizontal margin, because their percentage widths already add up to the full row
 * and any more would wrap the last one. Each `section` draws its own lower border, which separates
 * the groups without extra views.
 */
const styles = StyleSheet.create({
  section: { paddingVertical: 16, borderBottomWidth: 1, borderColor: Theme.colors.dark.border },
  values: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", columnGap: 32, rowGap: 12 },
  value: { alignItems: "center" },
  figure: { flexDirection: "row", gap: 4 },
  number: { fontFamily: fonts.medium, fontSize: 32, color: Theme.colors.dark.text },
  unit: { fontSize: 12, color: Theme.colors.dark.quietText },
  label: { maxWidth: 160, color: Theme.colors.dark.quietText, textAlign: "center" },
  headline: { marginTop: 8, marginHorizontal: 16, color: Theme.colors.dark.text, textAlign: "center" },
  cohort: { alignItems: "center", gap: 8, paddingHorizontal: 16 },
  cohortTitle: { color: Theme.colors.dark.text, textAlign: "center" },
  description: { color: Theme.colors.dark.quietText, textAlign: "center" },
  heading: { marginBottom: 8, color: Theme.colors.dark.quietText, textAlign: "center" },
  cells: { flexDirection: "row", flexWrap: "wrap" },
  cell: { paddingVertical: 8 },
  footer: { padding: 16 },
});
