import { type AppImpl, Log, taggedLog } from "@framework";
import { getUi } from "@ui/getUi";
import { Alert } from "react-native";

const { debug } = taggedLog("PagePresenter");

type Shots = { link: string; holeId: number; strokes: number; putts: number };

/** Told when it fails; without a network it is not tried. */
export async function changeShots(app: AppImpl, isConnected: boolean, shots: Shots) {
  const strings = app.strings();
  const title = strings.golf_activity_detail_page__add_shot_failed_alert_title;
  if (!isConnected) return Alert.alert(title, strings.internet_connection_error);
  getUi(app).showLoader(true);
  try {
    await app.getActivityManager().changeNumberOfShots(shots.link, shots.holeId, shots.strokes, shots.putts);
  } catch (error) {
    debug(`Add shot failed with error ${Log.inspect(error)}`);
    Alert.alert(title, strings.edit_failed);
  } finally {
    getUi(app).showLoader(false);
  }
}
