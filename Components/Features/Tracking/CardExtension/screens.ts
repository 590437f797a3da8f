import type { GoalProgress } from "@framework";

declare module "@ui/Navigation/Screens" {
  interface Screens {
    /** Without a goal they set a new one. */
    TrackingEditBodyGoalView: { goal?: GoalProgress };
  }
}
