/*
 * Draws a strip with two buttons and leads the right one through a change: buttons, spinner,
 * outcome, and buttons again. `status` decides what is drawn, and `update` is what moves it on.
 * The owner supplies the texts and the change itself, and hears of the result through callbacks,
 * which also work when the strip has been unmounted in the meantime.
 */
import type { ChangeOutcome } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraPulsatingSpinner } from "@ui/Controls/Loaders/KinetraPulsatingSpinner";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import { createRef, type ReactNode } from "react";
import { Image, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from "react-native";

export type TwoButtonsExtensionViewProps = {
  textLeftSide: string;
  textRightSide: string;
  savingText: string;
  successText: string;
  errorText: string;
  leftButtonCallback(): void;
  /** Starts the change that the user has agreed to. */
  rightButtonCallback(): Promise<ChangeOutcome>;
  /** Called some time after the success, even if the card has been scrolled out of view. */
  successCallback(): void;
  /** Called if the change failed after the card had gone. */
  unseenFailureCallback(): void;
  style?: StyleProp<ViewStyle>;
};

/**
 * Goes from "normal" to "updating", then to "error" or "success", and after the wait back to
 * "normal".
 */
type Status = "normal" | "updating" | "error" | "success";

/**
 * Milliseconds for which an outcome is shown before the buttons return.
 */
const OUTCOME_TIME = 5000;

/** A tap beside the buttons, or after they have gone, must not open the card. */
const keepTap = () => true;

/** Two buttons at the end of a card. The right one starts a change and shows how it goes. */
export class TwoButtonsExtensionView extends PureComponent<TwoButtonsExtensionViewProps, { status: Status }> {
  override state = { status: "normal" as Status };
  /**
   * React sets this to null when the strip is unmounted, which is how `update` finds out that
   * nobody can see a failure.
   */
  private readonly strip = createRef<View>();

  /**
   * An arrow function, because it is handed to `onPress` without its object and still needs
   * `this`.
   */
  private update = async () => {
    // A tap is ignored while a change is running or its outcome is on show, so one change has to
    // end before the next begins.
    if (this.state.status !== "normal") return;
    this.setState({ status: "updating" });
    // The promise resolves to the failure, or to undefined after a success; a failure is not
    // expected as a rejection.
    const failure = await this.props.rightButtonCallback();
    // Checked after the wait, since the card may have gone during it. A success goes on to the
    // timer below even then, because its callback is due in either case.
    if (failure && !this.strip.current) return this.props.unseenFailureCallback();
    this.setState({ status: failure ? "error" : "success" });
    // The timer is not cleared on unmount: that is what lets `successCallback` run for a card that
    // was scrolled away. After an error it just brings the buttons back, so that the user can try
    // again.
    setTimeout(() => {
      if (!failure) this.props.successCallback();
      this.setState({ status: "normal" });
    }, OUTCOME_TIME);
  };

  /**
   * Shared by error and success, which differ in icon and text. As a polite live region it is read
   * out by a screen reader without interrupting.
   */
  private renderOutcome(icon: ReactNode, text: string) {
    return (
      <View aria-live="polite" style={[styles.side, styles.outcome]}>
        {icon}
        <KinetraLabel look="caption" style={styles.text}>
          {text}
        </KinetraLabel>
      </View>
    );
  }

  /**
   * Drawn in the "normal" status alone, so there is nothing to press while a change runs.
   */
  private renderButtons() {
    const { textLeftSide, textRightSide, leftButtonCallback } = this.props;
    return (
      <>
        <TouchableOpacity role="button" onPress={leftButtonCallback} style={styles.side}>
          <KinetraLabel look="caption" style={styles.text}>
            {textLeftSide}
          </KinetraLabel>
        </TouchableOpacity>
        <TouchableOpacity role="button" onPress={this.update} style={[styles.side, styles.right]}>
          <Image source={pictures.ic_tick_green} style={styles.icon} />
          <KinetraLabel look="caption" style={styles.text}>
            {textRightSide}
          </KinetraLabel>
        </TouchableOpacity>
      </>
    );
  }

  /**
   * The switch covers each `Status`; a new one needs its own case, or the strip would be empty.
   */
  private renderStatus() {
    const { savingText, successText, errorText } = this.props;
    switch (this.state.status) {
      case "normal":
        return this.renderButtons();
      case "updating":
        return (
          <View aria-live="polite" style={[styles.side, styles.right]}>
            <KinetraPulsatingSpinner size="mediumSmall" />
            <KinetraLabel look="caption" style={styles.text}>
              {savingText}
            </KinetraLabel>
          </View>
        );
      case "error":
        return this.renderOutcome(<Image source={pictures.ic_error_red} style={styles.icon} />, errorText);
      case "success":
        return this.renderOutcome(<Image source={pictures.ic_tick_green} style={styles.icon} />, successText);
    }
  }

  /**
   * The outer view stays the same through all statuses, so the ref is kept and taps are caught
   * even when the buttons are replaced.
   */
  override render() {
    this.componentWillRender();
    return (
      <View ref={this.strip} onStartShouldSetResponder={keepTap} style={[styles.strip, this.props.style]}>
        {this.renderStatus()}
      </View>
    );
  }
}

/**
 * Both sides have `flex: 1` and halve the strip. An outcome or the saving text is a single side
 * and so fills it.
 */
const styles = StyleSheet.create({
  strip: { flexDirection: "row", backgroundColor: Theme.colors.common.cardFooter },
  side: { flex: 1, flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 16 },
  right: { justifyContent: "flex-end" },
  outcome: { justifyContent: "center" },
  icon: { width: 24, height: 24 },
  text: { flexShrink: 1, color: Theme.colors.common.text },
});
