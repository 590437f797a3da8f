import type { AppImpl } from "@framework";
import { spokenWords } from "./spokenWords";

/** Texts for screen readers, for controls that have only a picture. */
export const spoken = {
  ...spokenWords("en"),
  done: "Done",
  edit: "Edit",
  warning: "Warning!",
  progress: "Progress",
  help: "Help",
  goalAchieved: "Goal Achieved.",
  newFirmware: "Update available",
  left: "Left",
  right: "Right",
  takePhoto: "Take a photo",
  gallery: "Choose from gallery",
  map: "Map",
  splits: "Splits",
  runs: "Runs",
};

/** Until this is called, the texts are English. Pages without the app, such as those of tests, never call it. */
export function speakLanguageOf(app: AppImpl) {
  const strings = app.strings();
  Object.assign(spoken, spokenWords(app.getLocalizer().getTextLanguage()));
  spoken.done = strings.done_button;
  spoken.edit = strings.activity__context_menu__edit;
  spoken.warning = strings.warning;
  spoken.progress = strings.metric_progress;
  spoken.help = strings.tracking__context_menu__help;
  spoken.goalAchieved = strings.goals_goal_achieved;
  spoken.newFirmware = strings.device__firmware_update_available_title;
  spoken.left = strings.wrist_placement_left;
  spoken.right = strings.wrist_placement_right;
  spoken.takePhoto = strings.social_sharing_popup_take_a_photo;
  spoken.gallery = strings.social_sharing_popup_choose_from_gallery;
  spoken.map = strings.activity__context_menu__map;
  spoken.splits = strings.activity_detail_page__splits_label;
  spoken.runs = strings.metric_runs;
}
