import { useState } from "react";
import { Image, StyleSheet, Text } from "react-native";
import { Dialog } from "../../toolkit/layers/Dialog";
import { askInLayer } from "../../toolkit/layers/showLayer";
import { typeface } from "../../toolkit/system/typeface";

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
  const field = document.body.appendChild(document.createElement("textarea"));
  field.value = text;
  field.select();
  const isCopied = document.execCommand("copy");
  field.remove();
  if (!isCopied) throw new Error("The browser copied nothing.");
}

type SheetProps = Shared & { address: string | null; answer(isShared: boolean): void };

function Sheet({ title, text, address, answer }: SheetProps) {
  const ways = [address && "saves the picture as a file", text && "copies the text"];
  const [note, setNote] = useState(`Share ${ways.filter(Boolean).join(" and ")}.`);

  async function pass() {
    try {
      if (text) await copyText(text);
    } catch (error) {
      console.warn(error);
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

/** For browsers that have no share sheet. */
async function showSheet(shared: Shared) {
  const address = shared.picture && URL.createObjectURL(shared.picture);
  const isShared = await askInLayer(false, (answer) => (
    <Sheet {...shared} address={address} answer={answer} />
  ));
  if (address) setTimeout(() => URL.revokeObjectURL(address), 10_000);
  return isShared;
}

export async function share(shared: Shared): Promise<boolean> {
  const { picture, title, text } = shared;
  const files = picture ? [new File([picture], FILE_NAME, { type: picture.type })] : undefined;
  const content = { title, text, files };
  if (!navigator.canShare?.(content)) return showSheet(shared);
  try {
    await navigator.share(content);
    return true;
  } catch (error) {
    const { name } = error as Error;
    if (name === "AbortError") return false;
    if (name === "NotAllowedError") return showSheet(shared); // browsers allow sharing only shortly after a press
    throw error;
  }
}

const styles = StyleSheet.create({
  picture: { flexShrink: 1, height: 260, marginTop: 16 },
  note: { ...typeface, marginTop: 12, paddingHorizontal: 24, fontSize: 13, color: "#555" },
});
