import { icon } from "@framework";
import desktop from "@phosphor-icons/core/assets/regular/desktop.svg?raw";
import question from "@phosphor-icons/core/assets/regular/question.svg?raw";
import scales from "@phosphor-icons/core/assets/regular/scales.svg?raw";

const GRAY = "#aaaaaa";

export const insightDetailPictures = {
  ic_desktop: icon(desktop, GRAY, 32),
  ic_help_gray: icon(question, "#ffffff"),
  ic_weight_gray: icon(scales, "#ffffff"),
};
