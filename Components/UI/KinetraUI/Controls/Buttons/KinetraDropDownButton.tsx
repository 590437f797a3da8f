/*
 * Draws a pill with an icon and a small mark that reflects the mode. An error bubble opens in
 * steps: componentDidUpdate notes the change to "error", the loading of the error picture starts a
 * measurement of the mark, and the measured position goes into state, which makes render show the
 * bubble. Closing it resets both the note and the position.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import { createRef } from "react";
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  TouchableWithoutFeedback,
  View,
  type ViewStyle,
} from "react-native";
import { KinetraPulsatingSpinner } from "../Loaders/KinetraPulsatingSpinner";
import { KinetraErrorInfo } from "./KinetraErrorInfo";

type Mode = "static" | "selecting" | "submitting" | "done" | "error";

export type KinetraDropDownButtonProps = {
  icon: ImageSourcePropType;
  mode: Mode;
  onPress?(): void;
  errorText?: string;
  "aria-label"?: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

/**
 * "submitting" has no entry because renderMark returns a spinner for it first.
 */
const marks = {
  static: pictures["ic_down_gray-small"],
  selecting: pictures["ic_up_gray-small"],
  done: pictures.check,
  error: pictures.exclamation,
};

/** Opens a choice, and then shows whether the change was successful. */
export class KinetraDropDownButton extends PureComponent<
  KinetraDropDownButtonProps,
  { bubbleTop: number | null }
> {
  override state = { bubbleTop: null };
  /**
   * Refers to the View around the mark, which stays mounted while the spinner and the pictures
   * inside it are exchanged.
   */
  private readonly mark = createRef<View>();
  /**
   * Not part of the state, because a change of it alone draws nothing new.
   */
  private hasNewError = false;

  override componentDidUpdate({ mode }: KinetraDropDownButtonProps) {
    // Runs on updates only, so a button that is first mounted in error mode shows the mark but
    // opens no bubble.
    if (this.props.mode === "error" && mode !== "error") this.hasNewError = true;
  }

  private placeBubble = () => {
    if (!this.hasNewError) return;
    this.mark.current?.measure((_x, _y, _width, height, x, y) => {
      // The last two arguments are the position on the page, not within the parent. A mark outside
      // the screen opens no bubble, as there would be nothing visible for it to point at.
      const isOnScreen = x > 0 && x < Theme.screenWidth() && y > 0 && y < Theme.screenHeight();
      // For a mark 16 high at 200 this gives 200 + 16 + 12 = 228. Page coordinates fit here
      // because the modal bubble covers the whole screen.
      if (isOnScreen) this.setState({ bubbleTop: y + height + 12 });
    });
  };

  private closeBubble = () => {
    // Without this, another load of the same error picture would open the bubble again.
    this.hasNewError = false;
    this.setState({ bubbleTop: null });
  };

  private renderMark() {
    const { mode } = this.props;
    if (mode === "submitting")
      return <KinetraPulsatingSpinner size="small" color="#dadada" style={styles.mark} />;
    // The key gives each mode its own Image, so entering "error" mounts a new one and its onLoad
    // fires. By then the picture has its place in the layout and can be measured.
    return (
      <Image
        key={mode}
        source={marks[mode] ?? marks.static}
        resizeMode="contain"
        onLoad={mode === "error" ? this.placeBubble : undefined}
        style={styles.mark}
      />
    );
  }

  override render() {
    const { icon, mode, onPress, errorText, testID, style } = this.props;
    const { bubbleTop } = this.state;
    // Presses are off while a choice is open or being stored. "done" and "error" accept them, so
    // the user can try again.
    const isBusy = mode === "selecting" || mode === "submitting";
    return (
      <TouchableWithoutFeedback
        {...(testID && testProps(testID))}
        aria-label={this.props["aria-label"]}
        aria-expanded={mode === "selecting"}
        disabled={isBusy}
        hitSlop={SLOP}
        onPress={() => onPress?.()}
      >
        <View style={[styles.pill, mode === "selecting" && styles.selecting, style]}>
          <Image source={icon} resizeMode="contain" style={styles.icon} />
          <View ref={this.mark}>{this.renderMark()}</View>
          {bubbleTop !== null && (
            <KinetraErrorInfo modal text={errorText} onClose={this.closeBubble} style={{ top: bubbleTop }} />
          )}
        </View>
      </TouchableWithoutFeedback>
    );
  }
}

/**
 * Together with the height of the pill this makes 2 + 40 + 2 = 44 that can be pressed.
 */
const SLOP = { top: 2, bottom: 2 };

const styles = StyleSheet.create({
  pill: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "center",
    gap: 8,
    height: 40,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: Theme.colors.common.border,
  },
  selecting: { backgroundColor: Theme.colors.common.gray },
  icon: { width: 24, height: 24 },
  mark: { width: 16, height: 16 },
});
