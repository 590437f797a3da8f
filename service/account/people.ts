import { isTracking } from "./daily/trackingDays";
import type { Account, Activity, Relation } from "./types";

const ACTIVITIES = 8;
const IDS_APART = 2 ** 32;

const hasAsked = (one: Account, other: Account) => one.asked.includes(other.profile.opaque_id);

/** Friends are two who have asked each other. */
export function relationOf(account: Account, other: Account): Relation {
  if (account === other) return "self";
  const asks = hasAsked(account, other);
  if (hasAsked(other, account)) return asks ? "friend" : "received_friend_request";
  return asks ? "sent_friend_request" : "friend_request";
}

/** Somebody private is seen only by those with whom there is something going on. */
export const isVisible = (account: Account, other: Account) =>
  other.profile.profile_share_level === "PUBLIC" || relationOf(account, other) !== "friend_request";

/** Everybody numbers their own activities from the same day on: for others they get numbers and links of their own. */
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
