import type { UltimateRound } from "@framework";
import { type RouteTable, screen } from "@ui/Navigation/RouteEntry";

declare module "@ui/Navigation/Screens" {
  interface Screens {
    /** A round made up of the best result on each hole of a course. */
    UltimateRoundView: { ultimateRound: UltimateRound };
  }
}

export const golfRoutes = {
  UltimateRoundView: screen({
    presenter: async () => (await import("./UltimateRound/UltimateRoundPresenter")).UltimateRoundPresenter,
    view: async () => (await import("../Details/Views/PageView")).PageView,
    analyticsId: "UltimateRound",
  }),
} satisfies RouteTable;
