/*
 * Registers the details page of an activity and declares the parameters for opening it.
 */
import type { ActivityRecord, Picture, SocialUserRecord } from "@framework";
import { type RouteTable, screen } from "@ui/Navigation/RouteEntry";

declare module "@ui/Navigation/Screens" {
  interface Screens {
    PageView: {
      activityRecord: ActivityRecord;
      title: string;
      iconAsset: Picture;
      owner?: SocialUserRecord;
    };
  }
}

export const activityRoutes = {
  PageView: screen({
    // Presenter and view are imported on demand, so their modules are not loaded along with this
    // table.
    presenter: async () => (await import("../Details/PagePresenter")).PagePresenter,
    view: async () => (await import("../Details/Views/PageView")).PageView,
    analyticsId: "ActivityDetails",
  }),
} satisfies RouteTable;
