import type { ActivityRecord } from "../Records/ActivityRecord";

export type SocialLocation = { municipality?: string; country_subdivision?: string };

/** A user as the service describes them. The links tell how the user is related to the signed-in one. */
export type SocialUserRecord = {
  nickname?: string;
  location?: SocialLocation | null;
  links?: {
    friend?: string;
    friend_request?: string;
    received_friend_request?: string;
    sent_friend_request?: string;
    friends?: string;
    activities?: string;
  };
};

export type ActivityFeedEntry = { activity: ActivityRecord; user: SocialUserRecord };

/** Tells the current user of something; what `data` holds depends on the type. */
export type SocialNotification = { type?: string; data?: { user?: SocialUserRecord } };

export type Relationship = "none" | "received_friend_request" | "sent_friend_request" | "friend" | "me";

/** The first of these links that a user has gives the relationship. */
const RELATIONSHIPS = [
  ["received_friend_request", "received_friend_request"],
  ["sent_friend_request", "sent_friend_request"],
  ["friend_request", "none"],
  ["friend", "friend"],
] as const;

export function relationshipOf(user?: SocialUserRecord | null): { relationship: Relationship; link: string } {
  const links = user?.links;
  if (!links) return { relationship: "none", link: "" };
  for (const [name, relationship] of RELATIONSHIPS) {
    const link = links[name];
    if (link) return { relationship, link };
  }
  return { relationship: "me", link: "" };
}

/** The public id stands at the end of every link between two users. */
export function getOpaqueId({ links = {} }: SocialUserRecord): string {
  const link =
    links.friend ?? links.friend_request ?? links.received_friend_request ?? links.sent_friend_request ?? "";
  return link.slice(link.lastIndexOf("/") + 1);
}
