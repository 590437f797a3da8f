/*
 * Shows a week of points as bubbles over horizontal zones, with the day names below. The graph's
 * size and the day widths come in through callbacks; once both and the values are known, show()
 * measures the position in the window, lays out the week and starts the rise. A single animated
 * progress drives the bubbles and the axis, each within its own range. Today's bubble is drawn by
 * the root extension manager and the others by render(), both from `state.showing`. When the rise
 * is over, rest() reports the final places; exit() runs the progress back and then tells the
 * caller.
 */
import { isEqual } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import type { RootExtension, RootExtensions } from "@ui/Root/RootExtensions";
import { Theme } from "@ui/Theme/Theme";
import { createRef } from "react";
import { Animated, type LayoutChangeEvent, StyleSheet, View } from "react-native";
import { type BubbleData, getSizeForButtonBubble } from "../bubbleData";
import { KinetraFitScoreBubble } from "../KinetraFitScoreBubble";
import { KinetraFitScoreDayAxis } from "./KinetraFitScoreDayAxis";
import { type FitScoreGraphDay, TODAY_INDEX } from "./weekDays";
import { AXIS_PADDING, LABEL_SHARE, layOutWeek, type WeekLayout } from "./weekLayout";
import { type FitScoreGraphZone, ZoneRow } from "./ZoneRow";

/** `xy` is the upper left corner of the bubble at its final place. */
export type BubblePlacement = { xy: { x: number; y: number }; data: BubbleData };

export type KinetraFitScoreGraphProps = {
  days: FitScoreGraphDay[];
  today: string;
  /** Today is the last one. Empty until the week has been read. */
  values: number[];
  formattedValues: string[];
  /** The lowest first. */
  zones: FitScoreGraphZone[];
  /**
   * Turning this on starts the rise, and turning it off the way back; the component can stay
   * mounted throughout.
   */
  visible: boolean;
  isShowBubbles: boolean;
  rootExtensionManager: RootExtensions;
  /** Called when all bubbles have left the page, after the graph was hidden. */
  animationsCompleteCallback?(): void;
  onBubbleTapped(index: number): void;
  /** Positions start at the corner of the graph. */
  onSetFinalBubblesXY(positions: BubblePlacement[]): void;
};

type Point = { x: number; y: number };
/** If one of these changes, the bubbles must be placed again. */
type Ground = { values: number[]; size: { width: number; height: number }; dayWidths: number[] };
/** The final places of all bubbles, and the position of the graph in the window. */
type Showing = WeekLayout & { ground: Ground; width: number; height: number; window: Point };
/**
 * `isMoving` is true during the rise; until it ends, taps are ignored and no placements are
 * reported.
 */
type State = { showing: Showing | null; isMoving: boolean };
type Range = [start: number, end: number];

const AXIS_HEIGHT = 40;
/**
 * The progress runs from 0 to this number in as many milliseconds, and the ranges below are stages
 * on that scale.
 */
const FORWARD = 2800;
const BACKWARD = 300;
const RISE: Range = [0, 1000];
const TO_ITS_DAY: Range = [800, 1600];
/**
 * For the day next to today. Each earlier day starts DELAY later: in a week of seven the first day
 * is delayed by 1000 and moves from 2200 to 2600, which must stay below FORWARD.
 */
const FIRST_OTHER: Range = [1200, 1600];
const DELAY = 200;
/**
 * Added to the height without the axis: 66 less the axis' 40 puts the center of today's bubble 26
 * below the graph.
 */
const TAB_BUTTON_BELOW = 66;
/**
 * Far enough down for the graph's hidden overflow to cut a bubble off until its turn comes.
 */
const OTHERS_BELOW = 200;

