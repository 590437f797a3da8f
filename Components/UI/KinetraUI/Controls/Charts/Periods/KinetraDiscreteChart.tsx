/*
 * Draws a chart that scrolls through time and remembers its place as the time at the left edge.
 * New props are read into sections, labels and a first scale before drawing. Each step of a drag
 * or glide then sets another left edge and asks for a scale to fit the values in view. Pixel
 * offsets are derived from that time when gestures or paging need them, so a new width leaves the
 * same days in view. After each update, the gesture responder and the callbacks are told only what
 * differs from the last report.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { createRef } from "react";
import { InteractionManager, type LayoutChangeEvent, View, type ViewProps } from "react-native";
import { type Step, stepsByKey } from "#phone/touch";
import { glide } from "../Drawing/glide";
import { KinetraGestureResponder, type SnapMode } from "../Gestures/KinetraGestureResponder";
import type { DiscreteChartLabel } from "./DiscreteChartMetric";
import { describeTime } from "./describeTime";
import { getPlot } from "./Geometry/plot";
import {
  getInitialRanges,
  getScaleChange,
  getShownMetrics,
  type Ranges,
  type ShownMetrics,
} from "./Geometry/scale";
import { type ChartSection, findSection, readSections } from "./Geometry/sections";
import {
  getCentredOffset,
  getPageOffset,
  getScrollRange,
  type Scrolling,
  toDataX,
  toLeftX,
  toOffset,
  type Viewport,
} from "./Geometry/viewport";
import type { KinetraDiscreteChartProps } from "./KinetraDiscreteChartProps";
import { ChartDrawing } from "./Shapes/ChartDrawing";
import type { ChartFrame } from "./Shapes/ChartFrame";
import { getLayers } from "./Shapes/layers";
import type { PointInView } from "./Shapes/pointsInView";
import { VerticalScale } from "./VerticalScale";

type Content = { sections: ChartSection[]; labels: DiscreteChartLabel[]; dataVersion: number };

type ChartState = {
  /**
   * The props from which the content was read, kept to tell new props from a mere change of state.
   */
  readProps?: KinetraDiscreteChartProps;
  content: Content;
  size: { width: number; totalHeight: number };
  /** Time at the left edge. Absent until the chart has been moved. */
  leftX?: number;
  ranges: Ranges;
  /**
   * The metrics at the last change of scale. Compared with the props, they show whether the user
   * has exchanged one.
   */
  shown: ShownMetrics;
  isReady: boolean;
  hasBeenDragged: boolean;
  hasBeenTouched: boolean;
};

const GLIDE = 250;

const hasPoints = ({ sections }: Content) =>
  sections.some(({ points }) => points.some((list) => list.length));

/** A chart with a value for each hour or day of one or two metrics. The user can scroll from period to period. */
export class KinetraDiscreteChart extends PureComponent<KinetraDiscreteChartProps, ChartState> {
  override state: ChartState = {
    content: { sections: [], labels: [], dataVersion: Number.NaN },
    size: { width: 0, totalHeight: 0 },
    ranges: [],
    shown: getShownMetrics(this.props),
    isReady: false,
    hasBeenDragged: false,
    hasBeenTouched: false,
  };

  private readonly responder = createRef<KinetraGestureResponder>();
  /**
   * The first callback works out the scale to aim for, the second takes the ranges to draw.
   */
  private readonly scale = new VerticalScale(
    () => this.updateScale(),
    (ranges) => this.setState({ ranges }),
  );
  /** Never changes: otherwise new data would move the chart under the user's finger. */
  private readonly originX = this.props.metric.viewportStartX;
  private interactions?: { cancel(): void };
  private stopGliding?: () => void;
  /**
   * Where the scale was last sent, which can differ from the ranges on the screen while it is
   * still moving.
   */
  private lastTarget: Ranges = [];
  /**
   * Starts at 0, so a chart that opens in the first section does not report it.
   */
  private currentSection = 0;
  /**
   * Set while drawing and read after the update, when callbacks may be called.
   */
  private held?: PointInView;
  private reportedX?: number;
  /** The last offset that was reported to the gesture responder. */
  private toldOffset = 0;

