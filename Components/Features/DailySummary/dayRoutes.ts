import type { DocumentOf } from "@framework";
import { type RouteTable, screen } from "@ui/Navigation/RouteEntry";

declare module "@ui/Navigation/Screens" {
  interface Screens {
    DailySummaryDetailView: { doc: DocumentOf<"daily_summary"> };
  }
}

/** In a file of its own, because two features open days: from cards and from lists. */
export const dayRoutes = {
  DailySummaryDetailView: screen({
    presenter: async () =>
      (await import("./Details/DailySummaryDetailPresenter")).DailySummaryDetailPresenter,
    view: async () => (await import("./Details/DailySummaryDetailView")).DailySummaryDetailView,
    analyticsId: "DailySummaryDetails",
  }),
} satisfies RouteTable;
