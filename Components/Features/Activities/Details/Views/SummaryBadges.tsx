/*
 * Shows up to two badges in a row, one for a workout and one for the score, and both call
 * scrollToFooter when pressed. Their spoken labels are the titles of the footers that carry the
 * same icon.
 */
import { KinetraFitScoreBubble } from "@ui/Vantaro/KinetraFitScoreBubble";
import { Image, StyleSheet, TouchableOpacity, View } from "react-native";
import { detailsPictures } from "../Pictures/detailsPictures";
import type { SummaryViewProps } from "./SummaryView";

type SummaryBadgesProps = Pick<
  SummaryViewProps,
  "hasWorkout" | "isVantaroEnabled" | "heroActivityMetric" | "scrollToFooter" | "summaryFooterDetails"
>;

/** A press scrolls to the explanation at the end of the page. */
export function SummaryBadges(props: SummaryBadgesProps) {
  const { hasWorkout, isVantaroEnabled, heroActivityMetric: score, scrollToFooter } = props;
  // Compares by identity, so a footer must carry the very object from detailsPictures. A copy with
  // equal contents isn't found, and the label lacks its title.
  const findTitle = (icon: object) =>
    props.summaryFooterDetails.find((footer) => footer.icon === icon)?.title;
  // The test is on the metric and not on its value, so a raw value of 0 still gets a bubble.
  // Without a metric the badge shows bubble_noHR instead.
  const bubble =
    score &&
    KinetraFitScoreBubble.createBubbleData(score.rawValue, score.value, {
      style: "primary",
      usage: "summary",
      showValueInBubbleWhenZero: true,
    });
  return (
    <View style={styles.badges}>
      {hasWorkout && (
        <TouchableOpacity
          role="button"
          aria-label={findTitle(detailsPictures.ic_circle_workout)}
          hitSlop={10}
          onPress={scrollToFooter}
        >
          <Image source={detailsPictures.ic_circle_workout} style={styles.badge} />
        </TouchableOpacity>
      )}
      {isVantaroEnabled && (
        <TouchableOpacity
          role="button"
          aria-label={[score?.value, findTitle(detailsPictures.ic_vantaro_gray)].filter(Boolean).join(" ")}
          hitSlop={10}
          onPress={scrollToFooter}
        >
          {bubble ? (
            <KinetraFitScoreBubble bubbleData={bubble} />
          ) : (
            <Image source={detailsPictures.bubble_noHR} style={styles.badge} />
          )}
        </TouchableOpacity>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  badges: { flexDirection: "row", alignItems: "center", gap: 16, marginTop: 8 },
  badge: { width: 24, height: 24 },
});
