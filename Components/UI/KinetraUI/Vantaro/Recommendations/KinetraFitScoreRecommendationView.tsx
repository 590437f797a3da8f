/*
 * Lays out the recommendation page: a header with the back button, a toggle if both sides have
 * something to offer, and below it either a coaching tip or the scrolling list. The view holds no
 * state of its own. A press on the toggle goes out through onToggleChanged, and the chosen side
 * comes back as new props with another title, list and `sideIndex`.
 */
import type { Picture } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { KinetraBackButton } from "@ui/Controls/Buttons/KinetraBackButton";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraToggleButton } from "@ui/Controls/Toggles/KinetraToggleButton";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import { Image, ScrollView, StyleSheet, View } from "react-native";
import {
  type FitScoreRecommendationItem,
  KinetraFitScoreRecommendationListItem,
} from "./KinetraFitScoreRecommendationListItem";

type Tip = { title: string; text: string; image: Picture };

export type KinetraFitScoreRecommendationProps = {
  title: string;
  recommendations: FitScoreRecommendationItem[];
  beActiveText: string;
  improveText: string;
  /**
   * False if fewer than two sides have recommendations, as there is nothing to switch to.
   */
  isShowingToggleButton: boolean;
  /** Index of the side that is shown. */
  sideIndex: number;
  /** Shown in place of the list. */
  overdriveCoachingTip: Tip | null;
  onBack(): void;
  /**
   * Gets 0 for the left side and 1 for the right, the same numbering as `sideIndex`.
   */
  onToggleChanged(index: number): void;
};

/**
 * Fills the space that is left on the page and centers its contents there, so a short tip doesn't
 * stick to the header.
 */
const CoachingTip = ({ title, text, image }: Tip) => (
  <View style={styles.tip}>
    <KinetraLabel testID="title" look="title" style={styles.title}>
      {title}
    </KinetraLabel>
    <KinetraLabel testID="text" look="body" style={styles.tipText}>
      {text}
    </KinetraLabel>
    <Image {...testProps("image")} source={image} resizeMode="contain" style={styles.tipImage} />
  </View>
);

export class KinetraFitScoreRecommendationView extends PureComponent<KinetraFitScoreRecommendationProps> {
  /**
   * The texts on both sides share the free width equally, which keeps the toggle in the middle
   * when one translation is longer.
   */
  private renderToggle() {
    const { beActiveText, improveText, sideIndex, onToggleChanged } = this.props;
    // The order must match `sideIndex`: flag first, star second. The icons carry no text, so the
    // labels name them for screen readers.
    const sides = [
      { icon: pictures.ic_flag_darkgray, "aria-label": beActiveText },
      { icon: pictures.ic_star_darkgray, "aria-label": improveText },
    ];
    return (
      <View style={styles.toggle}>
        <KinetraLabel look="note" style={[styles.side, styles.left]}>
          {beActiveText}
        </KinetraLabel>
        <KinetraToggleButton
          testID="Recommendation Toggle"
          buttons={sides}
          initialState={sideIndex}
          toggleChanged={onToggleChanged}
        />
        <KinetraLabel look="note" style={styles.side}>
          {improveText}
        </KinetraLabel>
      </View>
    );
  }

  /**
   * A tip that isn't null wins over the list, even if `recommendations` has entries. The toggle
   * stays above both, so the user can still go to the other side.
   */
  override render() {
    const { title, recommendations, isShowingToggleButton, overdriveCoachingTip, onBack } = this.props;
    this.componentWillRender();
    return (
      <View style={Theme.styles.page}>
        <View style={styles.header}>
          <KinetraBackButton onPress={onBack} style={Theme.styles.topLeft} />
          <KinetraLabel role="heading" look="title" style={styles.title}>
            {title}
          </KinetraLabel>
        </View>
        {isShowingToggleButton && this.renderToggle()}
        {overdriveCoachingTip ? (
          <CoachingTip {...overdriveCoachingTip} />
        ) : (
          <ScrollView>
            {recommendations.map((item) => (
              <KinetraFitScoreRecommendationListItem key={`${item.zoneIndex} ${item.duration}`} {...item} />
            ))}
          </ScrollView>
        )}
      </View>
    );
  }
}

const { text } = Theme.colors.common;

/**
 * The header's side padding is the same left and right, which centers the title on the page and
 * leaves room for the back button.
 */
const styles = StyleSheet.create({
  header: { minHeight: 72, paddingHorizontal: 72, paddingVertical: 16, justifyContent: "center" },
  title: { lineHeight: 20, textAlign: "center" },
  toggle: { flexDirection: "row", alignItems: "center", gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
  side: { flex: 1, color: text },
  left: { textAlign: "right" },
  tip: { flex: 1, alignItems: "center", justifyContent: "center", gap: 16, padding: 32 },
  tipText: { textAlign: "center" },
  tipImage: { maxWidth: "100%" },
});
