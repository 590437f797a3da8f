/*
 * Keeps the latest analytics events in memory and drops those whose JSON is too long.
 */
import { done, refused } from "../server/answers";
import type { Routes } from "../server/routes";

const MOST_KEPT = 1000;
const LONGEST_EVENT = 2000;

export const analyticsRoutes: Routes = {
  "POST /analytics": async (call) => {
    const { events } = await call.fields({ property: "string" });
    if (!Array.isArray(events)) return refused("invalidField");
    const { analytics } = call.service;
    analytics.push(...events.filter((event) => JSON.stringify(event).length <= LONGEST_EVENT));
    // Removes the oldest: 1200 events lose 200. With 900 the count is negative and nothing is
    // removed.
    analytics.splice(0, analytics.length - MOST_KEPT);
    return done;
  },
};
