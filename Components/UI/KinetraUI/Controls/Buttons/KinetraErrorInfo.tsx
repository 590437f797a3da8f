/*
 * Draws an error text in a box under a coloured bar, with a pointer on top. It stands either in
 * the normal layout or, as a modal, on a transparent layer where a tap or the system's back action
 * calls onClose. It does not hide itself: the owner has to stop rendering it in response.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { Theme } from "@ui/Theme/Theme";
import {
  Modal,
  type StyleProp,
  StyleSheet,
  TouchableWithoutFeedback,
  View,
  type ViewStyle,
} from "react-native";
import { KinetraLabel } from "../Labels/KinetraLabel";

export type KinetraErrorInfoProps = {
  text?: string;
  /** Lies above the whole screen until the user taps anywhere. Use `style` to place it. */
  modal?: boolean;
  /**
   * Called in the modal form only; the bubble in the normal layout has nothing that closes it.
   */
  onClose?(): void;
  style?: StyleProp<ViewStyle>;
};

/** A bubble that explains what is wrong with the control above it. */
export class KinetraErrorInfo extends PureComponent<KinetraErrorInfoProps> {
  private renderBubble() {
    return (
      <View role="alert" style={[styles.bubble, this.props.style]}>
        <View style={styles.pointer} />
        <View style={styles.bar} />
        <View style={styles.box}>
          <KinetraLabel look="body" style={styles.text}>
            {this.props.text}
          </KinetraLabel>
        </View>
      </View>
    );
  }

  /**
   * Looks up the handler at the moment of closing, so a handler replaced since the last render is
   * still the right one, and a missing one does no harm.
   */
  private close = () => this.props.onClose?.();

  override render() {
    if (!this.props.modal) return this.renderBubble();
    // The touchable is marked as not accessible because it would otherwise be one single element
    // for a screen reader and hide the alert inside it.
    return (
      <Modal transparent aria-label={this.props.text} onRequestClose={this.close}>
        <TouchableWithoutFeedback accessible={false} onPress={this.close}>
          <View style={StyleSheet.absoluteFill}>{this.renderBubble()}</View>
        </TouchableWithoutFeedback>
      </Modal>
    );
  }
}

/**
 * With pointerEvents off, a tap on the bubble reaches the surface behind it and closes the modal
 * too. The pointer is a box without content: its transparent side borders cut the bottom border
 * into a triangle 20 wide and 10 high.
 */
const styles = StyleSheet.create({
  bubble: { alignSelf: "stretch", alignItems: "center", marginTop: 2, pointerEvents: "none" },
  pointer: {
    borderLeftWidth: 10,
    borderRightWidth: 10,
    borderBottomWidth: 10,
    borderLeftColor: "transparent",
    borderRightColor: "transparent",
    borderBottomColor: Theme.colors.error,
  },
  bar: { alignSelf: "stretch", height: 4, backgroundColor: Theme.colors.error },
  box: {
    alignSelf: "stretch",
    padding: 16,
    backgroundColor: Theme.colors.common.surface,
    borderWidth: 1,
    borderTopWidth: 0,
    borderColor: Theme.colors.common.border,
  },
  text: { lineHeight: 16 },
});
