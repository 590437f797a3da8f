import type { AppImpl, SocialUserRecord } from "@framework";
import { getUi } from "@ui/getUi";
import { Keyboard } from "react-native";

/** The list may have changed under the finger. */
export function openProfile(app: AppImpl, user: SocialUserRecord | undefined, opaqueId: string) {
  Keyboard.dismiss();
  if (user) getUi(app).startScreen("KinetraSocialProfileOtherView", { user, opaqueId });
}
