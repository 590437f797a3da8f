/*
 * Ties a relationship to the call that a press makes on the social manager, and to the string keys
 * for the button, for success and for failure. The table is partial: a relationship without an
 * entry gives undefined, so whoever looks one up must handle having neither label nor action.
 */
import type { AppImpl, Relationship, SocialUserRecord, StringTable } from "@framework";

type SocialManager = ReturnType<AppImpl["getSocialManager"]>;

type FriendAction = {
  label: keyof StringTable;
  /**
   * Typed as void, so the caller can't learn the outcome from what this returns.
   */
  run(social: SocialManager, user: SocialUserRecord): void;
  success: keyof StringTable;
  failure: keyof StringTable;
};

/** What the button on a profile does. There is nothing to do after a request was sent. */
export const friendActions: Partial<Record<Relationship, FriendAction>> = {
  received_friend_request: {
    label: "social__confirm_friend_button_text",
    run: (social, user) => social.acceptFriend(user),
    success: "social__accept_friend_success_message",
    failure: "social__accept_friend_failed_message",
  },
  none: {
    label: "social__request_friend_button_text",
    run: (social, user) => social.requestFriend(user),
    success: "social__friend_request_success_message",
    failure: "social__friend_request_failed_message",
  },
  friend: {
    label: "social__remove_friend_button_text",
    run: (social, user) => social.deleteFriend(user),
    success: "social__delete_friend_success_message",
    failure: "social__delete_friend_failed_message",
  },
};
