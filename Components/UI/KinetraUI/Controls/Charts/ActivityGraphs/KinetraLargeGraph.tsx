/*
 * Shows a metric picker, an interactive graph of up to two series and a low strip with the primary
 * series alone. The chosen metrics live in the state, which starts from the props and then follows
 * the picker. Values under the lens go from the graph to the picker through a ref, without a new
 * render of this component. Changes of the viewport go the slower way: after a short delay they
 * enter the state and return as the highlight of the strip.
 */
import type { GraphMetric } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { createRef } from "react";
import { StyleSheet, View } from "react-native";
import type { KinetraGraphProps, OnLensValuesChanged, TimeRange } from "../Graph/GraphProps";
import { KinetraGraph } from "../Graph/KinetraGraph";
import { toHighlight } from "../Graph/series";
import { KinetraMetricPicker } from "../Picker/KinetraMetricPicker";
import { placeBesidePicker } from "../Picker/placeBesidePicker";
import type { WithPrimaryMetric } from "./WithPrimaryMetric";

export type KinetraLargeGraphProps = WithPrimaryMetric &
  Pick<KinetraGraphProps, "strings" | "style" | "children" | "secondaryMetric" | "autoPauseSegments"> & {
    title?: string;
    subtitle?: string;
    /**
     * Metrics are looked up here by `label`, so labels must be unique; of two equal ones the first
     * is found.
     */
    availableMetrics: GraphMetric[];
    testID?: string;
  };

/**
 * `shownRange` stays undefined until a viewport change has been handled, so the strip starts
 * without a highlight.
 */
type State = { primary: GraphMetric; secondary?: GraphMetric | null; shownRange?: TimeRange };

/**
 * Milliseconds between a viewport change and the new highlight in the strip.
 */
const STRIP_DELAY = 100;

/** The graph in full screen. The user chooses two series; a strip below shows which part of them is in view. */
export class KinetraLargeGraph extends PureComponent<KinetraLargeGraphProps, State> {
  /**
   * Read from the props once, when the component is created. A parent that wants to start again
   * with other metrics has to give the component a new `key`.
   */
  override state: State = { primary: this.props.primaryMetric, secondary: this.props.secondaryMetric };

  /**
   * Needed to end the user's interaction from outside the graph when another metric is chosen.
   */
  private readonly graph = createRef<KinetraGraph>();
  /**
   * Lets `readLens` put new values into the picker without setting state here, which would draw
   * both graphs again.
   */
  private readonly picker = createRef<KinetraMetricPicker<GraphMetric>>();
  /**
   * Holds the timer while an update of the strip is waiting, and is undefined otherwise.
   */
  private stripUpdate?: ReturnType<typeof setTimeout>;

  override componentWillUnmount() {
    // Without this, a waiting timer would set state on a component that is gone. `clearTimeout`
    // accepts undefined, so no check is needed.
    clearTimeout(this.stripUpdate);
  }

  /**
   * Compares labels, not objects, so a metric that was built anew is still found. Gives -1 for a
   * missing metric or one that is not in the list, and the callers have to deal with that.
   */
  private findMetricIndex(metric?: GraphMetric | null) {
    return this.props.availableMetrics.findIndex(({ label }) => label === metric?.label);
  }

  /**
   * Ends the interaction with the graph before the series changes. `setState` merges, so choosing
   * one metric leaves the other and `shownRange` as they are. The cast is needed because `Partial`
   * also allows an undefined `primary`; callers must not pass one.
   */
  private choose(chosen: Partial<State>) {
    this.graph.current?.setUserInteracting(false);
    this.setState(chosen as State);
  }

  /**
   * Takes the metrics from the state, not the props, so that the values are formatted for the
   * series now on screen. Without a secondary metric, `secondaryValues` is undefined.
   */
  private readLens: OnLensValuesChanged = (primary, secondary) =>
    this.picker.current?.setValues({
      primaryValues: this.state.primary.getPickerValues(primary),
      secondaryValues: this.state.secondary?.getPickerValues(secondary),
    });

  /** Drawn a little later, so that the graph itself follows the finger without delay. */
  private followViewport = (start: number, end: number) => {
    this.stripUpdate ??= setTimeout(() => {
      // Must be cleared, because `??=` starts a new timer only when the field is empty. Otherwise
      // the strip would follow the first change and no later one.
      this.stripUpdate = undefined;
      // Read when the timer fires, so a metric that was chosen during the delay is already taken
      // into account.
      const { primary, secondary } = this.state;
      this.setState({ shownRange: toHighlight({ start, end }, [primary, secondary]) });
    }, STRIP_DELAY);
  };

  override render() {
    this.componentWillRender();
    const { strings, style, children, title, subtitle, availableMetrics, testID } = this.props;
    const { primary, secondary, shownRange } = this.state;
    const aside = placeBesidePicker();
    // Both indexes given to the picker come from the props and so describe the starting choice.
    // Later choices come back through the two change handlers.
    const secondaryIndex = this.findMetricIndex(this.props.secondaryMetric);
    // Shared by both graphs, so that the strip shows the same series in the same colours. `as
    // const` keeps "dark" a literal type; as a plain string it would not fit `colorTheme`.
    const graph = {
      strings,
      primaryMetric: primary,
      colorTheme: "dark",
      primaryPlotGradient: primary.colorType,
    } as const;
    // The two indexes treat -1 differently. An unknown primary metric becomes the first entry, as
    // Math.max(0, -1) is 0, while an unknown secondary one becomes null.
    return (
      <View style={style} {...(testID && testProps(testID))}>
        <View style={styles.header}>
          <KinetraLabel style={styles.title}>{title}</KinetraLabel>
          <KinetraLabel look="note" style={styles.subtitle}>
            {subtitle}
          </KinetraLabel>
        </View>
        <KinetraMetricPicker
          ref={this.picker}
          availableMetrics={availableMetrics}
          numberOfMetrics={2}
          primaryMetricIndex={Math.max(0, this.findMetricIndex(this.props.primaryMetric))}
          secondaryMetricIndex={secondaryIndex < 0 ? null : secondaryIndex}
          onLeftMetricChanged={(metric) => this.choose({ primary: metric })}
          onRightMetricChanged={(metric) => this.choose({ secondary: metric })}
          style={[styles.picker, aside.picker]}
        />
        <KinetraGraph
          {...graph}
          ref={this.graph}
          secondaryMetric={secondary}
          isInteractive
          onLensValuesChanged={this.readLens}
          onViewportChanged={this.followViewport}
          showAxes
          showMin
          showMax
          showAverage
          showFadeOutEdges
          showMarkers="full"
          showAutoPauses="bottom"
          autoPauseSegments={this.props.autoPauseSegments}
          pauseIconSpacing={12}
          primaryPlotLineWidth={3}
          secondaryPlotLineWidth={1}
          secondaryPlotGradient={secondary?.secondaryColorType}
          style={[styles.graph, aside.graph]}
        >
          {children}
        </KinetraGraph>
        <KinetraGraph
          {...graph}
          showMarkers="simple"
          primaryPlotLineWidth={1}
          highlight={shownRange}
          style={styles.strip}
        />
      </View>
    );
  }
}

/**
 * The main graph has `flex: 1` and takes the height that the header, the picker and the strip of
 * 40 leave over.
 */
const styles = StyleSheet.create({
  header: { alignItems: "center" },
  title: { fontFamily: KinetraFonts.getDefault().medium, fontSize: 16, color: Theme.colors.dark.text },
  subtitle: { color: Theme.colors.graphs.axisText },
  picker: { marginTop: 24 },
  graph: { flex: 1 },
  strip: { height: 40 },
});
