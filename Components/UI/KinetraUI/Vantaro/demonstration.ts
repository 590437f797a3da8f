/*
 * Made-up data for the Vantaro screens: fixed recommendations with their texts, and random
 * activities. getFakeActivities draws how many activities there are and a variant number for each,
 * and newVariant turns that number into a full record. The records of a day differ in id, type,
 * score and heart rate, while times, distance and links are the same.
 */
import type { ActivityRecord, Recommendation } from "@framework";

/** Shown while developers have switched on "Vantaro Fake Data". */
export const FAKE_CALLOUT_RECOMMENDATION: Recommendation = {
  zoneIndex: 3,
  secondsLeft: 600,
  type: "be_active",
};

export const FAKE_RECOMMENDATIONS: Recommendation[] = [
  { zoneIndex: 1, secondsLeft: 1200, type: "be_active" },
  { zoneIndex: 2, secondsLeft: 4800, type: "improve" },
  { zoneIndex: 2, secondsLeft: 1800, type: "be_active" },
  { zoneIndex: 3, secondsLeft: 1200, type: "improve" },
  { zoneIndex: 3, secondsLeft: 600, type: "be_active" },
];

/** By index of the zone. */
export const FAKE_RECOMMENDATION_DESCRIPTIONS: Partial<Record<number, string>> = {
  1: "Being active, but not pushing yourself much will usually get you in this zone",
  2: "If you are still able to talk with people around you, you are generally in this zone",
  3: "Such as jogging or running uphill cycling or weight training using free weights",
};

const LINKS = { image: "fake", raceme: "fake", self: "fake", share: "fake", webview: "fake" };

/**
 * The variant sets three values: 5 gives type 1 (5 % 4), a score of 650 (105 + 109 * 5) and a
 * heart rate of 75. With a dayIndex of 6 the variant is at most 7, so the score is at most 868.
 */
const newVariant = (variant: number, id: number): ActivityRecord => ({
  id,
  activity_type_id_hx: variant % 4,
  start_datetime: "2017-04-06T06:56:16+00:00",
  start_datetime_user: "2017-04-06T07:56:16+01:00",
  display_offset_seconds: 3600,
  zones: [],
  links: LINKS,
  aggregates: {
    active_time_total: 1055,
    activity_score: 105 + 109 * variant,
    climb_total: 58,
    descent_total: 35,
    distance_total: 5888.17,
    elapsed_time_total: 1055,
    gradient_min: -0.05,
    heartrate_avg: 60 + 3 * variant,
    metabolic_energy_total: 866088,
    moving_speed_avg: 6.02,
    moving_time_total: 978,
    speed_avg: 5.58,
  },
});

/** From two to five activities, harder ones later in the week. */
export const getFakeActivities = (dayIndex: number) =>
  Array.from({ length: Math.floor(4 * Math.random() + 2) }, (_, id) =>
    newVariant(Math.floor(Math.random() * (2 + dayIndex)), id),
  );
