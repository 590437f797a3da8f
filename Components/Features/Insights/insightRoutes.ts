/*
 * Registers the insight detail screen, whose presenter and view are imported only when the
 * functions given here are called.
 */
import type { Insight } from "@framework";
import { type RouteTable, screen } from "@ui/Navigation/RouteEntry";

declare module "@ui/Navigation/Screens" {
  interface Screens {
    InsightDetailView: { insight: Insight };
  }
}

export const insightRoutes = {
  InsightDetailView: screen({
    presenter: async () => (await import("./Details/InsightDetailPresenter")).InsightDetailPresenter,
    view: async () => (await import("./Details/InsightDetailView")).InsightDetailView,
    analyticsId: "TrendDetails",
  }),
} satisfies RouteTable;