/** The week's points as bubbles. They rise from the tab bar to their places, and return there when the page is left. */
export class KinetraFitScoreGraph
  extends PureComponent<KinetraFitScoreGraphProps, State>
  implements RootExtension
{
  override state: State = { showing: null, isMoving: false };
  private readonly graph = createRef<View>();
  private readonly progress = new Animated.Value(0);
  /**
   * The size and the day widths arrive in either order; show() waits until both are here.
   */
  private size: Ground["size"] | null = null;
  private dayWidths: Ground["dayWidths"] | null = null;
  private isMeasuring = false;
  /**
   * Set while an exit is under way. It clears itself when called, so the waiting caller is told
   * once.
   */
  private leave: (() => void) | null = null;

  override componentDidMount() {
    if (this.props.visible) this.enter();
  }

  /**
   * A visible graph calls show() after its other updates too, which is how new points get noticed.
   */
  override componentDidUpdate(before: KinetraFitScoreGraphProps) {
    const { visible, isShowBubbles, animationsCompleteCallback } = this.props;
    if (visible && !before.visible) this.enter();
    else if (before.visible && !visible) this.exit();
    else if (visible) this.show();
    // If it was hidden before anything was drawn, nothing has to leave.
    else if (animationsCompleteCallback !== before.animationsCompleteCallback) animationsCompleteCallback?.();
    if (isShowBubbles !== before.isShowBubbles) this.drawToday();
  }

  /**
   * Stopping the animation runs its end callback, which may already call `leave`; the last line is
   * for a caller still waiting after that.
   */
  override componentWillUnmount() {
    this.progress.stopAnimation();
    this.props.rootExtensionManager.removeRootExtension(this);
    this.leave?.();
  }

  /** Today's bubble starts in the tab bar, outside the page, so it must be drawn above the screens. */
  renderRootExtension() {
    const { showing } = this.state;
    const bubble = showing?.bubbles[TODAY_INDEX];
    if (!showing || !bubble || !this.props.isShowBubbles) return null;
    const { width, height, window } = showing;
    // The view lies at the graph's corner in the window, and the transforms move it from there. In
    // an area 400 wide, a bubble of 60 starts at 200 - 30 = 170 and ends at its own corner.
    const rest = this.cornerOf(bubble, height);
    const radius = bubble.bubbleSize / 2;
    // Lets the bubble start at its size in the tab bar: 48 against a final 60 would give 0.8.
    // Scaling works around the center, so the radius above still fits.
    const scale = getSizeForButtonBubble(bubble.value) / bubble.bubbleSize;
    return (
      <Animated.View
        key="Bubble_today"
        style={[
          styles.bubble,
          { left: window.x, top: window.y },
          {
            transform: [
              { translateX: this.between(TO_ITS_DAY, width / 2 - radius, rest.x) },
              { translateY: this.between(RISE, height + TAB_BUTTON_BELOW - radius, rest.y) },
              { scale: this.between(RISE, scale, 1) },
            ],
          },
        ]}
      >
        {this.renderBubble(bubble, TODAY_INDEX, "Bubble_today")}
      </Animated.View>
    );
  }

  private enter() {
    this.props.rootExtensionManager.addRootExtension(this);
    // Also stops an exit that is still running; its callback then finds `visible` true and leaves
    // the extension in place.
    this.progress.setValue(0);
    // Cleared first, because show() would otherwise find the same ground and skip the rise.
    this.setState({ showing: null }, () => this.show());
  }

  /** Starts as soon as everything has been measured, and again if a sync or midnight brings other points. */
  private show() {
    const { visible, values, formattedValues } = this.props;
    const { size, dayWidths } = this;
    const isKnown = values.length > TODAY_INDEX && size && dayWidths;
    if (!visible || !isKnown || this.isMeasuring) return;
    const ground = { values, size, dayWidths };
    // This also ends a cycle: the setState below leads to componentDidUpdate, which calls show()
    // again.
    if (isEqual(this.state.showing?.ground, ground)) return;
    // Calls during the measurement are dropped. New points aren't lost, as the update after
    // setState calls show() with the latest props.
    this.isMeasuring = true;
    this.graph.current?.measureInWindow((x, y) => {
      this.isMeasuring = false;
      if (!this.props.visible) return;
      const area = { width: size.width, height: size.height - AXIS_HEIGHT };
      // The pages lie side by side, and this one may still be sliding in.
      const window = { x: ((x % size.width) + size.width) % size.width, y };
      const layout = layOutWeek(values, formattedValues, dayWidths, area);
      const showing = { ...layout, ...area, ground, window };
      // A graph already drawn gets its new places at once; only the first drawing after enter()
      // plays the rise.
      if (this.state.showing) this.setState({ showing }, this.rest);
      else this.setState({ showing, isMoving: true }, this.rise);
    });
  }

  private rise = () => {
    this.drawToday();
    this.moveTo(FORWARD, FORWARD).start(({ finished }) => {
      // An interrupted rise counts as not finished, so leaving half-way reports no placements.
      if (finished) this.setState({ isMoving: false }, this.rest);
    });
  };

  private rest = () => {
    this.drawToday();
    const { showing, isMoving } = this.state;
    // If new points arrive during the rise, the placements are reported at its end.
    if (!showing || isMoving) return;
    const placements = showing.bubbles.map((data) => ({ xy: this.cornerOf(data, showing.height), data }));
    this.props.onSetFinalBubblesXY(placements);
  };

  private exit() {
    const { animationsCompleteCallback, rootExtensionManager } = this.props;
    this.leave = () => {
      this.leave = null;
      animationsCompleteCallback?.();
    };
    this.moveTo(0, BACKWARD).start(() => {
      // The callback also comes when a new enter() interrupts the exit, and then the bubbles must
      // stay.
      if (!this.props.visible) {
        rootExtensionManager.removeRootExtension(this);
        this.setState({ showing: null });
      }
      this.leave?.();
    });
  }

  private moveTo(toValue: number, duration: number) {
    return Animated.timing(this.progress, { toValue, duration, useNativeDriver: false });
  }

  /**
   * The root draws today's bubble, so a setState in this component isn't enough to redraw it; the
   * root must be told.
   */
  private drawToday() {
    const { showing } = this.state;
    this.props.rootExtensionManager.setRootExtensionState(this, { showing });
  }

  /**
   * A bubble's x and y are its center, with y counted upwards from the axis. For x 100, y 50 and
   * size 40 in a height of 300, the corner is at 80 and 300 - 50 - 20 = 230.
   */
  private cornerOf({ x, y, bubbleSize }: BubbleData, height: number): Point {
    return { x: x - bubbleSize / 2, y: height - y - bubbleSize / 2 };
  }

  /**
   * Outside its range the value stands still: a scale from 0.8 to 1 over RISE reaches 1 at a
   * progress of 1000 and keeps it.
   */
  private between(inputRange: Range, from: number, to: number) {
    return this.progress.interpolate({ inputRange, outputRange: [from, to], extrapolate: "clamp" });
  }

  private keepSize = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout;
    this.size = { width, height };
    this.show();
  };

  private keepDayWidths = (widths: number[]) => {
    this.dayWidths = widths;
    this.show();
  };

  /** Today's bubble rises from under the finger that has opened the page. */
  private tap(index: number) {
    // `visible` is checked as well, so a bubble on its way back takes no taps.
    if (this.props.visible && !this.state.isMoving) this.props.onBubbleTapped(index);
  }

  /**
   * The test id is withheld during the rise, so a bubble found by it then has reached its place.
   */
  private renderBubble(bubble: BubbleData, index: number, testID: string) {
    const { days, today } = this.props;
    const day = index === TODAY_INDEX ? today : days[index].longDay;
    return (
      <KinetraFitScoreBubble
        bubbleData={bubble}
        aria-label={`${day} ${bubble.formattedValue || bubble.value}`}
        testID={this.state.isMoving ? undefined : testID}
        onPress={() => this.tap(index)}
      />
    );
  }

  private renderOther(bubble: BubbleData, index: number, { width, height }: Showing) {
    const delay = DELAY * (TODAY_INDEX - 1 - index);
    const range: Range = [FIRST_OTHER[0] + delay, FIRST_OTHER[1] + delay];
    const rest = this.cornerOf(bubble, height);
    return (
      <Animated.View
        key={this.props.days[index].longDay}
        style={[
          styles.bubble,
          {
            transform: [
              { translateX: this.between(range, (width - bubble.bubbleSize) / 2, rest.x) },
              { translateY: this.between(range, height + OTHERS_BELOW, rest.y) },
            ],
          },
        ]}
      >
        {this.renderBubble(bubble, index, `Bubble_${index}`)}
      </Animated.View>
    );
  }

  private renderAxis() {
    const { days, today } = this.props;
    const [todayWidth] = this.dayWidths?.slice(-1) ?? [0];
    // Puts today's name in the middle of the screen at first: with a screen of 400, a padding of
    // 10 and a name 42 wide, the shift is -(200 - 10 - 21) = -169. The range is that of today's
    // bubble, so both move sideways together.
    const middle = -(Theme.screenWidth() / 2 - AXIS_PADDING - todayWidth / 2);
    return (
      <View style={styles.axis}>
        <Animated.View
          style={[styles.days, { transform: [{ translateX: this.between(TO_ITS_DAY, middle, 0) }] }]}
        >
          <KinetraFitScoreDayAxis days={days} today={today} onDayWidthsChanged={this.keepDayWidths} />
        </Animated.View>
      </View>
    );
  }

  private renderZones(showing: Showing) {
    const isEmptyWeek = showing.bubbles.every(({ value }) => value === 0);
    return this.props.zones
      .map((zone, band) => {
        // Zones and layout are matched by index, the lowest first; the reversal below puts the
        // highest on top. A band that rounds to 0, such as 0.4, gets no row.
        const { height } = showing.zones[band];
        return (
          Math.round(height) > 0 && (
            <ZoneRow key={zone.type} zone={zone} height={height} isEmptyWeek={isEmptyWeek} />
          )
        );
      })
      .reverse();
  }

  /**
   * The outer View stays while the graph is hidden, so its ref remains. Its contents go at once,
   * and only today's bubble, drawn by the root, is seen on the way back.
   */
  override render() {
    const { visible, isShowBubbles } = this.props;
    const { showing } = this.state;
    this.componentWillRender();
    return (
      <View ref={this.graph} onLayout={this.keepSize} style={styles.graph}>
        {visible && (
          <>
            <View style={styles.zones}>{showing && this.renderZones(showing)}</View>
            {this.renderAxis()}
            {isShowBubbles &&
              showing?.bubbles
                .slice(0, TODAY_INDEX)
                .map((bubble, index) => this.renderOther(bubble, index, showing))}
          </>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  graph: { flex: 1, overflow: "hidden" },
  zones: { flex: 1 },
  axis: { height: AXIS_HEIGHT, backgroundColor: "rgba(0, 0, 0, 0.6)" },
  days: { flex: 1, marginLeft: `${LABEL_SHARE * 100}%`, paddingRight: AXIS_PADDING },
  bubble: { position: "absolute", top: 0, left: 0 },
});
