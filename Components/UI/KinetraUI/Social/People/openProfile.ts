import type { AppImpl, SocialUserRecord } from "@framework";
import { getUi } from "@ui/getUi";
import { Keyboard } from "react-native";

/** `user` is undefined if the list became shorter just before the press. */
export function openProfile(app: AppImpl, user: SocialUserRecord | undefined, opaqueId: string) {
  Keyboard.dismiss();
  if (!user) return;
  const isMe = app.getSocialManager().getRelationship(user) === "me";
  if (isMe) getUi(app).startScreen("KinetraSocialProfileMeView");
  else getUi(app).startScreen("KinetraSocialProfileOtherView", { user, opaqueId });
}
