/*
 * Draws a bubble for each day and moves all of them with one progress value that runs from 0 to 1.
 * `placements` says where the bubbles end up, and `from` in the state says where they set out.
 * Mounting starts a move from `start`, and new placements start another. Until a move finishes,
 * presses are ignored and the bubbles carry no test ID.
 */
import { isEqual } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { Animated, StyleSheet } from "react-native";
import { KinetraFitScoreBubble } from "../KinetraFitScoreBubble";
import type { BubblePlacement } from "../Week/KinetraFitScoreGraph";

type Props = {
  /** Where the bubbles are when the view opens. */
  start: BubblePlacement[];
  /**
   * Matched with `start` by index, so both need the same days in the same order.
   */
  placements: BubblePlacement[];
  selectedIndex: number;
  /** Read out by screen readers, one for each day. */
  labels: string[];
  onBubbleTapped(index: number): void;
};

type State = { from: BubblePlacement[]; isMoving: boolean };

const DURATION = 800;

/** The bubbles of the week. They move when the user chooses another day. */
export class DayBubbles extends PureComponent<Props, State> {
  override state: State = { from: this.props.start, isMoving: true };
  private readonly progress = new Animated.Value(0);

  override componentDidMount() {
    this.move();
  }

  override componentDidUpdate({ placements: before }: Props) {
    // Other props, such as the selected index, can change without setting the bubbles in motion.
    if (isEqual(before, this.props.placements)) return;
    this.progress.setValue(0);
    // After a finished move, the previous placements become the origin; a move that is interrupted
    // keeps its origin. `move` runs as the callback, so the animation starts only once the new
    // state is in place.
    this.setState(({ from, isMoving }) => ({ from: isMoving ? from : before, isMoving: true }), this.move);
  }

  override componentWillUnmount() {
    // A stopped animation reports `finished` as false, so no state is set after unmounting.
    this.progress.stopAnimation();
  }

  private move = () =>
    Animated.timing(this.progress, {
      toValue: 1,
      duration: DURATION,
      useNativeDriver: false,
    }).start(({ finished }) => finished && this.setState({ isMoving: false }));

  private renderBubble = (index: number) => {
    const { placements, selectedIndex, labels, onBubbleTapped } = this.props;
    const { from, isMoving } = this.state;
    const { xy, data } = placements[index];
    const origin = from[index];
    // The bubble is laid out at its final size and scaled down to its old one. Scaling works
    // around the centre, so the visible edge shifts inwards, and `inset` makes up for it. From
    // size 40 to 80, the scale starts at 0.5 and the inset is 80 * 0.5 / 2 = 20.
    const scale = origin.data.bubbleSize / data.bubbleSize;
    const inset = (data.bubbleSize * (1 - scale)) / 2;
    const between = (start: number, end: number) =>
      this.progress.interpolate({ inputRange: [0, 1], outputRange: [start, end] });
    // Remains a button after the press, so that it keeps the keyboard's focus.
    const press = () => {
      if (!isMoving && index !== selectedIndex) onBubbleTapped(index);
    };
    return (
      <Animated.View
        key={index}
        style={[
          styles.bubble,
          {
            transform: [
              { translateX: between(origin.xy.x - inset, xy.x) },
              { translateY: between(origin.xy.y - inset, xy.y) },
              { scale: between(scale, 1) },
            ],
          },
        ]}
      >
        <KinetraFitScoreBubble
          bubbleData={data}
          aria-label={labels[index]}
          testID={isMoving ? undefined : `DayBubble_${index}`}
          onPress={press}
        />
      </Animated.View>
    );
  };

  override render() {
    const { placements, selectedIndex } = this.props;
    this.componentWillRender();
    // The selected bubble comes first in the order of the views, and the others, drawn later, lie
    // above it where they overlap. The index as key lets each bubble keep its view when this order
    // changes.
    const others = [...placements.keys()].filter((index) => index !== selectedIndex);
    return [selectedIndex, ...others].map(this.renderBubble);
  }
}

const styles = StyleSheet.create({ bubble: { position: "absolute", top: 0, left: 0 } });
