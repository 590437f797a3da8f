/*
 * Passes shared text to the app's own sharing module, loaded at the first use, and translates its
 * answer into React Native's actions.
 */
import type { ShareAction, ShareContent } from "react-native";

const sharedAction = "sharedAction";
const dismissedAction = "dismissedAction";

export const Share = {
  sharedAction,
  dismissedAction,

  async share(content: ShareContent): Promise<ShareAction> {
    const { title = "", message, url } = content as { title?: string; message?: string; url?: string };
    const { share } = await import("../../modules/sharing/share");
    // `filter` drops a missing part, so a message without a URL gets no trailing line break.
    const isShared = await share({ picture: null, title, text: [message, url].filter(Boolean).join("\n") });
    return { action: isShared ? sharedAction : dismissedAction };
  },
};
