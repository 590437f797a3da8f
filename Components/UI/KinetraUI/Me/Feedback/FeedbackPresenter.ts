/*
 * Collects a text, the log and the user's address, sends them and steers the screen through the
 * stages of the send. Every change of stage goes through show, which also starts the timer for the
 * stage that follows. The text is mirrored in a draft held by the feedback manager, so it outlives
 * this presenter. Each send is remembered as an object, and a result changes the screen only if
 * that object is still the current one; this keeps late answers from disturbing a newer text or
 * send.
 */
import { type AppImpl, isFailure, type UserRecord } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { Alert } from "react-native";
import type { FeedbackProps, UploadStatus } from "./FeedbackView";
import { followDevice } from "./followDevice";
import { LogToSend } from "./LogToSend";
import { type Feedback, sendFeedback } from "./sendFeedback";

const LONGEST_SEND = 30_000;
const PAUSE = 3000;

/** What follows by itself, and after how many milliseconds. */
const NEXT: Partial<Record<UploadStatus, [UploadStatus, number]>> = {
  sending: ["failure", LONGEST_SEND],
  failure: ["ready", PAUSE],
  success: ["send again", PAUSE],
};

/** Takes what the user wants to tell the maker. */
export class FeedbackPresenter extends BasePresenter<FeedbackProps> {
  static override readonly missingApp = "FeedbackPresenterApp parameter is required";
  private readonly incidentType: string;
  private readonly log: LogToSend;
  /**
   * Shared with later forms. The field below must come after it, since it starts with the draft's
   * text.
   */
  private readonly draft = this.app.getFeedbackManager().draft;
  private text = this.draft.text;
  private isEmailIncluded = true;
  /**
   * Goes along as it stands if no device reports before the send.
   */
  private device = { serialNumber: "", firmware: "00.00.00" };
  private user: UserRecord | undefined;
  private status: UploadStatus = "ready";
  private timer: ReturnType<typeof setTimeout> | undefined;
  private reference = "";
  /** Undefined once the user has changed the text: what becomes of the old one is then no news any more. */
  private sent: Feedback | undefined;

  constructor({ app, incidentType }: { app: AppImpl; incidentType: string }) {
    super({ app });
    this.incidentType = incidentType;
    this.log = new LogToSend({ app, tag: "FeedbackPresenter", onChange: this.present });
  }

  presentedData(): FeedbackProps {
    const strings = this.app.strings();
    return {
      pageTitle: strings.app_settings_page__feedback_title.toUpperCase(),
      placeHolderText: strings.app_settings_page__feedback_subtitle,
      feedbackText: this.text,
      includeLogsLabel: strings.app_feedback_page__send_usage_data_label,
      includeLogs: this.log.isIncluded,
      includeEmailLabel: strings.app_feedback_page__send_email_label,
      includeEmail: this.isEmailIncluded,
      sendLabel: strings.report_problem__send,
      successLabel: strings.report_problem__send_again,
      doneLabel: strings.done_button,
      uploadStatus: this.status,
      successMessage: this.thank(),
      errorMessage: strings.app_feedback_page__send_feedback_fail,
      onBack: this.exit,
      onChangeFeedbackText: this.takeText,
      onIncludeLogToggled: this.log.toggle,
      onIncludeEmailToggled: this.toggleEmail,
      onSendFeedback: this.send,
      onSendAgainPressed: this.startAgain,
    };
  }

  protected override onBound() {
    const users = this.app.getUserManager();
    this.queries.follow(users.query(), (user) => {
      // A record without a loginId does not replace one that has it.
      if (user.loginId) this.user = user;
    });
    followDevice(this.app, this.queries, ({ serialNumber, software }) => {
      this.device = { serialNumber, firmware: software.version };
    });
    users.self();
    this.log.find();
  }

  protected override onReleased() {
    // Stops the time-out but not the upload. The status therefore stays "sending", and a later
    // failure still reaches fail.
    clearTimeout(this.timer);
  }

  private thank() {
    const strings = this.app.strings();
    const { substituteKey } = this.app.getLocalizer();
    // Filled from the inside out: first the reference goes into the additional sentence, then that
    // sentence into the thanks. A suggestion gets the thanks without a reference.
    const withReference = substituteKey(
      strings.app_feedback_page__send_feedback_success_additional_text_problem_question_scenario,
      "referenceNumber",
      this.reference,
    );
    const additionalText = this.incidentType === "suggestion" ? "" : withReference;
    return substituteKey(strings.app_feedback_page__send_feedback_success, "additionalText", additionalText);
  }

  private show(status: UploadStatus) {
    // Puts the unsent text back only where the draft is empty, so a draft begun in another form
    // since then is kept.
    if (status === "failure") this.draft.text ||= this.text;
    this.status = status;
    // At most one timer is pending. Without this, the time-out of a finished send could turn its
    // success into a failure.
    clearTimeout(this.timer);
    const next = NEXT[status];
    if (next) this.timer = setTimeout(() => this.show(next[0]), next[1]);
    this.present();
  }

  private readonly exit = () => getUi(this.app).exitScreen();

  private readonly takeText = (text: string) => {
    this.text = text;
    this.draft.text = text;
    this.sent = undefined;
    // Typing during the failure message ends it at once and cancels its timer.
    this.show("ready");
  };

  private readonly toggleEmail = () => {
    this.isEmailIncluded = !this.isEmailIncluded;
    this.present();
  };

  private readonly startAgain = () => this.takeText("");

  private readonly send = async () => {
    // Values are read once here, so changes made during the upload do not affect what is sent.
    const { app, status, text, log, isEmailIncluded, incidentType, device, user } = this;
    const hasContent = text || log.isIncluded || isEmailIncluded;
    // The status turns to "sending" before the first await, so a second tap stops here.
    if (status !== "ready" || !hasContent) return;
    const logPath = log.isIncluded ? log.path : undefined;
    const feedback = { text, incidentType, device, user, isEmailIncluded, logPath };
    this.sent = feedback;
    // Emptied for the time of the send; show puts the text back if it fails.
    this.draft.text = "";
    this.show("sending");
    try {
      const reference = await sendFeedback(app, feedback);
      this.track("Feedback", "Completed", incidentType);
      app.getFeedbackManager().clearFailureCount();
      // Also true after a time-out if the user has changed nothing: the failure shown earlier then
      // gives way to success.
      if (this.sent === feedback) this.succeed(reference);
    } catch (error) {
      // After a time-out the user knows already.
      if (this.sent === feedback && this.status === "sending") this.fail();
      if (!isFailure(error)) throw error;
    }
    // Reached after a success and after a framework failure, but not after other errors, which are
    // thrown on.
    void app.getFeedbackManager().increaseDismissFeedbackCardCount(2);
  };

  /** Also tells who has left the screen meanwhile. */
  private fail() {
    this.show("failure");
    if (this.view) return;
    const strings = this.app.strings();
    Alert.alert(strings.app_settings_page__feedback_title, strings.app_feedback_page__send_feedback_fail, [
      { text: strings.ok_button },
    ]);
  }

  private succeed(reference: string) {
    // A time-out may have put this text back into the draft. As it has now arrived, it is removed,
    // while a different draft stays.
    if (this.draft.text === this.text) this.draft.text = "";
    this.reference = reference;
    this.show("success");
  }
}
