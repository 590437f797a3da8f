/*
 * Gathers the files of one feedback, uploads them together and then opens an incident. The same
 * random code and time go into the file names and the reference, which links the upload to the
 * incident.
 */
import type { AppImpl, FeedbackFile, UserRecord } from "@framework";
import { IS_TEST_MODE } from "@ui/Binding/testProps";
import { files } from "#phone/files";
import { newFileNames, type SendingDevice } from "./feedbackFileNames";

export type Feedback = {
  text: string;
  incidentType: string;
  device: SendingDevice;
  user?: UserRecord;
  isEmailIncluded: boolean;
  /** Undefined if the log is not to be sent. */
  logPath?: string;
};

const HIGHEST_CODE = 99_999_999;

async function write(name: string, text: string) {
  // The name is fixed, so a later feedback overwrites the text of an earlier one.
  const path = `${files.documents}/${name}`;
  await files.writeText(path, text);
  return path;
}

/** Uploads the feedback and opens a ticket for its text. Completes with the ticket's reference number. */
export async function sendFeedback(app: AppImpl, feedback: Feedback) {
  const { text, incidentType, device, user, isEmailIncluded, logPath } = feedback;
  // The added 1 makes the range 1 to 99,999,999, without zero.
  const code = Math.floor(Math.random() * HIGHEST_CODE) + 1;
  const time = Math.round(Date.now() / 1000);
  const nameOf = newFileNames(app, device, { code, time });
  const reference = `${code}_${time}`;

  const sent: FeedbackFile[] = [];
  if (text) sent.push({ fileName: nameOf("text"), filePath: await write("feedback.txt", text) });
  if (logPath || (logPath === "" && IS_TEST_MODE)) sent.push({ fileName: nameOf("log"), filePath: logPath });
  if (isEmailIncluded && user?.loginId)
    sent.push({ fileName: nameOf("email"), filePath: await write("email.txt", user.loginId) });

  const connector = app.getWebConnector();
  await connector.sendFeedback(sent);
  // This runs after the upload, so a failed upload rejects first and no incident is made. Without
  // a user or a text the reference is still returned.
  if (text && user)
    await connector.makeIncident(user, reference, incidentType, text, device.serialNumber, device.firmware);
  return reference;
}
