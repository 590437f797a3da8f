/*
 * Turns a feed document into a string, chosen by its type. Where nothing more precise applies, the
 * type itself is the answer.
 */
import { ActivityTypeConsts, type FeedDocument } from "@framework";

/** The name of the card in analytics. */
export function cardLabel(document: FeedDocument): string {
  switch (document.type) {
    case "assistive":
    case "insight":
      return document.data.type;
    case "sport_tracking_activity":
      // An empty progressData, or a first entry without a type, ends in "sport_tracking_activity".
      return ("progressData" in document.data && document.data.progressData[0]?.type) || document.type;
    case "sport_activity":
      return document.data.activity_type_id_hx === ActivityTypeConsts.golf.activityId
        ? "GolfCard"
        : document.type;
    default:
      return document.type;
  }
}
