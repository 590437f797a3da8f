import {
  type AppImpl,
  newDailySummaryDocument,
  type Query,
  StoreManagerKeys,
  type TrackingType,
} from "@framework";

/** Waits for the first answer that contains something: after a sign-in, records are still being loaded. */
export const firstFound = <Answer, Found>(
  query: Query<Answer>,
  find: (answer: Answer) => Found | undefined,
) =>
  new Promise<Found>((resolve) => {
    query.observe({
      changed(answer) {
        const found = find(answer);
        if (found !== undefined) resolve(found);
      },
    });
  });

/** `sport` is the id of an activity type. 0 is a run. */
export const newestActivity = (app: AppImpl, sport = 0) =>
  firstFound(app.getActivityManager().queryActivities(), (activities) =>
    activities.find(({ activity_type_id_hx }) => activity_type_id_hx === sport),
  );

export const pairedDevice = (app: AppImpl) =>
  Promise.race(
    app.getConnectors().map((connector) => firstFound(connector.query(), ({ paired }) => paired[0])),
  );

/** `trend` is a tracking type, or the type of an insight about sports. */
export const insightOf = (app: AppImpl, trend: string) => {
  const insights = app.getInsights();
  return firstFound(
    insights.queryInsights({ activityTypes: [] }),
    (all) =>
      insights.getInsightForTrackingType(trend as TrackingType) ?? all.find(({ type }) => type === trend),
  );
};

export const newestDay = (app: AppImpl) =>
  firstFound(app.getGoals().queryMostRecentDailySummary(), (series) =>
    series.length ? newDailySummaryDocument(series, { showActivityScore: true }) : undefined,
  );

export const ownFriends = (app: AppImpl) => {
  const social = app.getSocialManager();
  const answers = social.queryFriends()!;
  social.getFriends();
  return firstFound(answers, ({ response }) => (response?.length ? response : undefined));
};

/** A trail that is on the watch. */
export const trailOnWatch = async (app: AppImpl) => {
  const query = await app.getStoreManager().queryItem(StoreManagerKeys.Trails);
  app.getTrailsManager().trails();
  return firstFound(query, ({ [StoreManagerKeys.Trails]: trails }) => trails?.selected_trails[0]);
};

export const workoutCatalogue = async (app: AppImpl) => {
  const query = await app.getStoreManager().queryItem(StoreManagerKeys.Workouts);
  void app.getWorkoutsManager().workouts();
  return firstFound(query, ({ [StoreManagerKeys.Workouts]: catalogue }) => catalogue ?? undefined);
};

/** `activityTypes` must be set, or there are no insights about golf. */
export const ultimateRoundOf = (app: AppImpl) =>
  firstFound(
    app.getInsights().queryInsights({ activityTypes: [] }),
    (insights) => insights.find(({ ultimateRounds }) => ultimateRounds?.length)?.ultimateRounds?.[0],
  );
