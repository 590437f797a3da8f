/*
 * Turns a feed document with progress data into a line, and tells whether a document has such a
 * line at all. Both answers rest on progressOf, so a document has a line height exactly when it
 * has values to show.
 */
import type { AppImpl, FeedDocument, TrackingSeries } from "@framework";
import { type PresenterAndView, presenterAndView } from "@ui/Binding/Presenter";
import { BodyCompositionLinePresenter } from "./BodyCompositionLinePresenter";
import { BodyCompositionLineView } from "./BodyCompositionLineView";
import { TrackingProgressValueLinePresenter } from "./TrackingProgressValueLinePresenter";
import { TrackingProgressValueLineView } from "./TrackingProgressValueLineView";

export const LINE_HEIGHT = TrackingProgressValueLineView.fixedHeight;

/**
 * Other documents give an empty list instead of null, so callers need only test the length.
 */
function progressOf({ type, data }: FeedDocument): TrackingSeries[] {
  return type === "sport_tracking_activity" && "progressData" in data ? data.progressData : [];
}

export const isTrackingLine = (document: FeedDocument) => progressOf(document).length > 0;

/** Fat and muscle share a line. Any other value has its own. */
export function newTrackingLine(app: AppImpl, document: FeedDocument): PresenterAndView | null {
  const tracking = progressOf(document);
  // The type is tested again to narrow the document for the reads of its options and data below.
  if (document.type !== "sport_tracking_activity" || !tracking.length) return null;
  const { theme = "dark", highlighted = false } = document.options ?? {};
  // The first series decides: fat passes on the whole list, while any other type shows only the
  // first series.
  if (tracking[0].type === "fat_percentage")
    return presenterAndView(
      new BodyCompositionLinePresenter({ app, tracking, highlighted }),
      BodyCompositionLineView,
    );
  const detailedData = "detailedData" in document.data ? document.data.detailedData : undefined;
  return presenterAndView(
    new TrackingProgressValueLinePresenter({ app, tracking: tracking[0], detailedData, theme, highlighted }),
    TrackingProgressValueLineView,
  );
}
