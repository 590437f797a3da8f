/*
 * Shows a name that becomes a text field when pressed and hands the new text to the owner. The
 * mode goes from `static` to `editing`, then by way of `submitting` to `done` or `error`; `done`
 * ends by itself, and `error` can be pressed to edit again. `confirmedText` is the name that
 * counts and `text` is a draft, so leaving the field loses just the draft. `bottom` is measured on
 * the screen and serves first the keyboard callbacks, later the error message.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import { createRef } from "react";
import {
  Image,
  Keyboard,
  type KeyboardEvent,
  type KeyboardEventName,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableWithoutFeedback,
  View,
} from "react-native";
import { getPlatform } from "#phone/platform";
import { KinetraErrorInfo } from "../Buttons/KinetraErrorInfo";
import { BackKey } from "../Containers/BackKey";
import { isKeyboardRising } from "../Containers/isKeyboardRising";
import { KinetraLabel } from "../Labels/KinetraLabel";
import { KinetraPulsatingSpinner } from "../Loaders/KinetraPulsatingSpinner";
import { spoken } from "../spoken";
import { KinetraInput } from "./KinetraInput";

type Mode = "static" | "editing" | "submitting" | "done" | "error";

export type KinetraEditableLabelProps = {
  /** Used only when the label is first drawn. */
  initialText: string;
  textStyle?: StyleProp<TextStyle>;
  /** If it throws or its promise fails, `errorText` is shown. */
  onSubmit?(text: string): unknown;
  minLength?: number;
  maxLength?: number;
  errorText?: string;
  /** `overlap` is the height by which the keyboard will cover the label. */
  onKeyboardWillOpen?(overlap: number): void;
  onKeyboardWillClose?(): void;
};

type State = {
  mode: Mode;
  /**
   * The draft. It starts as a copy of `confirmedText` and is still shown while the owner stores
   * it.
   */
  text: string;
  confirmedText: string;
  showErrorInfo: boolean;
  /**
   * Lower edge of the label on the screen. After a failure it is `null` until measured anew, which
   * holds the error message back.
   */
  bottom: number | null;
};

/**
 * Milliseconds for which the tick is shown and the label cannot be pressed.
 */
const DONE_TIME = 3000;
const SLOP = { top: 14, bottom: 14 };

/**
 * Android reports the keyboard after it has moved, with one event for each direction. The iOS
 * event comes before the move and covers both, so `followKeyboard` has to tell them apart.
 */
const keyboard: Record<"android" | "ios", { events: KeyboardEventName[]; margin: number }> = {
  android: { events: ["keyboardDidShow", "keyboardDidHide"], margin: 60 },
  ios: { events: ["keyboardWillChangeFrame"], margin: 20 },
};

const marks = {
  static: pictures.pencil,
  editing: null,
  submitting: null,
  done: pictures.check,
  error: pictures.exclamation,
};

export class KinetraEditableLabel extends PureComponent<KinetraEditableLabelProps, State> {
  override state: State = {
    mode: "static",
    text: "",
    confirmedText: this.props.initialText,
    showErrorInfo: false,
    bottom: null,
  };
  /**
   * This view is as high as the label, so measuring it gives the label's lower edge.
   */
  private readonly mark = createRef<View>();
  private subscriptions: { remove(): void }[] = [];
  private doneTimer?: ReturnType<typeof setTimeout>;

  override componentDidMount() {
    this.subscriptions = keyboard[getPlatform()].events.map((event) =>
      Keyboard.addListener(event, this.followKeyboard),
    );
  }

  override componentWillUnmount() {
    // Without this, the timer would set the state of a label that is gone, and the listeners would
    // go on calling its owner.
    clearTimeout(this.doneTimer);
    for (const subscription of this.subscriptions) subscription.remove();
  }

  cancelEditing = () => {
    // A blur can also come after a submit has begun. The check keeps it from undoing `submitting`
    // or `done`.
    if (this.state.mode === "editing") this.setState({ mode: "static" });
  };

  /** Shows a text that was changed elsewhere. Does not disturb the user while typing. */
  replaceText(confirmedText: string) {
    this.setState({ confirmedText });
  }

  private followKeyboard = (event?: KeyboardEvent) => {
    const { onKeyboardWillOpen, onKeyboardWillClose } = this.props;
    if (!event || !isKeyboardRising(event)) return onKeyboardWillClose?.();
    const { margin } = keyboard[getPlatform()];
    // A label that ends at 500, with a margin of 20 and a keyboard whose top is at 450, gives 70.
    // If the keyboard stays below the margin, the result is 0.
    onKeyboardWillOpen?.(Math.max(0, (this.state.bottom ?? 0) + margin - event.endCoordinates.screenY));
  };

