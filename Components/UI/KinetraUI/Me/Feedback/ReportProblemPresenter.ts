/*
 * Gathers a problem description and, if wanted, the app's log, and hands both to the phone's mail
 * program. The log is looked up as soon as the presenter is bound, with a header describing phone
 * and connected device. Sending composes the mail and closes the screen without waiting for the
 * outcome.
 */
import { type AppImpl, Log, taggedLog } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { composeMail } from "#phone/mail";
import { settings } from "#phone/settings";
import { followDevice } from "./followDevice";
import { LogToSend } from "./LogToSend";
import type { ReportProblemProps } from "./ReportProblemView";

const TAG = "ReportProblemPresenter";
const SYSTEMS = { android: "Android", ios: "iOS" };
/**
 * Writes single log lines, whereas this.log below is the log file to be attached.
 */
const { log } = taggedLog(TAG);

/** Writes a mail to the app's developers. */
export class ReportProblemPresenter extends BasePresenter<ReportProblemProps> {
  static override readonly missingApp = `${TAG}App parameter is required`;
  private readonly log: LogToSend;
  private text = "";
  private device = "";
  /**
   * Never reset: one presenter composes one mail.
   */
  private isSent = false;

  constructor({ app }: { app: AppImpl }) {
    super({ app });
    this.log = new LogToSend({ app, tag: TAG, newHeader: this.describePhone, onChange: this.present });
  }

  presentedData(): ReportProblemProps {
    const strings = this.app.strings();
    // The button is disabled if the log is off and the text is empty or just blanks. With the log
    // on, an empty text will do.
    return {
      titleLabel: strings.report_problem__title,
      descriptionLabel: strings.report_problem__description,
      includeLogsLabel: strings.report_problem__include_log,
      includeLogs: this.log.isIncluded,
      sendLabel: strings.report_problem__send,
      buttonDisabled: !this.log.isIncluded && !this.text.trim(),
      onChangeProblemText: this.takeText,
      onIncludeLogToggled: this.log.toggle,
      onSendReport: this.send,
      onBack: () => getUi(this.app).exitScreen(),
    };
  }

  protected override onBound() {
    // Comes before the search for the log, whose header includes the device if it is known by
    // then.
    followDevice(this.app, this.queries, ({ serialNumber, software }) => {
      this.device = `${serialNumber} ${software.version}`;
    });
    this.log.find();
  }

  /**
   * Passed to LogToSend as a function, so the device is read when the header is needed and not at
   * construction. Without a device its line is left out.
   */
  private readonly describePhone = () => {
    const { appId, versionName, versionCode, deviceInfo } = this.app.getAppInfo();
    const { brand, model, systemName, systemVersion } = deviceInfo;
    const lines = [
      `App Info: ${appId} ${versionName}(${versionCode})`,
      `Device Info: ${brand} ${model} ${systemName} ${systemVersion}`,
      ...(this.device ? [`Connected Device info: ${this.device}`] : []),
    ];
    return `${lines.join("\n")}\n\n\n`;
  };

  private readonly takeText = (text: string) => {
    this.text = text;
    // Needed because the button's state depends on the text.
    this.present();
  };

  /** The screen closes even if no mail can be written. */
  private readonly send = () => {
    if (this.isSent) return; // a double tap must not close another screen
    this.isSent = true;
    const { isIncluded, path } = this.log;
    // The path is still empty if the log was not found; the mail then goes without an attachment.
    const attachment = isIncluded && path ? { path, type: "json", name: Log.LOGFILE } : undefined;
    if (!attachment) log("send report without log");
    const platform = this.app.getPlatform();
    const mail = {
      subject: `KinetraApp ${SYSTEMS[platform]} error report`,
      recipients: settings.problemReport[platform],
      body: this.text,
      attachment,
    };
    composeMail(mail, (error) => {
      if (error) log(`failed to send mail with error: ${Log.inspect(error)}`);
    });
    getUi(this.app).exitScreen();
  };
}
