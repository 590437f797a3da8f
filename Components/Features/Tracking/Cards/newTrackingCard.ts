/*
 * Chooses the presenter and view for a tracking document by looking at which property its data
 * has. Activity goals, body goals and measurement series each get their own pair, and null means
 * that there is no card to show.
 */
import type { AppImpl, DocumentOf } from "@framework";
import { presenterAndView } from "@ui/Binding/Presenter";
import { hideProgress } from "../Reminders/dismissals";
import { TrackingCardPresenter } from "./TrackingCardPresenter";
import { TrackingCardView } from "./TrackingCardView";
import { TrackingGoalCardPresenter } from "./TrackingGoalCardPresenter";
import { TrackingGoalCardView } from "./TrackingGoalCardView";
import { TrackingProgressCardPresenter } from "./TrackingProgressCardPresenter";
import { TrackingProgressCardView } from "./TrackingProgressCardView";

/** Undefined for fitness points, which have a tab of their own. */
export function newTrackingCard(app: AppImpl, doc: DocumentOf<"sport_tracking_activity">) {
  const { data } = doc;
  // The "in" checks also narrow the type of the data, so each presenter is reached only with a
  // matching document.
  if ("activityGoal" in data)
    return data.activityGoal.type === "pas_sum"
      ? null
      : presenterAndView(new TrackingCardPresenter({ app, doc }), TrackingCardView);
  if ("goal" in data)
    return presenterAndView(new TrackingGoalCardPresenter({ app, doc }), TrackingGoalCardView);
  if (!("progressData" in data)) return null;
  // Runs only when the card is dismissed, and hides these measurements.
  const onCardDismissed = () => hideProgress(app, data.progressData);
  return presenterAndView(
    new TrackingProgressCardPresenter({ app, doc, onCardDismissed }),
    TrackingProgressCardView,
  );
}