  static getDerivedStateFromProps(
    props: KinetraDiscreteChartProps,
    state: ChartState,
  ): Partial<ChartState> | null {
    // This also runs for each change of state. Without the check, the data would be read and
    // sorted again at each step of a drag.
    if (props === state.readProps) return null;
    if (!props.metricVisuals?.length)
      throw new Error(`KinetraDiscreteChart: Invalid metricVisuals property: ${props.metricVisuals}`);
    const { data, dataVersion } = props.metric.dataProvider();
    const content = { sections: readSections(data), labels: props.metric.labelsProvider(), dataVersion };
    // As long as there were no points, the scale is taken from the new data, so late values fit
    // from their first frame. Later data keep the present scale until updateScale runs.
    const ranges = hasPoints(state.content) ? state.ranges : getInitialRanges(props, content.sections);
    return { readProps: props, content, ranges };
  }

  override componentDidMount() {
    this.interactions = InteractionManager.runAfterInteractions(() => this.setState({ isReady: true }));
  }

  override componentDidUpdate(before: KinetraDiscreteChartProps, { content, size, isReady }: ChartState) {
    const { centerOnX } = this.props;
    const { state } = this;
    // Decides only about the scale. The content itself has already been replaced for any new
    // props.
    const isOther =
      content.dataVersion !== state.content.dataVersion ||
      content.sections.length !== state.content.sections.length;
    // Comparing sizes by identity works because measure sets a new object only if a number
    // differs.
    if (isOther || size !== state.size || isReady !== state.isReady) this.scale.schedule();
    // Giving the same time again does not move the chart, even if the user has scrolled away
    // since.
    if (centerOnX !== undefined && centerOnX !== before.centerOnX) this.centerOn(centerOnX);
    this.tellResponder();
    this.checkSection();
    this.reportSnapped();
  }

  override componentWillUnmount() {
    // The calls below end whatever could still set state after the chart is gone.
    this.interactions?.cancel();
    this.stopGliding?.();
    this.scale.stop();
  }

  private getScrolling(): Scrolling {
    const { metric, timeUnitLength, timeUnitsPerPage } = this.props;
    const { dataStartX, dataEndX } = metric;
    const pageLength = timeUnitLength * timeUnitsPerPage;
    // A week on 350 pixels gives 1728 seconds for each. Without a width this is infinite, so
    // callers must check the width before they use offsets.
    const secondsPerPixel = pageLength / this.state.size.width;
    return { dataStartX, dataEndX, originX: this.originX, pageLength, secondsPerPixel };
  }

  private getView(): Viewport {
    const { metric, timeUnitsPerPage } = this.props;
    // Until the first move, the chart follows the metric's opening time.
    const { size, leftX = metric.viewportStartX } = this.state;
    const { secondsPerPixel } = this.getScrolling();
    return { width: size.width, leftX, secondsPerPixel, slotWidth: size.width / timeUnitsPerPage };
  }

  /**
   * Drags and glides both end here. Another stretch of time can need another scale, so one is
   * scheduled at each step.
   */
  private show = (leftX: number) => {
    this.scale.schedule();
    this.setState({ leftX });
  };

  private onDrag = (offset: number) => {
    // A glide still under way would set the left edge against the finger.
    this.stopGliding?.();
    // Must come before the state is set. Otherwise tellResponder would send the responder's own
    // offset back to it.
    this.toldOffset = offset;
    this.show(toLeftX(this.getScrolling(), offset));
  };

  private onDraggingMode = (hasEnded: boolean) => {
    this.setState({ hasBeenDragged: true });
    this.props.onDraggingMode?.(hasEnded);
  };

  private onInteractionChanged = () => this.setState({ hasBeenTouched: true });

  private snap = (offset: number, mode: SnapMode) =>
    getPageOffset(this.getScrolling(), this.state.content.sections, offset, mode === "nextPage" ? 1 : -1);

  private getOffset = () => toOffset(this.getScrolling(), this.getView().leftX);

  /** Moves by time and not by offset, because the chart can change its width meanwhile. */
  private glideTo(offset: number) {
    this.stopGliding?.();
    const to = toLeftX(this.getScrolling(), offset);
    this.stopGliding = glide({ from: this.getView().leftX, to, duration: GLIDE, onStep: this.show });
  }

  private centerOn(x: number) {
    if (this.state.size.width) this.glideTo(getCentredOffset(this.getScrolling(), x));
  }

  /**
   * The same paging as after a swipe, so keys and gestures stop at the same places.
   */
  private turnPage = (step: Step) =>
    this.glideTo(getPageOffset(this.getScrolling(), this.state.content.sections, this.getOffset(), step));

