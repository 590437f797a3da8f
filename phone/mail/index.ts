import { phone } from "../controls";
import { inBrowser } from "../inBrowser";

export type Mail = {
  subject: string;
  recipients: string[];
  body: string;
  attachment?: { path: string; type: string; name: string };
};

export type MailOutcome = "sent" | "discarded";

/** Mails that the user has sent. None of them leaves this phone. */
export const outbox: Mail[] = [];

async function write(mail: Mail): Promise<MailOutcome> {
  if (!phone.state.mailAccount) throw new Error("This phone has no mail account.");
  const letter = inBrowser ? await (await import("./writeMail")).writeMail(mail) : mail;
  if (!letter) return "discarded";
  outbox.push(letter);
  return "sent";
}

/** Opens the phone's mail composer, where the user can edit and send the mail. */
export function composeMail(mail: Mail, onEnd: (error: Error | null, outcome?: MailOutcome) => void) {
  write(mail).then(
    (outcome) => onEnd(null, outcome),
    (error: Error) => onEnd(error),
  );
}
