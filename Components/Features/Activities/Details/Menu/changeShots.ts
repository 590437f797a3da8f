/*
 * Sends a changed number of strokes and putts for one hole and, once that has succeeded, hands the
 * same numbers to the stored activity.
 */
import { type AppImpl, Log, taggedLog } from "@framework";
import { getUi } from "@ui/getUi";
import { Alert } from "react-native";
import type { StoredActivity } from "../StoredActivity";

const { debug } = taggedLog("PagePresenter");

/** Tells the user if it fails, and also if there is no network. */
export async function changeShots(
  app: AppImpl,
  stored: StoredActivity,
  holeId: number,
  strokes: number,
  putts: number,
) {
  const strings = app.strings();
  const title = strings.golf_activity_detail_page__add_shot_failed_alert_title;
  if (!stored.isOnline) return Alert.alert(title, strings.internet_connection_error);
  // Read before the request, because syncs may complete while it runs and takeShots is to get the
  // count from before the change.
  const { completeSyncs } = stored;
  getUi(app).showLoader(true);
  try {
    await app.getActivityManager().changeNumberOfShots(stored.activity.links.self, holeId, strokes, putts);
    stored.takeShots(holeId, strokes, putts, completeSyncs);
  } catch (error) {
    debug(`Add shot failed with error ${Log.inspect(error)}`);
    Alert.alert(title, strings.edit_failed);
  } finally {
    // Runs after success and failure alike, or the loader would stay.
    getUi(app).showLoader(false);
  }
}
