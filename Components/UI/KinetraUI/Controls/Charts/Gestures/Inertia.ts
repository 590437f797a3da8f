import { Animated } from "react-native";

const DECELERATION = 0.997;

/** Continues a movement after the finger has been lifted, and lets it come to rest. */
export class Inertia {
  private animation?: Animated.CompositeAnimation;

  constructor(private readonly onStep: (way: number) => void) {}

  /** `speed` is in pixels per millisecond. */
  start(speed: number, onRest?: () => void) {
    this.stop();
    const way = new Animated.Value(speed);
    way.addListener(({ value }) => this.onStep(value));
    this.animation = Animated.decay(way, {
      velocity: speed,
      deceleration: DECELERATION,
      useNativeDriver: false,
    });
    this.animation.start(() => {
      way.removeAllListeners();
      onRest?.();
    });
  }

  stop() {
    this.animation?.stop();
    this.animation = undefined;
  }
}
