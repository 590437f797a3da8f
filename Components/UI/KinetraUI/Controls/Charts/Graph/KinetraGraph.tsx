/*
 * Connects the graph to its owner: it measures the space, passes touches on and reports the
 * viewport and the lens values. During a drag, GraphTouches writes to the view store and
 * GraphSurface redraws from it, without a change of state here. The readings come back through
 * takeLens, which remembers them and reports only differences. Nothing is drawn until there is a
 * width, a metric and an end to running interactions.
 */
import { type GraphLensInfo, type GraphMetric, isEqual } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { InteractionManager, type LayoutChangeEvent, StyleSheet, View } from "react-native";
import { keepsTouches } from "#phone/touch";
import type { Size } from "../Drawing/geometry";
import type { KinetraGraphProps, LensValues } from "./GraphProps";
import { GraphSurface } from "./GraphSurface";
import { GraphTouches } from "./GraphTouches";
import { GraphView } from "./GraphView";
import type { LensReading } from "./Lens/Lens";
import type { Layer } from "./Plot/useLayers";
import { getTimes } from "./series";
import { AT_REST, toRange, toViewport, type Viewport } from "./viewport";

type State = { size: Size | null; isReady: boolean };

const NO_LENS: LensValues = { primary: null, secondary: null, x: null };

/** A graph of one or two series of an activity, over time. */
export class KinetraGraph extends PureComponent<KinetraGraphProps, State> {
  override state: State = { size: null, isReady: false };

  private readonly view = new GraphView();
  private readonly touches = new GraphTouches({
    view: this.view,
    // Asked at each use, so that the current width and the current metrics count.
    getGround: () => this.getGround(),
    onPinch: () => this.forgetLens(),
    onViewportChanged: (viewport) => this.reportViewport(viewport),
  });
  /**
   * The values last passed to reportLens. While x is set, the viewport prop is not followed.
   */
  private lens = NO_LENS;
  /** The last sample of each series that the user pointed at. Between the steps of a workout there is none. */
  private readonly lensInfos = new Map<GraphMetric, GraphLensInfo>();
  private lensReport?: ReturnType<typeof setTimeout>;
  private waiting?: { cancel(): void };

  override componentDidMount() {
    this.waiting = InteractionManager.runAfterInteractions(() => this.setState({ isReady: true }));
  }

  override componentDidUpdate({ viewport }: KinetraGraphProps) {
    // Compares with isEqual, so a new object with the same range does not move the view back.
    if (!isEqual(viewport, this.props.viewport)) this.followViewport();
  }

  /**
   * Otherwise the interaction handle, a fling or the timer could still act on a component that is
   * gone.
   */
  override componentWillUnmount() {
    this.waiting?.cancel();
    this.touches.stop();
    clearTimeout(this.lensReport);
  }

  /** Also hides the lens. `start` and `end` are in seconds from the start of the graph. */
  setViewport(start: number, end: number) {
    // An empty or reversed range leaves the view as it is, since it has no width to scale to.
    if (end > start) this.touches.show(toViewport({ start, end }, this.getGround()));
  }

  resetViewport() {
    this.touches.show(AT_REST);
  }

  /** Shows or hides the lens, the line in the middle where values are read. */
  setUserInteracting(isInteracting: boolean) {
    this.touches.setLens(isInteracting);
  }

  private getTimes() {
    const { primaryMetric, secondaryMetric } = this.props;
    return getTimes([primaryMetric, secondaryMetric]);
  }

  private getGround() {
    const { min, max } = this.getTimes();
    // Before the first layout the width counts as 1. Once the real one is known, measure applies
    // the viewport prop again.
    return { width: this.state.size?.width ?? 1, seconds: max - min };
  }

  private followViewport() {
    const { viewport } = this.props;
    // The user's lens goes before the prop. A pinch clears x, and later changes of the prop are
    // followed again.
    if (this.lens.x !== null) return;
    if (viewport) this.setViewport(viewport.start, viewport.end);
    else this.resetViewport();
  }

  private reportViewport(viewport: Viewport) {
    const { start, end } = toRange(viewport, this.getGround());
    this.props.onViewportChanged?.(start, end);
  }

  private takeLens = (readings: LensReading[]) => {
    // Gives null if that side has no layer. A layer without a reading, as between two steps, keeps
    // its last one.
    const find = (side: Layer["side"]) => {
      const reading = readings.find(({ layer }) => layer.side === side);
      if (!reading) return null;
      const { metric } = reading.layer.series;
      if (reading.info) this.lensInfos.set(metric, reading.info);
      return this.lensInfos.get(metric) ?? null;
    };
    // Takes the time of the last layer that has a reading, or else keeps the previous time.
    const x = readings.findLast(({ info }) => info)?.info?.x ?? this.lens.x;
    const lens = { primary: find("left"), secondary: find("right"), x };
    // Called after each drawing with a lens, so equal values have to end here.
    if (!isEqual(lens, this.lens)) this.reportLens(lens);
  };

  private forgetLens() {
    // Without this, the next lens between two steps would bring back a sample from before the
    // pinch.
    this.lensInfos.clear();
    this.reportLens(NO_LENS);
  }

  /** Delayed, so that the graph follows the finger before others react. */
  private reportLens(lens: LensValues) {
    // Set at once, before the delayed callback, because followViewport and the next comparison
    // depend on it. Of several quick changes, only the last is reported.
    this.lens = lens;
    clearTimeout(this.lensReport);
    this.lensReport = setTimeout(() =>
      this.props.onLensValuesChanged?.(lens.primary, lens.secondary, lens.x),
    );
  }

  private measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const before = this.state.size;
    const { width, height } = layout;
    if (before?.width === width && before.height === height) return;
    // The rest waits for the new state, as getGround reads the width from there.
    this.setState({ size: { width, height } }, () => {
      // Both a first layout and an earlier width of 0, as on a hidden page, go to followViewport.
      // Here 300 / 0 would be Infinity, and times an offset of 0 that is NaN.
      if (before?.width) this.touches.widen(width / before.width);
      else this.followViewport();
    });
  };

  override render() {
    this.componentWillRender();
    const { style, children, isInteractive, primaryMetric, secondaryMetric } = this.props;
    const { size, isReady } = this.state;
    // A hidden page can give a width of 0, with which times have no usable position.
    const isDrawn = isReady && size && size.width > 0 && (primaryMetric || secondaryMetric);
    return (
      <View style={style}>
        <View style={StyleSheet.absoluteFill} onLayout={this.measure}>
          {isDrawn && (
            <View
              style={[StyleSheet.absoluteFill, isInteractive && keepsTouches.all]}
              onStartShouldSetResponder={() => !!isInteractive}
              onMoveShouldSetResponder={() => !!isInteractive}
              onResponderGrant={this.touches.move}
              onResponderMove={this.touches.move}
              onResponderRelease={this.touches.release}
              onResponderTerminate={this.touches.release}
            >
              <GraphSurface
                graph={this.props}
                view={this.view}
                size={size}
                times={this.getTimes()}
                onLens={this.takeLens}
                onStep={this.touches.step}
              />
              {children}
            </View>
          )}
        </View>
      </View>
    );
  }
}
