import type { ShareAction, ShareContent } from "react-native";
import { Alert } from "../layers/Alert";

const shared: ShareAction = { action: "sharedAction" };
const dismissed: ShareAction = { action: "dismissedAction" };

/** For browsers without a share sheet of their own. */
function offerCopy(title: string, text: string) {
  return new Promise<ShareAction>((resolve, reject) => {
    const copy = () => navigator.clipboard.writeText(text).then(() => resolve(shared), reject);
    Alert.alert(title, text, [
      { text: "Cancel", style: "cancel", onPress: () => resolve(dismissed) },
      { text: "Copy", onPress: copy },
    ]);
  });
}

export const Share = {
  sharedAction: shared.action,
  dismissedAction: dismissed.action,

  async share(content: ShareContent): Promise<ShareAction> {
    const { title, message, url } = content as { title?: string; message?: string; url?: string };
    if (!navigator.share) return offerCopy(title ?? "Share", [message, url].filter(Boolean).join("\n"));
    try {
      await navigator.share({ title, text: message, url });
      return shared;
    } catch (error) {
      if ((error as Error).name === "AbortError") return dismissed;
      throw error;
    }
  },
};
