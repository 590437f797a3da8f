/*
 * Shows a header with the current values, an interactive graph and a low strip with the primary
 * series. The metrics and the highlight come from the props, and this component keeps no state.
 * When the lens moves, `readLens` sends the formatted values to the header through a ref and the
 * time to the parent through `onLensValuesChanged`. Pressing the header hands the shown metrics to
 * `onPress`.
 */
import type { GraphMetric } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { createRef } from "react";
import { StyleSheet, View } from "react-native";
import type { KinetraGraphProps, OnLensValuesChanged } from "../Graph/GraphProps";
import { KinetraGraph } from "../Graph/KinetraGraph";
import { fromHighlight } from "../Graph/series";
import { LensHeader } from "./LensHeader";
import type { WithPrimaryMetric } from "./WithPrimaryMetric";

/**
 * Serves both as a part of the props and as the argument of `onPress`, so the receiver gets the
 * metrics in the form in which they were passed in.
 */
type ShownMetrics = WithPrimaryMetric & { secondaryMetric?: GraphMetric | null };

export type KinetraOverlayGraphProps = ShownMetrics &
  Pick<KinetraGraphProps, "strings" | "style" | "autoPauseSegments" | "highlight"> & {
    /** Shown until the user points at another value. */
    primaryMetricValue?: string;
    /**
     * Has no effect without a `secondaryMetric`, since the header skips a missing metric together
     * with its average.
     */
    secondaryMetricValue?: string;
    /** `x` is the time that the user points at, or null. */
    onLensValuesChanged(x: number | null): void;
    /**
     * If this is left out, the button gets undefined as its handler, not a function that does
     * nothing.
     */
    onPress?(metrics: ShownMetrics): void;
    testID?: string;
  };

/** Lies over the full-screen map. When the user points at a value, the map marks where it was measured. */
export class KinetraOverlayGraph extends PureComponent<KinetraOverlayGraphProps> {
  /**
   * With a ref, new values change only the state of the header, and the two graphs here are not
   * rendered again for them.
   */
  private readonly values = createRef<LensHeader>();

  /**
   * An arrow function in a field keeps `this` when the graph calls it, and stays the same function
   * across renders.
   */
  private readLens: OnLensValuesChanged = (primary, secondary) => {
    const { primaryMetric, secondaryMetric, onLensValuesChanged } = this.props;
    // The order must be that of `metrics` and `averages` in `render`, because the header matches
    // the three lists by index. A missing secondary metric leaves undefined in the second place.
    this.values.current?.setValues([
      primaryMetric.getPickerValues(primary),
      secondaryMetric?.getPickerValues(secondary),
    ]);
    // `??` keeps a time of 0, which `||` would turn into null, the sign for no time at all.
    onLensValuesChanged(primary?.x ?? null);
  };

  override render() {
    this.componentWillRender();
    const { strings, style, primaryMetric, secondaryMetric, highlight, testID } = this.props;
    const { primaryMetricValue, secondaryMetricValue, autoPauseSegments, onPress } = this.props;
    // Common to the graph and the strip, so that the primary series looks alike in both.
    const graph = {
      strings,
      primaryMetric,
      colorTheme: "dark",
      primaryPlotGradient: primaryMetric.colorType,
    } as const;
    // The highlight is used in two forms. The strip takes it as it is, while `fromHighlight` turns
    // it into the viewport of the main graph, for which it needs both metrics. Without a highlight
    // the main graph gets no viewport.
    return (
      <View style={style}>
        <KinetraButton
          highlight="opacity"
          testID={testID}
          onPress={onPress && (() => onPress({ primaryMetric, secondaryMetric }))}
        >
          <LensHeader
            ref={this.values}
            metrics={[primaryMetric, secondaryMetric]}
            averages={[primaryMetricValue, secondaryMetricValue]}
          />
        </KinetraButton>
        <KinetraGraph
          {...graph}
          secondaryMetric={secondaryMetric}
          isInteractive
          onLensValuesChanged={this.readLens}
          viewport={highlight && fromHighlight(highlight, [primaryMetric, secondaryMetric])}
          showMin
          showMinLabel={false}
          showMax
          showMaxLabel={false}
          showAverage
          showMarkers="full"
          showAutoPauses="bottom-offset"
          autoPauseSegments={autoPauseSegments}
          pauseIconSpacing={12}
          primaryPlotLineWidth={3}
          secondaryPlotLineWidth={1}
          secondaryPlotGradient={secondaryMetric?.secondaryColorType}
          style={styles.graph}
        />
        <KinetraGraph {...graph} primaryPlotLineWidth={1} highlight={highlight} style={styles.strip} />
      </View>
    );
  }
}

/**
 * The strip has a fixed height of 24, and the main graph fills what the header and the strip
 * leave.
 */
const styles = StyleSheet.create({ graph: { flex: 1 }, strip: { height: 24, marginTop: 8 } });
