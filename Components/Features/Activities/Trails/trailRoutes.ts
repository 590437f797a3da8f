/*
 * Registers the trail page as a screen with typed parameters. Its presenter and its view are
 * imported when their loaders run, not together with the routes.
 */
import { type RouteTable, screen } from "@ui/Navigation/RouteEntry";
import type { TrailPageParams } from "./TrailsDetailPresenter";

declare module "@ui/Navigation/Screens" {
  interface Screens {
    TrailsDetailView: TrailPageParams;
  }
}

export const trailRoutes = {
  TrailsDetailView: screen({
    presenter: async () => (await import("./TrailsDetailPresenter")).TrailsDetailPresenter,
    view: async () => (await import("../Details/Views/PageView")).PageView,
    analyticsId: "TrailsDetails",
  }),
} satisfies RouteTable;
