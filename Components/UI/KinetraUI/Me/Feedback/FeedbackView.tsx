/*
 * Draws the feedback page for whichever stage of sending the props name. A face with an optional
 * message stands on top, the form below it is there until the send has succeeded, and one main
 * button changes its content and action with the stage. The stage is the owner's: the view holds
 * no state and reports typing, ticks and taps through callbacks. For "failure", for example, it
 * shows the error face and message, the form with a marked text field, and a dimmed "!" button.
 */
import { FormScrollView } from "@ui/Account/FormScrollView";
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraHeader } from "@ui/Controls/Labels/KinetraHeader";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraPulsatingSpinner } from "@ui/Controls/Loaders/KinetraPulsatingSpinner";
import { KinetraCheckBox } from "@ui/Controls/Toggles/KinetraCheckBox";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import type { ReactNode } from "react";
import { Image, StyleSheet, View } from "react-native";
import { ic_feedbackguy_error, ic_feedbackguy_smile } from "./feedbackFaces";
import { MessageField } from "./MessageField";

/**
 * "success" and "send again" both show the thanks; they differ in the buttons, which can be
 * pressed only in the latter.
 */
export type UploadStatus = "ready" | "sending" | "success" | "failure" | "send again";

export type FeedbackProps = {
  pageTitle: string;
  placeHolderText: string;
  feedbackText: string;
  includeLogsLabel: string;
  includeLogs: boolean;
  includeEmailLabel: string;
  includeEmail: boolean;
  sendLabel: string;
  successLabel: string;
  doneLabel: string;
  uploadStatus: UploadStatus;
  /**
   * Passed in at every stage, but drawn only once the form is gone.
   */
  successMessage: string;
  errorMessage: string;
  onBack(): void;
  onChangeFeedbackText(text: string): void;
  onIncludeLogToggled(): void;
  onIncludeEmailToggled(): void;
  onSendFeedback(): void;
  onSendAgainPressed(): void;
};

/** After a send, the thanks take the place of the form. */
const hasForm = (status: UploadStatus) => status !== "success" && status !== "send again";

export class FeedbackView extends PureComponent<FeedbackProps> {
  /**
   * "ready" and "sending" show the smiling face alone. A failure adds the error text and the later
   * stages add the thanks; the live region lets screen readers announce the change.
   */
  private renderFace() {
    const { uploadStatus, successMessage, errorMessage } = this.props;
    const isFailure = uploadStatus === "failure";
    return (
      <View aria-live="polite" style={styles.top}>
        <Image source={isFailure ? ic_feedbackguy_error : ic_feedbackguy_smile} style={styles.face} />
        {(isFailure || !hasForm(uploadStatus)) && (
          <KinetraLabel look="body" style={[styles.message, isFailure && styles.failure]}>
            {isFailure ? errorMessage : successMessage}
          </KinetraLabel>
        )}
      </View>
    );
  }

  /**
   * The text can be edited in every stage but "sending", so after a failure the user may correct
   * it at once. The two boxes are locked until the stage is "ready" again. The form is unmounted
   * after a success, so when it returns the field is created anew and starts with the current
   * feedbackText.
   */
  private renderForm() {
    const { uploadStatus, placeHolderText, feedbackText, includeLogs, includeEmail } = this.props;
    const isReady = uploadStatus === "ready";
    return (
      <>
        <MessageField
          label={placeHolderText}
          placeholder={placeHolderText}
          defaultValue={feedbackText}
          isWrong={uploadStatus === "failure"}
          editable={uploadStatus !== "sending"}
          onChangeText={this.props.onChangeFeedbackText}
          {...testProps("Feedback TextInput")}
        />
        <KinetraCheckBox
          initialChecked={includeLogs}
          disabled={!isReady}
          onChange={this.props.onIncludeLogToggled}
          testID="Include Logs CheckBox"
        >
          {this.props.includeLogsLabel}
        </KinetraCheckBox>
        <KinetraCheckBox
          initialChecked={includeEmail}
          disabled={!isReady}
          onChange={this.props.onIncludeEmailToggled}
          testID="Include Email CheckBox"
        >
          {this.props.includeEmailLabel}
        </KinetraCheckBox>
      </>
    );
  }

  private renderMainButton() {
    const { uploadStatus, sendLabel, doneLabel, onSendFeedback, onBack } = this.props;
    // Typed as a full Record, so a new UploadStatus does not compile until it has a face here.
    const faces: Record<UploadStatus, ReactNode> = {
      ready: sendLabel,
      sending: <KinetraPulsatingSpinner color={Theme.colors.common.text} />,
      success: <Image source={pictures.ic_completed} style={styles.tick} />,
      failure: "!",
      "send again": doneLabel,
    };
    // The button sends in "ready" and leaves the page in "send again"; in the other stages it is
    // disabled, so the onBack it then holds is not called. The label is set separately because a
    // spinner, a picture or "!" says nothing to a screen reader. During "success" the button is
    // disabled but not dimmed, which keeps the tick clear.
    return (
      <KinetraButton
        aria-label={hasForm(uploadStatus) ? sendLabel : doneLabel}
        disabled={uploadStatus !== "ready" && uploadStatus !== "send again"}
        onPress={uploadStatus === "ready" ? onSendFeedback : onBack}
        testID="Send Feedback Button"
        style={[
          Theme.styles.buttonTextPrimary,
          styles.button,
          (uploadStatus === "sending" || uploadStatus === "failure") && styles.dimmed,
        ]}
      >
        {faces[uploadStatus]}
      </KinetraButton>
    );
  }

  override render() {
    const { uploadStatus, pageTitle, successLabel, onBack, onSendAgainPressed } = this.props;
    this.componentWillRender();
    // The second button appears in "send again" only, next to a main button that by then reads as
    // done.
    return (
      <View style={Theme.styles.page}>
        <KinetraHeader title={pageTitle} onBack={onBack} />
        <FormScrollView forcedOffset={null} contentContainerStyle={styles.content}>
          {this.renderFace()}
          {hasForm(uploadStatus) && this.renderForm()}
          {this.renderMainButton()}
          {uploadStatus === "send again" && (
            <KinetraButton onPress={onSendAgainPressed} style={styles.button}>
              {successLabel}
            </KinetraButton>
          )}
        </FormScrollView>
      </View>
    );
  }
}

/**
 * Where styles are combined, the later one wins: failure replaces just the border colour of
 * message and leaves its padding and width.
 */
const styles = StyleSheet.create({
  content: { padding: 16, gap: 16 },
  top: { gap: 16 },
  face: { width: 96, height: 96, alignSelf: "center" },
  message: {
    padding: 12,
    borderLeftWidth: 4,
    borderColor: Theme.colors.splitProgress.end,
    backgroundColor: Theme.colors.common.gray,
  },
  failure: { borderColor: Theme.colors.error },
  button: { height: 44, minWidth: 140, paddingVertical: 0, alignSelf: "center", justifyContent: "center" },
  dimmed: { opacity: 0.5 },
  tick: { width: 24, height: 24 },
});
