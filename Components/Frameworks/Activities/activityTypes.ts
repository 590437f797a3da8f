/** What activity records carry in `activity_type_id_hx`. */
export const ActivityTypeConsts = {
  body: { activityId: -3 },
  unknown: { activityId: -1 },
  running: { activityId: 0 },
  cycling: { activityId: 1 },
  poolSwimming: { activityId: 2 },
  gpsSwimming: { activityId: 3 },
  triathlon: { activityId: 4 },
  triathlonTransition: { activityId: 5 },
  stopWatch: { activityId: 6 },
  treadmill: { activityId: 7 },
  freeStyle: { activityId: 8 },
  gym: { activityId: 9 },
  hiking: { activityId: 10 },
  indoorCycling: { activityId: 11 },
  golf: { activityId: 12 },
  universal: { activityId: 13 },
  trailRunning: { activityId: 14 },
  skiing: { activityId: 15 },
  snowboarding: { activityId: 16 },
  football: { activityId: 17 },
  golfScoreCard: { activityId: 18 },
  defaultActivity: { activityId: 99 },
  tracking: { activityId: 100 },
  sleeping: { activityId: 222 },
  trails: { activityId: 101 },
} as const;

export type ActivityTypeName = keyof typeof ActivityTypeConsts;

/** A day's tracked values, and no activity that the user did. */
export const isTrackingActivity = ({ activity_type_id_hx }: { activity_type_id_hx: number }) =>
  activity_type_id_hx === ActivityTypeConsts.tracking.activityId;
