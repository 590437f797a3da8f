import { type AppImpl, newDailySummaryDocument, type Query, StoreManagerKeys } from "@framework";

/** The first answer in which something is found: after a sign-in the records are still on their way. */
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

/** By the number of its sport: 0 is a run. */
export const newestActivity = (app: AppImpl, sport = 0) =>
  firstFound(app.getActivityManager().queryActivities(), (activities) =>
    activities.find(({ activity_type_id_hx }) => activity_type_id_hx === sport),
  );

export const pairedDevice = (app: AppImpl) =>
  Promise.race(
    app.getConnectors().map((connector) => firstFound(connector.query(), ({ paired }) => paired[0])),
  );

/** What the page of a trend opens with: what is tracked, or what an insight of the sports is about. */
export const insightOf = (app: AppImpl, trend: string) => {
  const insights = app.getInsights();
  return firstFound(
    insights.queryInsights({ activityTypes: [] }),
    (all) => insights.getInsightForTrackingType(trend) ?? all.find(({ type }) => type === trend),
  );
};

export const newestDay = (app: AppImpl) =>
  firstFound(app.getGoals().queryMostRecentDailySummary(), (series) =>
    series.length ? newDailySummaryDocument(series, { showActivityScore: true }) : undefined,
  );

/** One that the watch offers already. */
export const trailOnWatch = async (app: AppImpl) => {
  const query = await app.getStoreManager().queryItem(StoreManagerKeys.Trails);
  app.getTrailsManager().trails();
  return firstFound(query, ({ [StoreManagerKeys.Trails]: trails }) => trails?.selected_trails[0]);
};

/** Golf is told only to who names the sports to leave out. */
export const ultimateRoundOf = (app: AppImpl) =>
  firstFound(
    app.getInsights().queryInsights({ activityTypes: [] }),
    (insights) => insights.find(({ ultimateRounds }) => ultimateRounds?.length)?.ultimateRounds?.[0],
  );
