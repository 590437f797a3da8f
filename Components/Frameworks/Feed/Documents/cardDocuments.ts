/*
 * Wraps prompts, coaching tips, recommendations, friend requests and devices as feed documents.
 * Each builder hands `newDocument` an id, a comparison and a sort key. `newDocument` checks type
 * and id before it calls `differs`, so the comparisons here only see two documents about the same
 * item.
 */
import { isEqual } from "@framework/Basics/isEqual";
import type { DeviceRecord } from "@framework/Devices/DeviceRecord";
import type { CoachingTip } from "@framework/Recommendations/coachingTips";
import type { Recommendation } from "@framework/Recommendations/Recommendation";
import type { SocialUserRecord } from "@framework/Social/socialUsers";
import { type AssistiveCard, newDocument } from "../FeedDocument";
import { byAge, DEVICE_STATUS, endOfDay, FIXED } from "../relevancy";

/** A prompt, told from others by the card's `type`. */
export const newAssistiveDocument = (data: AssistiveCard) =>
  newDocument({
    type: "assistive",
    id: `assistive_${data.type}`,
    data,
    differs: (old, next) => !isEqual(old.data, next.data),
    relevancy: () => FIXED,
  });

export const newCoachingTipDocument = (coachingTip: CoachingTip) =>
  newDocument({
    type: "coaching_tip",
    id: "coaching_tip",
    data: { coachingTip },
    // Only the type counts: a tip of the same type leaves the row as it is, even if its other
    // fields differ.
    differs: (old, next) => old.data.coachingTip.type !== next.data.coachingTip.type,
    // Dated by the end of whatever day `now` falls in, so the card keeps no time of its own.
    relevancy: (now) => byAge(now, endOfDay(now), "coaching_tip"),
  });

export const newRecommendationDocument = (recommendation: Recommendation) =>
  newDocument({
    type: "recommendation",
    id: `recommendation_${recommendation.type}`,
    data: { recommendation },
    // Compares by reference, and each call wraps the recommendation in a new object, so two
    // separately built documents differ. A row is spared when `LatestManager` keeps the held
    // document because its content is equal.
    differs: (old, next) => old.data !== next.data,
    relevancy: (now) => byAge(now, endOfDay(now), "recommendation"),
  });

export const newSocialDocument = ({ friendRequests }: { friendRequests: SocialUserRecord[] }) =>
  newDocument({
    type: "social",
    id: "social",
    data: { friendRequests },
    differs: (old, next) => old.data !== next.data,
    relevancy: (now) => byAge(now, endOfDay(now), "social"),
  });

/** The fields that a card shows; a change of any other needs no redraw. */
const shownOf = ({ error, sync, connection, software, battery, ziduvEze }: DeviceRecord) => [
  error,
  [sync.status, sync.lastSync, sync.progress],
  [connection.status, connection.lastConnection],
  [software.version, software.updateAvailable],
  [battery.charge, battery.charging],
  [ziduvEze.status, ziduvEze.progress],
];

export const newDeviceDocument = (device: DeviceRecord) =>
  newDocument({
    type: "device_status",
    id: `device_status_${device.id}`,
    data: { device },
    // Deep comparison, because `shownOf` builds new arrays on each call.
    differs: (old, next) => !isEqual(shownOf(old.data.device), shownOf(next.data.device)),
    relevancy: () => DEVICE_STATUS,
  });
