/*
 * Registers the list of goals and the three goal editors as screens. The editors share one view
 * and differ in presenter, parameters and analytics id.
 */
import type { GoalProgress, GoalRecord } from "@framework";
import { type RouteTable, screen } from "@ui/Navigation/RouteEntry";

/**
 * Merges the parameters of the editors into the shared interface of screens. The body editor takes
 * the progress of a goal, the others its record.
 */
declare module "@ui/Navigation/Screens" {
  interface Screens {
    /** Without a goal, these screens set a new one. */
    TrackingEditBodyGoalView: { goal?: GoalProgress };
    TrackingEditTrackingGoalView: { activityGoal?: GoalRecord };
    TrackingEditKinetraGoalView: { activityGoal?: GoalRecord };
  }
}

/**
 * The import sits inside a function, so the module loads when a presenter is first needed. Later
 * calls get the same module.
 */
const editors = () => import("./Edit/TrackingEditGoalPresenter");
const view = async () => (await import("./Edit/TrackingEditGoalView")).TrackingEditGoalView;

export const goalRoutes = {
  TrackingEditBodyGoalView: screen({
    presenter: async () => (await editors()).TrackingEditBodyGoalPresenter,
    view,
    analyticsId: "EditBodyGoal",
  }),
  TrackingEditTrackingGoalView: screen({
    presenter: async () => (await editors()).TrackingEditTrackingGoalPresenter,
    view,
    analyticsId: "EditTrackingGoal",
  }),
  TrackingEditKinetraGoalView: screen({
    presenter: async () => (await editors()).TrackingEditKinetraGoalPresenter,
    view,
    analyticsId: "EditKinetraGoal",
  }),
  TrackingManageGoalView: screen({
    presenter: async () => (await import("./Manage/TrackingManageGoalPresenter")).TrackingManageGoalPresenter,
    view: async () => (await import("./Manage/TrackingManageGoalView")).TrackingManageGoalView,
    analyticsId: "ManageGoal",
  }),
} satisfies RouteTable;