  /**
   * Measures before the mode changes, because the field replaces the measured view and its focus
   * raises the keyboard, for which `bottom` must be known.
   */
  private edit = () =>
    this.mark.current?.measure((_x, _y, _width, height, _pageX, pageY) => {
      this.setState(({ confirmedText }) => ({
        mode: "editing",
        text: confirmedText,
        bottom: pageY + height,
      }));
    });

  private submit = async () => {
    const { text } = this.state;
    const { minLength = 0, onSubmit } = this.props;
    // An empty or too short text ends editing without a message and keeps the old name. Empty is
    // refused even if `minLength` is 0.
    if (!text || text.length < minLength) return this.setState({ mode: "static" });
    if (!onSubmit) return this.finish(text);
    this.setState({ mode: "submitting" });
    try {
      // `await` handles a promise, a plain result and a direct throw alike, so `onSubmit` need not
      // be asynchronous.
      await onSubmit(text);
      this.finish(text);
    } catch {
      // `bottom` still dates from the start of editing. Clearing it hides the message until the
      // error icon has loaded and `placeErrorInfo` has measured again.
      this.setState({ mode: "error", showErrorInfo: true, bottom: null });
    }
  };

  private finish(confirmedText: string) {
    this.setState({ mode: "done", confirmedText }, () => {
      // The label cannot be pressed during `done`, so the timer does not cut into a new edit.
      this.doneTimer = setTimeout(() => this.setState({ mode: "static" }), DONE_TIME);
    });
  }

  private placeErrorInfo = () => {
    // The pencil and the tick call this too when they load, but there is nothing to place then.
    if (!this.state.showErrorInfo) return;
    this.mark.current?.measure((_x, _y, _width, height, pageX, pageY) => {
      // While the label lies beyond the left or right edge of the screen, `bottom` stays as it is
      // and a waiting message stays hidden.
      if (pageX > 0 && pageX < Theme.screenWidth()) this.setState({ bottom: pageY + height });
    });
  };

  private closeErrorInfo = () => this.setState({ showErrorInfo: false, bottom: null });

  private getSpokenName = () => `${spoken.edit}: ${this.state.confirmedText}`;

  /**
   * Enter alone submits. The back key and a blur both cancel.
   */
  private renderInput() {
    const { textStyle, maxLength } = this.props;
    return (
      <>
        <BackKey onPress={this.cancelEditing} />
        <KinetraInput
          aria-label={this.getSpokenName()}
          value={this.state.text}
          maxLength={maxLength}
          returnKeyType="done"
          autoFocus
          onChangeText={(text) => this.setState({ text })}
          onSubmitEditing={this.submit}
          onBlur={this.cancelEditing}
          style={[styles.text, textStyle, styles.input]}
        />
      </>
    );
  }

  override render() {
    const { mode, text, confirmedText, showErrorInfo, bottom } = this.state;
    this.componentWillRender();
    if (mode === "editing") return this.renderInput();
    const mark = marks[mode];
    // After a failure the old name is shown, and a press starts again from that name rather than
    // from the refused text.
    const isIdle = mode === "static" || mode === "error";
    return (
      <TouchableWithoutFeedback
        aria-label={this.getSpokenName()}
        disabled={!isIdle}
        hitSlop={SLOP}
        onPress={this.edit}
      >
        <View style={styles.label}>
          <KinetraLabel style={this.props.textStyle}>
            {mode === "submitting" ? text : confirmedText}
          </KinetraLabel>
          <View ref={this.mark} style={styles.mark}>
            {mark && <Image source={mark} onLoad={this.placeErrorInfo} style={styles.icon} />}
            {mode === "submitting" && (
              <KinetraPulsatingSpinner size="small" color="#dadada" style={styles.icon} />
            )}
          </View>
          {showErrorInfo && bottom !== null && (
            <KinetraErrorInfo
              modal
              text={this.props.errorText}
              onClose={this.closeErrorInfo}
              style={{ top: bottom }}
            />
          )}
        </View>
      </TouchableWithoutFeedback>
    );
  }
}

const styles = StyleSheet.create({
  label: { paddingRight: 24 },
  mark: { position: "absolute", top: 0, bottom: 0, right: 0, justifyContent: "center" },
  icon: { width: 16, height: 16 },
  /** The same style as a label. */
  text: { fontSize: 14, color: "#000000" },
  /** Placed so that the text does not move when the label becomes a field. */
  input: {
    height: 37,
    marginTop: -7,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Theme.colors.highlight,
    textAlign: "center",
  },
});
