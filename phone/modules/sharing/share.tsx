/*
 * Shares a picture and text through the browser's share sheet, or through a dialog of its own when
 * `shareByBrowser` gives null. The dialog's Share button tries the browser once more, because that
 * press is recent, and then falls back to copying the text and downloading the picture. One object
 * URL serves the dialog as preview and as download address. The result is true after sharing and
 * false after cancelling.
 */
import { useState } from "react";
import { Image, StyleSheet, Text } from "react-native";
import { Dialog } from "../../toolkit/layers/Dialog";
import { askInLayer } from "../../toolkit/layers/showLayer";
import { typeface } from "../../toolkit/text/typeface";

type Shared = { picture: Blob | null; title: string; text: string };

const FILE_NAME = "kinetra.png";

function download(address: string) {
  const link = document.createElement("a");
  link.href = address;
  link.download = FILE_NAME;
  link.click();
}

/**
 * Pages without https cannot use the clipboard, unless they come from this machine. They can still copy
 * selected text.
 */
async function copyText(text: string) {
  if (navigator.clipboard) return navigator.clipboard.writeText(text);
  // `execCommand` copies the current selection, so the field has to be in the document and
  // selected first.
  const field = document.body.appendChild(document.createElement("textarea"));
  field.value = text;
  field.select();
  const isCopied = document.execCommand("copy");
  // Removed before the result is checked, so that a failed copy leaves no field on the page.
  field.remove();
  if (!isCopied) throw new Error("The browser copied nothing.");
}

/** Null if the browser has no share sheet, or refuses to show it because the last press is too long ago. */
async function shareByBrowser({ picture, title, text }: Shared) {
  const files = picture ? [new File([picture], FILE_NAME, { type: picture.type })] : undefined;
  const content = { title, text, files };
  // The question includes the files, so a browser that shares text but not this picture ends here
  // too.
  if (!navigator.canShare?.(content)) return null;
  try {
    await navigator.share(content);
    return true;
  } catch (error) {
    const { name } = error as Error;
    // The user has closed the sheet. That is an answer: null would open the dialog right after a
    // cancel.
    if (name === "AbortError") return false;
    if (name === "NotAllowedError") return null;
    throw error;
  }
}

type SheetProps = { shared: Shared; address: string | null; answer(isShared: boolean): void };

function Sheet({ shared, address, answer }: SheetProps) {
  const { title, text } = shared;
  // With a picture and an empty text the second entry drops out, and the note reads "Share saves
  // the picture as a file."
  const ways = [address && "saves the picture as a file", text && "copies the text"];
  const [note, setNote] = useState(
    "share" in navigator ? "" : `Share ${ways.filter(Boolean).join(" and ")}.`,
  );

  async function pass() {
    const isShared = await shareByBrowser(shared);
    // Only null goes on to the fallback; false also ends the dialog, as the user has cancelled in
    // the browser's sheet.
    if (isShared !== null) return answer(isShared);
    try {
      if (text) await copyText(text);
    } catch (error) {
      console.warn(error);
      // Without a picture nothing has been shared, so the dialog stays open with this note. With
      // one, the download below still counts as sharing.
      if (!address) return setNote("This browser lets the page copy nothing.");
    }
    if (address) download(address);
    answer(true);
  }

  return (
    <Dialog
      title={title || "Share"}
      message={text}
      buttons={[
        { text: "Cancel", onPress: () => answer(false) },
        { text: "Share", onPress: () => void pass() },
      ]}
    >
      {address ? <Image source={{ uri: address }} resizeMode="contain" style={styles.picture} /> : null}
      <Text role="status" style={styles.note}>
        {note}
      </Text>
    </Dialog>
  );
}

async function showSheet(shared: Shared) {
  const address = shared.picture && URL.createObjectURL(shared.picture);
  const isShared = await askInLayer(false, (answer) => (
    <Sheet shared={shared} address={address} answer={answer} />
  ));
  // The download that `pass` starts may still need the address when the dialog closes, so it is
  // not revoked at once.
  if (address) setTimeout(() => URL.revokeObjectURL(address), 10_000);
  return isShared;
}

/** Completes with false if the user has shared nothing. */
export const share = async (shared: Shared) => (await shareByBrowser(shared)) ?? showSheet(shared);

const styles = StyleSheet.create({
  picture: { flexShrink: 1, height: 260, marginTop: 16 },
  note: { ...typeface, marginTop: 12, paddingHorizontal: 24, fontSize: 13, color: "#555" },
});
