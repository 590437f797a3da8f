import type { Insight } from "@framework";

declare module "@ui/Navigation/Screens" {
  interface Screens {
    /** One insight over time. */
    InsightDetailView: { insight: Insight };
  }
}
