import { Image } from "react-native";
import { Dialog } from "../../toolkit/layers/Dialog";
import { askInLayer } from "../../toolkit/layers/showLayer";

type Shared = { picture: Blob | null; title: string; text: string };

const FILE_NAME = "kinetra.png";

function download(address: string) {
  const link = document.createElement("a");
  link.href = address;
  link.download = FILE_NAME;
  link.click();
}

/** A page from another computer without https has no clipboard of its own, but may copy what is selected. */
async function copyText(text: string) {
  if (navigator.clipboard) return navigator.clipboard.writeText(text);
  const field = document.body.appendChild(document.createElement("textarea"));
  field.value = text;
  field.select();
  const isCopied = document.execCommand("copy");
  field.remove();
  if (!isCopied) throw new Error("The browser copied nothing.");
}

/** For browsers without a share sheet of their own. */
async function showSheet({ picture, title, text }: Shared) {
  const address = picture && URL.createObjectURL(picture);
  const isShared = await askInLayer(false, (answer) => {
    const copy = () =>
      void copyText(text).then(
        () => answer(true),
        () => answer(false),
      );
    const save = (picked: string) => {
      download(picked);
      answer(true);
    };
    return (
      <Dialog
        title={title || "Share"}
        message={text}
        buttons={[
          { text: "Cancel", onPress: () => answer(false) },
          ...(text ? [{ text: "Copy text", onPress: copy }] : []),
          ...(address ? [{ text: "Save picture", onPress: () => save(address) }] : []),
        ]}
      >
        {address ? (
          <Image source={{ uri: address }} resizeMode="contain" style={{ height: 260, marginTop: 16 }} />
        ) : null}
      </Dialog>
    );
  });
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
    if (name === "NotAllowedError") return showSheet(shared); // the press that led here was too long ago
    throw error;
  }
}
