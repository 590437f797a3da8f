/*
 * Lays out one day's summary as a single scrolling column: a heading with title, hero metric and
 * subtitle, then the grid of metrics, then a tappable goal footer if there is one. It holds no
 * state: texts, metrics and handlers come in as props, and taps go straight back out through
 * `onMetricClicked` and `detailFooterInfo.onClick`.
 */
import { trackingPictures } from "@features/Tracking/Pictures/trackingPictures";
import { KinetraActivityTitle } from "@ui/Controls/Activities/KinetraActivityTitle";
import { KinetraFooter } from "@ui/Controls/Cards/KinetraFooter";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraMetricGrid } from "@ui/Controls/Metrics/KinetraMetricGrid";
import { Theme } from "@ui/Theme/Theme";
import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from "react-native";
import { achievedIcons, pendingIcons } from "../Pictures/dayPictures";
import type { DailySummaryDetailProps } from "./DailySummaryDetailPresenter";

export function SummaryPage({ title, subtitle, metrics, heroMetric, ...page }: DailySummaryDetailProps) {
  const { goalAchieved, goalGraphicKey, onMetricClicked, detailFooterInfo } = page;
  // `goalAchieved` picks only the colour; both sets have the same keys, so `goalGraphicKey` finds
  // its icon in either. For "steps_sum" the footprints are drawn in #c30087 once the goal is
  // achieved and in #c8c8c8 before.
  const icons = goalAchieved ? achievedIcons : pendingIcons;
  return (
    <ScrollView testID="Summary">
      <View style={styles.heading}>
        <Image source={trackingPictures.ic_tracking_dark_gray24} />
        <KinetraActivityTitle title={title} heroActivityMetric={heroMetric} style={styles.title} />
        <KinetraLabel look="caption" style={styles.subtitle}>
          {subtitle}
        </KinetraLabel>
      </View>
      <KinetraMetricGrid metrics={metrics} onMetricClicked={onMetricClicked} style={styles.grid} />
      {detailFooterInfo && (
        <TouchableOpacity role="link" onPress={detailFooterInfo.onClick}>
          <KinetraFooter
            icon={icons[goalGraphicKey]}
            title={detailFooterInfo.title}
            description={detailFooterInfo.description}
            showArrow
            style={styles.footer}
          />
        </TouchableOpacity>
      )}
    </ScrollView>
  );
}

/**
 * The heading's horizontal margin also shortens its bottom border, which stops 16 short of both
 * edges.
 */
const styles = StyleSheet.create({
  heading: {
    alignItems: "center",
    marginHorizontal: 16,
    paddingVertical: 16,
    borderBottomWidth: 1,
    borderColor: Theme.colors.common.gray,
  },
  title: { marginTop: 8 },
  subtitle: { marginTop: 4 },
  grid: { paddingTop: 8 },
  footer: { padding: 16 },
});
