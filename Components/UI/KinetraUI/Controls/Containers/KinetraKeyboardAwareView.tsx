/*
 * Listens on iOS for changes of the keyboard's frame, measures the view when the keyboard rises,
 * and reports the overlap to the owner. On other platforms it does not subscribe, so nothing is
 * reported.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { createRef } from "react";
import { Keyboard, type KeyboardEvent, View, type ViewProps } from "react-native";
import { getPlatform } from "#phone/platform";
import { isKeyboardRising } from "./isKeyboardRising";

export type KinetraKeyboardAwareViewProps = ViewProps & { onCoveredByKeyboard?(height: number): void };

const MARGIN = 20;

/** For iOS: reports how far the keyboard will cover this view. */
export class KinetraKeyboardAwareView extends PureComponent<KinetraKeyboardAwareViewProps> {
  private readonly view = createRef<View>();
  private subscription?: { remove(): void };

  override componentDidMount() {
    if (getPlatform() === "ios")
      this.subscription = Keyboard.addListener("keyboardWillChangeFrame", this.measureOverlap);
  }

  override componentWillUnmount() {
    this.subscription?.remove();
  }

  private measureOverlap = (event: KeyboardEvent) => {
    if (!isKeyboardRising(event)) return;
    // The result arrives in a callback. A view that ends at 800 with the keyboard's top at 500
    // gives 800 + 20 - 500 = 320; one that ends at least 20 above the keyboard gives 0.
    this.view.current?.measure((_x, _y, _width, height, _pageX, top) =>
      this.props.onCoveredByKeyboard?.(Math.max(0, top + height + MARGIN - event.endCoordinates.screenY)),
    );
  };

  override render() {
    // Keeps the callback from being passed on to the `View`.
    const { onCoveredByKeyboard: _, ...view } = this.props;
    return <View {...view} ref={this.view} />;
  }
}
