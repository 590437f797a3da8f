/*
 * Shows a mail in a dialog, where its subject and message can be edited, and completes with the
 * edited mail or with null. The attached file is read first and its text handed to the dialog,
 * which keeps the edits in its own state until a button passes them to answer. Recipients and
 * attachment are only displayed.
 */
import { useState } from "react";
import { ScrollView, StyleSheet, Text, TextInput } from "react-native";
import { files } from "#phone/files";
import { Dialog } from "../toolkit/layers/Dialog";
import { askInLayer } from "../toolkit/layers/showLayer";
import { typeface } from "../toolkit/text/typeface";
import type { Mail } from "./index";

/**
 * The file is the text of the attachment, not its path.
 */
type LetterProps = { mail: Mail; file: string; answer(letter: Mail | null): void };

function Letter({ mail, file, answer }: LetterProps) {
  // The mail gives only the starting values. A different mail in the props would not replace what
  // has been typed.
  const [subject, setSubject] = useState(mail.subject);
  const [body, setBody] = useState(mail.body);
  const { recipients, attachment } = mail;
  // Send answers with a copy that takes over recipients and attachment, so the caller's mail keeps
  // its old subject and body.
  return (
    <Dialog
      title="New mail"
      buttons={[
        { text: "Discard", onPress: () => answer(null) },
        { text: "Send", onPress: () => answer({ ...mail, subject, body }) },
      ]}
    >
      <ScrollView style={styles.letter}>
        <Text style={styles.label}>{`To ${recipients.join(", ")}`}</Text>
        <TextInput aria-label="Subject" value={subject} onChangeText={setSubject} style={styles.field} />
        <TextInput
          aria-label="Message"
          multiline
          value={body}
          onChangeText={setBody}
          style={[styles.field, styles.long]}
        />
        {attachment && (
          <>
            <Text style={styles.label}>{`Attached: ${attachment.name}`}</Text>
            <TextInput
              aria-label={attachment.name}
              multiline
              readOnly
              value={file}
              style={[styles.field, styles.long, styles.file]}
            />
          </>
        )}
      </ScrollView>
    </Dialog>
  );
}

/** Completes with the mail that the user has sent, or with null. */
export async function writeMail(mail: Mail) {
  // Reading comes before the dialog: if it fails, the call rejects and no dialog opens. The empty
  // text is not displayed, as the field exists only with an attachment.
  const file = mail.attachment ? await files.readText(mail.attachment.path) : "";
  return askInLayer<Mail | null>(null, (answer) => <Letter mail={mail} file={file} answer={answer} />);
}

const styles = StyleSheet.create({
  letter: { flexShrink: 1, marginTop: 12, paddingHorizontal: 24 },
  label: { ...typeface, marginBottom: 8, fontSize: 14, color: "#555" },
  field: {
    ...typeface,
    marginBottom: 12,
    padding: 8,
    borderWidth: 1,
    borderColor: "#ccc",
    borderRadius: 8,
    fontSize: 15,
    color: "#222",
  },
  long: { height: 120 },
  file: { fontFamily: "monospace", fontSize: 12 },
});
