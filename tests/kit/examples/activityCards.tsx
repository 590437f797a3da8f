/*
 * Shows the latest-activity card for several sports, taking it through the real features and
 * resolver instead of building the view by hand. Sample activities supply the data, and a test app
 * answers the queries the card makes.
 */
import { sportFeatures } from "@features/Activities/Sports";
import { newKinetraActivityDocument, newQueryable, textsAreRead } from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { Presented } from "@ui/Binding/Presented";
import { newKinetraResolver } from "@ui/KinetraResolver";
import type { Example } from "../Example";
import { findActivity } from "../sampleActivities";

await textsAreRead;

const RUN = 0;
const CYCLE = 1;
const POOL_SWIM = 2;
const GYM = 9;

/**
 * Features must be registered before the resolver is asked for a card. `isRecorded` set to false
 * leaves the sample activity in place but answers the details query with an empty list; cohorts
 * are empty in either case.
 */
function newCard(sport: number, isRecorded = true) {
  const { activity, details } = findActivity(({ activity_type_id_hx }) => activity_type_id_hx === sport);
  const app = newTestApp({
    isStandardMappingAvailable: () => true,
    getActivityManager: () => ({
      queryActivityDetails: () => newQueryable(isRecorded ? [details] : [], "details").query(),
      queryActivityCohorts: () => newQueryable([], "cohorts").query(),
    }),
  });
  for (const newFeature of sportFeatures) app.registerFeature(newFeature({ app }));
  const document = newKinetraActivityDocument(activity, { showActivityScore: true });
  return newKinetraResolver({ app }).resolveLatestCard(document);
}

/**
 * A new app and card are made on every render. If the resolver returns no card, nothing is drawn.
 */
function Card({ sport, isRecorded }: { sport: number; isRecorded?: boolean }) {
  const card = newCard(sport, isRecorded);
  return card && <Presented presenter={card.presenter} presentedComponent={card.presentedViewClass} />;
}

export const examples: Example[] = [
  { name: "ActivityCardView", element: <Card sport={RUN} /> },
  { name: "ActivityCardView, without a route", element: <Card sport={POOL_SWIM} /> },
  { name: "ActivityCardView, without details", element: <Card sport={CYCLE} isRecorded={false} /> },
  { name: "ActivityCardView, indoors", element: <Card sport={GYM} /> },
];
