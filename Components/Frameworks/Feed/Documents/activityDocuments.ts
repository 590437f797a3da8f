/*
 * Makes feed documents from activities, trails and weight measurements. Each gets an id built from
 * its data, a test for whether a newer version differs, and a function that gives its relevancy at
 * a certain time. The three kinds made from an activity record share one test, `differs`.
 */
import { isEqual } from "@framework/Basics/isEqual";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import type { WeightMeasurementRecord } from "@framework/Records/GoalRecord";
import { type DocumentOptions, newDocument } from "../FeedDocument";
import { byAge, FIXED } from "../relevancy";

type ActivityDocument = { data: ActivityRecord; options?: DocumentOptions };

/** `links.self` names one version of an activity. Without it, assume a change. */
function differs(old: ActivityDocument, next: ActivityDocument) {
  const link = old.data.links?.self;
  // The first check matters when both links are missing: two undefined values would otherwise
  // count as the same version. Options are compared by content, so an equal but newly built object
  // is no change.
  return !link || link !== next.data.links?.self || !isEqual(old.options, next.options);
}

export const newKinetraActivityDocument = (data: ActivityRecord, options?: DocumentOptions) =>
  newDocument({
    type: "sport_activity",
    id: `sport_activity_${data.id}`,
    data,
    options,
    differs,
    relevancy: (now) => byAge(now, data.start_datetime_user, "sport_activity"),
  });

/** A friend's activity. */
export const newSocialKinetraActivityDocument = (data: ActivityRecord, options?: DocumentOptions) =>
  newDocument({
    type: "social_sport_activity",
    id: `sport_activity_${data.id}`,
    data,
    options,
    differs,
    relevancy: (now) => byAge(now, data.start_datetime_user, "social"),
  });

/**
 * Unlike the activities, a trail doesn't lose or gain relevancy with time.
 */
export const newKinetraTrailDocument = (data: ActivityRecord, options?: DocumentOptions) =>
  newDocument({ type: "trail", id: `trail_${data.id}`, data, options, differs, relevancy: () => FIXED });

export const newKinetraMeasurementDocument = (data: WeightMeasurementRecord) =>
  newDocument({
    type: "sport_measurement",
    id: `sport_measurement_${data.datetime_user}_${data.weight_kg}`,
    data,
    // The weight needs no comparison here, since it is part of the id.
    differs: (old, next) => old.data.datetime_user !== next.data.datetime_user,
    relevancy: (now) => byAge(now, data.datetime_user),
  });
