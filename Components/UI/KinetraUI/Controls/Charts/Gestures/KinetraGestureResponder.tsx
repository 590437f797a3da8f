/*
 * Follows one finger and reports a limited offset to the owner, which moves the content. A touch
 * sets the starting point, each move computes the offset from it, and the release either turns a
 * page or coasts, depending on how long the touch lasted. Dragging, coasting and page turns all
 * pass through `setNewOffset`, so they share one offset and one range. An interaction begins with
 * the first move and outlasts the finger until the movement has come to rest.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import type { ReactNode } from "react";
import { Animated, type GestureResponderEvent, type StyleProp, View, type ViewStyle } from "react-native";
import { keepsTouches } from "#phone/touch";
import { clamp } from "../Drawing/geometry";
import { Inertia } from "./Inertia";
import { Speedometer } from "./Speedometer";

export type FlingDirection = "left" | "right";
export type SnapMode = "nextPage" | "previousPage";

export type KinetraGestureResponderProps = {
  scrollRange?: { min?: number; max?: number };
  /** Called with each new offset, in whole pixels. */
  onDrag(offset: number): void;
  /** Called with false when a drag begins, and with true when it ends. */
  onDraggingMode?(isOver: boolean): void;
  onFling?(direction: FlingDirection): void;
  /** Returns the offset at which a quick swipe should end. It began at `offset`. */
  scrollSnapper?(offset: number, mode: SnapMode): number;
  onInteractionChanged?(isInteracting: boolean): void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/**
 * In milliseconds since the touch began. A finger lifted sooner turns a page, a later one lets the
 * content coast.
 */
const DRAG_THRESHOLD = 350;
const PAGE_DURATION = 200;

/** Turns sideways movements of fingers into an offset. A quick swipe turns a page. */
export class KinetraGestureResponder extends PureComponent<KinetraGestureResponderProps> {
  private offset = 0;
  private start = { x: 0, time: 0, offset: 0 };
  private touches = 0;
  private isDragging = false;
  private isInteracting = false;
  private readonly speedometer = new Speedometer();
  /**
   * Inertia reports a way and not an offset, so `start.offset` must hold the point of release
   * before it starts.
   */
  private readonly inertia = new Inertia((way) => this.setNewOffset(this.start.offset + way));
  private pageMove?: Animated.CompositeAnimation;

  /**
   * Stopping a page turn does not end the interaction by itself, so the owner is told here. The
   * check in `setInteracting` prevents a second call.
   */
  override componentWillUnmount() {
    this.inertia.stop();
    this.pageMove?.stop();
    this.setInteracting(false);
  }

  /** For owners that move the content themselves. Calls no handler. */
  scrollTo(offset: number) {
    // A drag under way overrides this with its next move, which is computed from `start.offset`.
    this.offset = this.limitOffset(offset);
  }

  private onGrant = ({ nativeEvent }: GestureResponderEvent) => {
    const { timestamp, touches } = nativeEvent;
    // Comes first, so that the offset stored below no longer changes through coasting.
    this.inertia.stop();
    this.start = { x: touches[0].pageX, time: timestamp, offset: this.offset };
    this.speedometer.start(timestamp);
  };

  private onMove = ({ nativeEvent }: GestureResponderEvent) => {
    const { timestamp, touches } = nativeEvent;
    this.setInteracting(true);
    const before = this.touches;
    this.touches = touches.length;
    // With several fingers the offset stands still, and the speed is measured afresh.
    if (touches.length !== 1) return this.speedometer.start(timestamp);
    this.pageMove?.stop();
    // The remaining finger may be elsewhere than the first one was. Without a new starting point
    // the content would jump.
    if (before > 1) this.start.x = touches[0].pageX;
    // A page turn can go on between the touch and its first move, so the offset is taken again.
    if (before !== 1) this.start.offset = this.offset;
    if (!this.isDragging && timestamp - this.start.time > DRAG_THRESHOLD) this.setDragging(true);
    const last = this.offset;
    // A finger going from 200 to 140 raises an offset of 0 to 60.
    this.setNewOffset(this.start.offset + this.start.x - touches[0].pageX);
    // Measured on the limited offset, so pushing against the end of the range gives no speed.
    this.speedometer.move(this.offset - last, timestamp);
  };

  private onRelease = ({ nativeEvent }: GestureResponderEvent) => {
    // Counted at the last move. It is 0 after a plain press and above 1 if several fingers moved
    // last.
    const hadOneFinger = this.touches === 1;
    this.touches = nativeEvent.touches.length;
    this.setDragging(false);
    if (!hadOneFinger) return;
    if (nativeEvent.timestamp - this.start.time < DRAG_THRESHOLD) {
      const way = this.offset - this.start.offset;
      if (way) this.fling(way > 0 ? "left" : "right");
      return;
    }
    this.start.offset = this.offset;
    this.inertia.start(this.speedometer.getSpeed(nativeEvent.timestamp), () => this.setInteracting(false));
  };

  private fling(direction: FlingDirection) {
    const { scrollSnapper, onFling } = this.props;
    if (!scrollSnapper) return;
    // Snapping from the start of the swipe keeps its length from adding to the page turn.
    this.moveTo(scrollSnapper(this.start.offset, direction === "left" ? "nextPage" : "previousPage"));
    onFling?.(direction);
  }

  private moveTo(target: number) {
    const page = new Animated.Value(this.offset);
    page.addListener(({ value }) => this.setNewOffset(value));
    this.pageMove = Animated.timing(page, {
      toValue: this.limitOffset(target),
      duration: PAGE_DURATION,
      useNativeDriver: false,
    });
    this.pageMove.start(({ finished }) => {
      page.removeAllListeners();
      // A page turn stopped by a new drag is not finished, and the interaction goes on.
      if (finished) this.setInteracting(false);
    });
  }

  /**
   * The exact offset is kept and only the reported one is rounded, so fractions of slow movements
   * add up.
   */
  private setNewOffset(offset: number) {
    this.offset = this.limitOffset(offset);
    this.props.onDrag(Math.round(this.offset));
  }

  /**
   * A missing bound means no limit. If `min` exceeds `max`, `max` wins.
   */
  private limitOffset(offset: number) {
    const { min = Number.NEGATIVE_INFINITY, max = Number.POSITIVE_INFINITY } = this.props.scrollRange ?? {};
    return clamp(offset, min, max);
  }

  private setDragging(isDragging: boolean) {
    if (isDragging === this.isDragging) return;
    this.isDragging = isDragging;
    this.props.onDraggingMode?.(!isDragging);
  }

  private setInteracting(isInteracting: boolean) {
    if (isInteracting === this.isInteracting) return;
    this.isInteracting = isInteracting;
    this.props.onInteractionChanged?.(isInteracting);
  }

  override render() {
    this.componentWillRender();
    const { style, children } = this.props;
    return (
      <View
        style={[keepsTouches.sideways, style]}
        onStartShouldSetResponder={() => true}
        onMoveShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={this.onGrant}
        onResponderMove={this.onMove}
        onResponderRelease={this.onRelease}
      >
        {children}
      </View>
    );
  }
}
