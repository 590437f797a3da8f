import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import "./slider.css";
import { useUndecidedFinger } from "./useUndecidedFinger";

type SliderProps = {
  value: number;
  minimumValue?: number;
  maximumValue?: number;
  /** 0 allows any value. */
  step?: number;
  /** Called for each new value while the user moves the thumb. */
  onValueChange?(value: number): void;
  /** Called once the user has let go of the thumb, and for each press of a key. */
  onSlidingComplete?(value: number): void;
  style?: StyleProp<ViewStyle>;
  trackStyle?: StyleProp<ViewStyle>;
  thumbStyle?: StyleProp<ViewStyle>;
  minimumTrackTintColor?: ColorValue;
  accessibilityLabel?: string;
  testID?: string;
};

const THUMB = 20;

/** On iOS, a finger that moves to the right from the left edge would drag the screen away. */
const keepsFinger = { onStartShouldSetResponder: () => true, onResponderTerminationRequest: () => false };

/** Draws its own slider and puts an invisible one of the browser on top, which handles fingers, mouse and keys. */
export function Slider(props: SliderProps) {
  const { value, minimumValue = 0, maximumValue = 1, step = 0 } = props;
  const part =
    (Math.min(Math.max(value, minimumValue), maximumValue) - minimumValue) / (maximumValue - minimumValue);
  const thumb = StyleSheet.flatten([{ width: THUMB, height: THUMB }, props.thumbStyle]);
  const width = Number(thumb.width);
  const finger = useUndecidedFinger(props);

  return (
    <View {...keepsFinger} style={[styles.slider, props.style]}>
      <View style={[styles.track, props.trackStyle]}>
        <View
          style={[
            styles.filled,
            { width: `${part * 100}%`, backgroundColor: props.minimumTrackTintColor ?? "#bdd731" },
          ]}
        />
      </View>
      <input
        type="range"
        className="phone-slider"
        aria-label={props.accessibilityLabel}
        data-testid={props.testID}
        min={minimumValue}
        max={maximumValue}
        step={step || "any"}
        value={value}
        onChange={(event) => finger.take(event.currentTarget.valueAsNumber)}
        {...finger.handlers}
      />
      <View style={[styles.thumb, { left: `${part * 100}%`, marginLeft: -part * width }, thumb]} />
    </View>
  );
}

const styles = StyleSheet.create({
  slider: { height: 40, justifyContent: "center" },
  track: { height: 4, borderRadius: 2, overflow: "hidden", backgroundColor: "#ccc" },
  filled: { height: "100%" },
  thumb: {
    position: "absolute",
    borderRadius: 99,
    backgroundColor: "#fff",
    boxShadow: "0 1px 4px #0006",
    pointerEvents: "none",
  },
});
