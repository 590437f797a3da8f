import { type RouteTable, screen } from "@ui/Navigation/RouteEntry";

/** Days are opened from cards and from lists. */
export const dayRoutes: RouteTable = {
  DailySummaryDetailView: screen({
    presenter: async () =>
      (await import("./Details/DailySummaryDetailPresenter")).DailySummaryDetailPresenter,
    view: async () => (await import("./Details/DailySummaryDetailView")).DailySummaryDetailView,
    analyticsId: "DailySummaryDetails",
  }),
};
