import type { DocumentOf } from "@framework";

declare module "@ui/Navigation/Screens" {
  interface Screens {
    /** One tracked day in full. */
    DailySummaryDetailView: { doc: DocumentOf<"daily_summary"> };
  }
}
