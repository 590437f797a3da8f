/*
 * Shows the chart of the day's hours on the full screen, with a close button and a footer that
 * leads to the trend of the left metric. It keeps no state: the chart's data and all handlers come
 * from the page's presenter.
 */
import { KinetraCloseButton } from "@ui/Controls/Buttons/KinetraCloseButton";
import { KinetraFooter } from "@ui/Controls/Cards/KinetraFooter";
import {
  KinetraLargeDiscreteChart,
  type KinetraLargeDiscreteChartProps,
} from "@ui/Controls/Charts/Periods/KinetraLargeDiscreteChart";
import { KinetraScreenBackground } from "@ui/Controls/Containers/KinetraScreenBackground";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, TouchableOpacity, View } from "react-native";
import type { DailySummaryDetailProps } from "./DailySummaryDetailPresenter";

type HourlyChartPageProps = {
  chart: KinetraLargeDiscreteChartProps;
  /**
   * Null if there is no trend page for the metric; an empty strip then takes the footer's place.
   */
  footer: DailySummaryDetailProps["detailGraphFooterInfo"];
  onClose(): void;
};

export const HourlyChartPage = ({ chart, footer, onClose }: HourlyChartPageProps) => (
  <KinetraScreenBackground>
    <KinetraCloseButton useDarkTheme onPress={onClose} style={Theme.styles.topLeft} />
    <KinetraLargeDiscreteChart {...chart} testID="KinetraLargeDiscreteChart" />
    {footer ? (
      <TouchableOpacity role="link" onPress={footer.onClick} style={styles.footer}>
        <KinetraFooter
          icon={pictures.ic_trendUp_white}
          title={footer.title}
          description={footer.description}
          showArrow
          style={styles.row}
        />
      </TouchableOpacity>
    ) : (
      <View style={styles.noFooter} />
    )}
  </KinetraScreenBackground>
);

/**
 * The empty strip is as high as a footer whose image sets its height, so the chart keeps its size
 * when the metric changes. The 48 are the row's padding of 24 above and below: an image of 40
 * gives 88 in both cases.
 */
const styles = StyleSheet.create({
  footer: { backgroundColor: Theme.colors.dark.surface },
  row: { paddingVertical: 24, paddingHorizontal: 16 },
  noFooter: { height: Theme.kinetraFooterImageSize + 48 },
});
