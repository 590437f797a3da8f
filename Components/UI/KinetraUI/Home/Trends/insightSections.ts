/*
 * Groups insights into titled sections and turns each into a feed document. The grouping runs
 * twice through append, first by activity type and insight type, then by section title. Both maps
 * keep the order of insertion, which becomes the order of the sections. An invitation is a section
 * of its own, with one assistive document.
 */
import {
  type AppImpl,
  activityTypeOfGroup,
  type FeedDocument,
  type Insight,
  type InsightType,
  newAssistiveDocument,
  newInsightDocument,
  type StringTable,
} from "@framework";

/**
 * The key is also the title on screen. It is unique among the sections of insightSections, as it
 * comes from a map.
 */
export type TrendsSection = { key: string; data: FeedDocument[] };

/** Sections for insights that belong to no sport. */
const OF_TYPE: Record<InsightType, keyof StringTable> = {
  pace: "insight_activity_type_activity",
  distance: "insight_activity_type_activity",
  "tracked-distance": "insight_activity_type_activity",
  "cumulative-distance": "insight_activity_type_activity",
  speed: "insight_activity_type_activity",
  number: "insight_activity_type_activity",
  steps: "insight_activity_type_activity",
  duration: "insight_activity_type_activity",
  descent: "insight_activity_type_activity",
  energy: "insight_activity_type_body",
  weight: "insight_activity_type_body",
  "body-composition": "insight_activity_type_body",
  resting_heartrate: "insight_activity_type_body",
  vo2_max: "insight_activity_type_body",
  fit_age: "insight_activity_type_body",
  sleep: "insight_activity_type_sleep",
  "golf-avg-putts-per-hole": "insight_activity_type_golf",
  "golf-avg-putts-per-round": "insight_activity_type_golf",
  "golf-tee-shot-pattern": "insight_activity_type_golf",
  golf_gir: "insight_activity_type_golf",
  "golf-ultimate-round": "insight_activity_type_golf",
};

/**
 * Undefined if the group is unknown or has no title. nameOf then uses its default.
 */
const titleOf = ({ activityType, type }: Insight) =>
  activityType === "none" ? OF_TYPE[type] : activityTypeOfGroup(activityType)?.trendsTitle;

const nameOf = (app: AppImpl, title: keyof StringTable = "insight_activity_type_activity") =>
  app.strings()[title].toUpperCase();

/**
 * A known key keeps its place in the map, a new one goes to the end.
 */
function append<T>(lists: Map<string, T[]>, key: string, items: T[]) {
  lists.set(key, [...(lists.get(key) ?? []), ...items]);
}

/** Keeps the order, but puts insights of one kind together. Kinds whose sections have the same name share one. */
export function insightSections(app: AppImpl, insights: Insight[]): TrendsSection[] {
  const kinds = new Map<string, Insight[]>();
  // Insights "A pace", "B speed", "A pace" become the kind "A pace" with two and "B speed" with
  // one.
  for (const insight of insights) append(kinds, `${insight.activityType} ${insight.type}`, [insight]);
  const sections = new Map<string, FeedDocument[]>();
  // No kind is empty, and its first insight can speak for the others: the title depends only on
  // the two fields that make up the key.
  for (const kind of kinds.values()) {
    append(
      sections,
      nameOf(app, titleOf(kind[0])),
      kind.map((insight) => newInsightDocument(insight)),
    );
  }
  return [...sections].map(([key, data]) => ({ key, data }));
}

/** Without a text, each opening shows another one. */
export const invitationSection = (app: AppImpl, text?: number): TrendsSection => ({
  key: nameOf(app),
  data: [newAssistiveDocument({ type: "empty_insights", page: text })],
});
