/*
 * Shows a title above either a description or a progress bar with its percentage. The description
 * has priority, and progress is ignored while there is one. The bar is drawn in two steps: the
 * track reports its width through measure, and the next render can then size the fill in points.
 * That is needed because the fill has to leave room for the round knob at its end.
 */
import { formatPercentage } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { Theme } from "@ui/Theme/Theme";
import { type LayoutChangeEvent, StyleSheet, View } from "react-native";
import { KinetraLabel } from "../Labels/KinetraLabel";
import { spoken } from "../spoken";

export type KinetraProgressBarProps = {
  title?: string;
  /** Shown in place of the bar. */
  description?: string;
  /** From 0 to 1. */
  progress?: number;
};

/**
 * Diameter of the knob and also the height of the track, so that the knob fits it exactly.
 */
const KNOB = 10;

export class KinetraProgressBar extends PureComponent<KinetraProgressBarProps, { trackWidth: number }> {
  override state = { trackWidth: 0 };

  private measure = ({ nativeEvent }: LayoutChangeEvent) =>
    this.setState({ trackWidth: nativeEvent.layout.width });

  private renderBar() {
    const { title, progress = 0 } = this.props;
    const { trackWidth } = this.state;
    // Values outside the range are cut off: 1.3 is drawn as full, and -0.2 as an empty track
    // without a knob.
    const part = Math.min(Math.max(progress, 0), 1);
    // Rounded for the label and the accessibility value only; the fill uses the exact part. A
    // progress of 0.004 therefore reads as 0 but already shows the knob.
    const percentage = Math.round(part * 100);
    return (
      <View
        role="progressbar"
        aria-label={title ?? spoken.progress}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={percentage}
        style={styles.row}
      >
        <KinetraLabel look="caption" style={styles.percentage}>
          {formatPercentage(percentage)}
        </KinetraLabel>
        <View onLayout={this.measure} style={styles.track}>
          {trackWidth > 0 && part > 0 && (
            <View style={[styles.fill, { width: part * (trackWidth - KNOB) + KNOB }]}>
              <View style={styles.knob} />
            </View>
          )}
        </View>
      </View>
    );
  }

  override render() {
    const { title, description } = this.props;
    return (
      <View>
        {title ? (
          <KinetraLabel aria-live="polite" look="title" style={styles.title}>
            {title}
          </KinetraLabel>
        ) : null}
        {description ? <KinetraLabel look="caption">{description}</KinetraLabel> : this.renderBar()}
      </View>
    );
  }
}

/**
 * The fill is part * (trackWidth - KNOB) + KNOB wide: in a track of 210, 0.25 gives 60 and 1 gives
 * 210. The knob sits at its right end. The two digits appended to the highlight colour are an
 * alpha value, so that colour has to be written with six hex digits.
 */
const styles = StyleSheet.create({
  title: { marginBottom: 8 },
  /** Same width for all, so that bars in a list begin at the same place. */
  percentage: { minWidth: 32 },
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  track: { flex: 1, height: KNOB, borderRadius: KNOB / 2, backgroundColor: `${Theme.colors.highlight}33` },
  fill: {
    height: KNOB,
    borderRadius: KNOB / 2,
    alignItems: "flex-end",
    backgroundColor: Theme.colors.highlight,
  },
  knob: { width: KNOB, height: KNOB, borderRadius: KNOB / 2, backgroundColor: "#52b208" },
});
