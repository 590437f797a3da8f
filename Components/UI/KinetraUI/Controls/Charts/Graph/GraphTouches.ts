/*
 * Turns touches, flings and key steps into a viewport and publishes it in the view store. Moves
 * change the private viewport at once, but apply passes it on once per animation frame. Pan, pinch
 * and inertia all calculate from the viewport saved in start, so that small errors don't add up
 * during a gesture.
 */
import type { GestureResponderEvent, NativeTouchEvent } from "react-native";
import { Inertia } from "../Gestures/Inertia";
import { Speedometer } from "../Gestures/Speedometer";
import type { GraphView } from "./GraphView";
import { AT_REST, type Ground, slide, type Viewport, zoom } from "./viewport";

const SNAP_BACK = 24;
const LEAST_FLING = 0.2;
/**
 * Also the least divisor in pinch, so fingers that are above each other cannot give a division by
 * zero.
 */
const LEAST_DISTANCE = 40;
const KEY_STEP = 5;

type GraphTouchesParts = {
  view: GraphView;
  getGround(): Ground;
  onPinch(): void;
  onViewportChanged(viewport: Viewport): void;
};

const getDistance = ([first, second]: NativeTouchEvent[]) =>
  Math.max(LEAST_DISTANCE, Math.abs(second.pageX - first.pageX));

/** One finger drags the graph, two fingers zoom. */
export class GraphTouches {
  private viewport = AT_REST;
  private hasLens = false;
  private fingers = 0;
  private start = { viewport: AT_REST, x: 0, distance: 0 };
  private frame?: number;
  private readonly speedometer = new Speedometer();
  /**
   * The way is added to the saved offset, so release has to save the viewport before it starts the
   * inertia.
   */
  private readonly inertia = new Inertia((way) => {
    this.slideTo(this.start.viewport.offset + way);
    this.apply();
  });

  constructor(private readonly parts: GraphTouchesParts) {}

  show(viewport: Viewport) {
    this.stop();
    this.viewport = viewport;
    this.setLens(false);
  }

  setLens(hasLens: boolean) {
    this.hasLens = hasLens;
    this.parts.view.set({ viewport: this.viewport, hasLens });
  }

  /** Keeps the same part in view after the view has become `factor` times as wide. */
  widen(factor: number) {
    this.stop();
    // The offset is in points and grows with the width: from 300 to 600 points wide, 150 becomes
    // 300.
    this.viewport = { ...this.viewport, offset: this.viewport.offset * factor };
    this.setLens(this.hasLens);
  }

  stop() {
    this.inertia.stop();
    if (this.frame) cancelAnimationFrame(this.frame);
    this.frame = undefined;
  }

  move = ({ nativeEvent: { touches, timestamp } }: GestureResponderEvent) => {
    this.inertia.stop();
    // With another number of fingers, the event only sets a new starting point. Otherwise the
    // graph would jump when a second finger lands.
    if (touches.length !== this.fingers) this.begin(touches, timestamp);
    else if (touches.length === 1) this.pan(touches[0], timestamp);
    else if (touches.length === 2) this.pinch(touches);
    // Further moves before the next frame find this one waiting and change only the viewport.
    this.frame ??= requestAnimationFrame(this.apply);
  };

  release = ({ nativeEvent: { touches, timestamp } }: GestureResponderEvent) => {
    // Has to be read before the count of fingers changes. The end of a pinch gives no fling.
    const speed = this.fingers === 1 ? this.speedometer.getSpeed(timestamp) : 0;
    this.fingers = touches.length;
    const { scale, offset } = this.viewport;
    if (scale === 1 && Math.abs(offset) < SNAP_BACK) this.viewport = AT_REST;
    this.apply();
    this.start.viewport = this.viewport;
    if (Math.abs(speed) > LEAST_FLING) this.inertia.start(speed);
  };

  /**
   * One step moves the view by 5 points and brings up the lens.
   */
  step = (step: number) => {
    this.inertia.stop();
    this.slideTo(this.viewport.offset + step * KEY_STEP);
    this.hasLens = true;
    this.apply();
  };

  private begin(touches: NativeTouchEvent[], timestamp: number) {
    this.fingers = touches.length;
    this.speedometer.start(timestamp);
    this.start = {
      viewport: this.viewport,
      x: touches[0].pageX,
      distance: touches.length > 1 ? getDistance(touches) : 0,
    };
    if (touches.length > 1) this.hasLens = false;
  }

  private pan({ pageX }: NativeTouchEvent, timestamp: number) {
    const { offset } = this.viewport;
    // The graph follows the finger: from 200 to 150, the offset grows by 50, as far as slide
    // allows.
    this.slideTo(this.start.viewport.offset + this.start.x - pageX);
    // Measures how far the view really went, which can be less than the finger did.
    this.speedometer.move(this.viewport.offset - offset, timestamp);
    this.hasLens = true;
  }

  private pinch(touches: NativeTouchEvent[]) {
    // Fingers that go from 100 to 200 points apart give 2, applied to the scale at the start of
    // the pinch.
    const factor = getDistance(touches) / this.start.distance;
    this.viewport = zoom(this.start.viewport, factor, this.parts.getGround());
    this.parts.onPinch();
  }

  private slideTo(offset: number) {
    this.viewport = slide(this.viewport.scale, offset, this.parts.getGround());
  }

  private apply = () => {
    this.frame = undefined;
    this.setLens(this.hasLens);
    this.parts.onViewportChanged(this.viewport);
  };
}
