/*
 * Sorts feed documents by lists of numbers that they compute themselves, and insights by period or
 * age. Lists are compared number by number, lower first, and the original position settles a tie.
 */
import type { Insight } from "../Insights/Insight";
import type { FeedDocument } from "./FeedDocument";

type Placed = { relevancy: number[]; position: number };

/**
 * NaN would make the comparison inconsistent, so what is no finite number counts as 0.
 */
const counted = (value: number | undefined) => (value !== undefined && Number.isFinite(value) ? value : 0);

/** Below 0 when `a` comes first; documents of the same relevancy keep their order. */
export function documentsComparator(a: Placed, b: Placed): number {
  // The shorter list is filled up with zeros, so [2] ties with [2, 0] and precedes [2, 500].
  for (let at = 0; at < Math.max(a.relevancy.length, b.relevancy.length); at++) {
    const difference = counted(a.relevancy[at]) - counted(b.relevancy[at]);
    if (difference !== 0) return difference;
  }
  return a.position - b.position;
}

export function sortDocuments<T extends Pick<FeedDocument, "relevancy">>(documents: readonly T[]): T[] {
  // Read once, so that all ages are measured from the same moment.
  const now = Date.now();
  return documents
    .map((document, position) => ({ document, position, relevancy: document.relevancy(now) }))
    .sort(documentsComparator)
    .map(({ document }) => document);
}

const PERIODS = ["week", "week-up-to", "month-up-to", "month", "year"];

/** Of one sport the insight about the shorter period comes first, otherwise the newer one. */
export function insightsComparator(a: Insight, b: Insight): number {
  if (a.valueComparisons && b.valueComparisons) {
    const [ofA, ofB] = [a.valueComparisons.default, b.valueComparisons.default];
    if (!ofA || !ofB) return 0;
    // A week against a month gives 0 - 3 = -3, so the week comes first. A period not in the list
    // has index -1 and precedes them all.
    const difference = PERIODS.indexOf(ofA.currentPeriod.period) - PERIODS.indexOf(ofB.currentPeriod.period);
    if (a.activityType === b.activityType && difference !== 0) return difference;
  }
  return b.creationTime.valueOf() - a.creationTime.valueOf();
}