  private tellResponder() {
    if (!this.state.size.width) return;
    const offset = this.getOffset();
    // The offset can change without a drag, by a glide or a new width: two days before the origin
    // are -100 at 350 pixels and -80 at 280. Differences below half a pixel are left alone.
    if (Math.abs(offset - this.toldOffset) < 0.5) return;
    this.toldOffset = offset;
    this.responder.current?.scrollTo(offset);
  }

  private checkSection() {
    const { isReady, size, content } = this.state;
    if (!isReady || !size.width || content.sections.length === 0) return;
    // The section in the middle counts, not the one at the left edge.
    const section = findSection(content.sections, toDataX(this.getView(), size.width / 2));
    if (section === this.currentSection) return;
    this.currentSection = section;
    this.props.onSectionChanged?.(section);
  }

  private reportSnapped() {
    // Undefined when no value is held. That is reported too, once, after a value has been let go.
    const x = this.held?.dataX;
    if (x === this.reportedX) return;
    this.reportedX = x;
    this.props.onSnapToX?.(x, this.state.hasBeenDragged);
  }

  private updateScale() {
    const { props, lastTarget } = this;
    const { content, size, ranges, shown } = this.state;
    if (!size.width || content.sections.length === 0) return;
    const view = this.getView();
    // Gets the ranges on the screen and the last target, so that exchanging one metric can leave
    // the other one's scale alone.
    const change = getScaleChange({ props, sections: content.sections, view, ranges, shown, lastTarget });
    this.lastTarget = change.to;
    // From here on the new pair counts as shown, and the next scroll fits both scales again.
    this.setState({ shown: change.shown });
    // Without a starting range there is nothing to animate from.
    this.scale.moveTo(change.to, props.animateYScale ? change.from : undefined);
  }

  private getFrame(): ChartFrame {
    const { props } = this;
    const { content, size, ranges, shown, hasBeenDragged, hasBeenTouched } = this.state;
    const { sections, labels } = content;
    // The measured size comes last and wins over props of the same name.
    const plot = getPlot({ ...props, ...size });
    return {
      props,
      sections,
      labels,
      view: this.getView(),
      plot,
      ranges,
      shown,
      hasBeenDragged,
      hasBeenTouched,
    };
  }

  private renderChart() {
    const frame = this.getFrame();
    const layers = getLayers(frame);
    // If several layers hold a value, the last one decides what is marked and reported.
    this.held = layers.findLast(({ snapped }) => snapped)?.snapped;
    const drawing = <ChartDrawing frame={frame} layers={layers} held={this.held} />;
    if (!this.props.isInteractive) return drawing;
    return (
      <KinetraGestureResponder
        ref={this.responder}
        scrollRange={getScrollRange(this.getScrolling())}
        onDrag={this.onDrag}
        onDraggingMode={this.onDraggingMode}
        onInteractionChanged={this.onInteractionChanged}
        scrollSnapper={this.snap}
      >
        {drawing}
      </KinetraGestureResponder>
    );
  }

  /** The texts for screen readers, and the keys that move the chart. */
  private getAccess(): ViewProps {
    const { label, timeUnitLength, isInteractive } = this.props;
    const time = describeTime(this.getView(), timeUnitLength, this.state.content.sections);
    // A chart that cannot be moved is a picture, and its label has to contain the time. Otherwise
    // the time is the slider's value, and the label stays the same while scrolling.
    if (!isInteractive) return { role: "img", "aria-label": label ? `${label}, ${time}` : time };
    return {
      role: "slider",
      "aria-label": label ?? time,
      "aria-valuetext": time,
      "aria-valuenow": this.currentSection,
      "aria-valuemin": 0,
      "aria-valuemax": Math.max(this.state.content.sections.length - 1, 0),
      ...stepsByKey(this.turnPage),
    };
  }

  private measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout;
    const size = { width: Math.round(width), totalHeight: Math.round(height) };
    const { size: before } = this.state;
    // Setting an equal size would still be a new object, and componentDidUpdate would schedule
    // another scale.
    if (size.width !== before.width || size.totalHeight !== before.totalHeight) this.setState({ size });
  };

  override render() {
    this.componentWillRender();
    const { style } = this.props;
    const { isReady, size } = this.state;
    // With axes, a total height of 49 is used up by the margins (9) and the axis (40), so nothing
    // is drawn. The outer view is there in any case, since only its layout event brings the size.
    const canDraw = isReady && size.width > 0 && getPlot({ ...this.props, ...size }).height > 0;
    return (
      <View {...(canDraw && this.getAccess())} onLayout={this.measure} style={style}>
        {canDraw && this.renderChart()}
      </View>
    );
  }
}
