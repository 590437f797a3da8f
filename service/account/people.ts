import { isTracking } from "./daily/trackingDays";
import type { Account, Activity, Relation } from "./types";

const ACTIVITIES = 8;
const IDS_APART = 2 ** 32;

const hasAsked = (one: Account, other: Account) => one.asked.includes(other.profile.opaque_id);

/** Two users are friends if each has asked the other. */
export function relationOf(account: Account, other: Account): Relation {
  if (account === other) return "self";
  const asks = hasAsked(account, other);
  if (hasAsked(other, account)) return asks ? "friend" : "received_friend_request";
  return asks ? "sent_friend_request" : "friend_request";
}

const isPublic = ({ profile }: Account) => profile.profile_share_level === "PUBLIC";

/** Private users are known by name only to friends, and to users with whom there is an open request. */
export const isKnownTo = (account: Account, other: Account) =>
  isPublic(other) || relationOf(account, other) !== "friend_request";

/** Private users' towns, friends and activities are for friends only. */
export const isOpenTo = (account: Account, other: Account) =>
  isPublic(other) || ["self", "friend"].includes(relationOf(account, other));

/**
 * The activities as other users get them. Their ids and links are changed, because different users'
 * activities can have the same ids.
 */
export function shownToOthers({ activities, profile: { opaque_id } }: Account): Activity[] {
  const first = Number.parseInt(opaque_id.slice(0, 5), 16) * IDS_APART;
  const addressOf = (link: string) => link.replace("/activity/", `/users/${opaque_id}/activity/`);
  return activities
    .filter((activity) => !isTracking(activity))
    .slice(0, ACTIVITIES)
    .map((activity) => ({
      ...activity,
      id: first + activity.id,
      links: {
        self: addressOf(activity.links.self),
        image: activity.links.image && addressOf(activity.links.image),
        share: activity.links.share,
      },
    }));
}
