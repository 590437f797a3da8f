/*
 * Makes the icons of the details page from Phosphor drawings. The `?raw` imports deliver each SVG
 * as text, and `icon` is given that text with a colour, once when the module loads.
 */
import { icon } from "@framework";
import intervals from "@phosphor-icons/core/assets/regular/chart-bar.svg?raw";
import laps from "@phosphor-icons/core/assets/regular/flag-checkered.svg?raw";
import satellite from "@phosphor-icons/core/assets/regular/globe-hemisphere-west.svg?raw";
import noHeartRate from "@phosphor-icons/core/assets/regular/heart-break.svg?raw";
import link from "@phosphor-icons/core/assets/regular/link.svg?raw";
import splits from "@phosphor-icons/core/assets/regular/list-numbers.svg?raw";
import map from "@phosphor-icons/core/assets/regular/map-trifold.svg?raw";
import pause from "@phosphor-icons/core/assets/regular/pause.svg?raw";
import points from "@phosphor-icons/core/assets/regular/star-four.svg?raw";
import workout from "@phosphor-icons/core/assets/regular/timer.svg?raw";
import trash from "@phosphor-icons/core/assets/regular/trash.svg?raw";

/**
 * For the workout, splits, laps and intervals icons.
 */
const DARK = "#444444";
const GRAY = "#aaaaaa";

/**
 * The points and heart rate icons have a gray of their own, so a change to `GRAY` does not reach
 * them.
 */
export const detailsPictures = {
  ic_map_gray: icon(map, GRAY),
  ic_satellite_gray: icon(satellite, GRAY),
  ic_link_gray: icon(link, GRAY),
  ic_delete_gray24: icon(trash, GRAY),
  ic_autopause_white: icon(pause, "#ffffff"),
  ic_vantaro_gray: icon(points, "#757575", 40),
  ic_circle_workout: icon(workout, DARK),
  bubble_noHR: icon(noHeartRate, "#757575"),
  ic_splits: icon(splits, DARK),
  ic_laps: icon(laps, DARK),
  ic_intervals: icon(intervals, DARK),
};
