/*
 * Builds the kit's named pictures once, when the module loads. An import with ?raw yields the SVG
 * text, which icon or badge takes together with a colour; an import without it yields a URI, which
 * scene takes with a size and no colour. The suffix and the helper therefore have to match. As
 * colours are fixed at load, a shape that is needed in two colours has two entries. The
 * ic_profile_ entries pick deviceColors by position, so reordering that list recolours them.
 */
import { icon, type Picture } from "@framework";
import chartBold from "@phosphor-icons/core/assets/bold/chart-line-up-bold.svg?raw";
import minus from "@phosphor-icons/core/assets/bold/minus-bold.svg?raw";
import runBold from "@phosphor-icons/core/assets/bold/person-simple-run-bold.svg?raw";
import plus from "@phosphor-icons/core/assets/bold/plus-bold.svg?raw";
import checkCircle from "@phosphor-icons/core/assets/fill/check-circle-fill.svg?raw";
import pennant from "@phosphor-icons/core/assets/fill/flag-pennant-fill.svg?raw";
import houseFilled from "@phosphor-icons/core/assets/fill/house-fill.svg?raw";
import starFilled from "@phosphor-icons/core/assets/fill/star-fill.svg?raw";
import userFilled from "@phosphor-icons/core/assets/fill/user-circle-fill.svg?raw";
import xCircle from "@phosphor-icons/core/assets/fill/x-circle-fill.svg?raw";
import arrowLeft from "@phosphor-icons/core/assets/regular/arrow-left.svg?raw";
import cableCar from "@phosphor-icons/core/assets/regular/cable-car.svg?raw";
import calendar from "@phosphor-icons/core/assets/regular/calendar-dots.svg?raw";
import caretDown from "@phosphor-icons/core/assets/regular/caret-down.svg?raw";
import caretLeft from "@phosphor-icons/core/assets/regular/caret-left.svg?raw";
import caretRight from "@phosphor-icons/core/assets/regular/caret-right.svg?raw";
import caretUp from "@phosphor-icons/core/assets/regular/caret-up.svg?raw";
import chart from "@phosphor-icons/core/assets/regular/chart-line-up.svg?raw";
import check from "@phosphor-icons/core/assets/regular/check.svg?raw";
import dots from "@phosphor-icons/core/assets/regular/dots-three-vertical.svg?raw";
import flagCheckered from "@phosphor-icons/core/assets/regular/flag-checkered.svg?raw";
import funnel from "@phosphor-icons/core/assets/regular/funnel-simple.svg?raw";
import heartbeat from "@phosphor-icons/core/assets/regular/heartbeat.svg?raw";
import house from "@phosphor-icons/core/assets/regular/house.svg?raw";
import lightning from "@phosphor-icons/core/assets/regular/lightning.svg?raw";
import pencil from "@phosphor-icons/core/assets/regular/pencil-simple.svg?raw";
import run from "@phosphor-icons/core/assets/regular/person-simple-run.svg?raw";
import question from "@phosphor-icons/core/assets/regular/question.svg?raw";
import shareNetwork from "@phosphor-icons/core/assets/regular/share-network.svg?raw";
import allSports from "@phosphor-icons/core/assets/regular/squares-four.svg?raw";
import star from "@phosphor-icons/core/assets/regular/star.svg?raw";
import trendDown from "@phosphor-icons/core/assets/regular/trend-down.svg?raw";
import trendUp from "@phosphor-icons/core/assets/regular/trend-up.svg?raw";
import trophy from "@phosphor-icons/core/assets/regular/trophy.svg?raw";
import user from "@phosphor-icons/core/assets/regular/user-circle.svg?raw";
import close from "@phosphor-icons/core/assets/regular/x.svg?raw";
import boldCheck from "@phosphor-icons/core/bold/check-bold.svg?raw";
import { colors, deviceColors } from "../Theme/colors";
import bestMarker from "./marks/bestMarker.svg?raw";
import checkbox from "./marks/checkbox.svg?raw";
import checkboxSelected from "./marks/checkboxSelected.svg?raw";
import disc from "./marks/disc.svg?raw";
import exclamation from "./marks/exclamation.svg?raw";
import finishMarker from "./marks/finishMarker.svg?raw";
import goalFlag from "./marks/goalFlag.svg?raw";
import loader from "./marks/loader.svg?raw";
import logo from "./marks/logo.svg?raw";
import logoHorizontal from "./marks/logoHorizontal.svg?raw";
import mapMarker from "./marks/mapMarker.svg?raw";
import present from "./marks/present.svg?raw";
import profile from "./marks/profile.svg?raw";
import stars1 from "./marks/stars1.svg?raw";
import stars2 from "./marks/stars2.svg?raw";
import stars3 from "./marks/stars3.svg?raw";
import startMarker from "./marks/startMarker.svg?raw";
import bear from "./scenes/avatarBear.svg";
import billy from "./scenes/avatarBilly.svg";
import lion from "./scenes/avatarLion.svg";
import background from "./scenes/background.svg";
import characterFailed from "./scenes/characterFailed.svg";
import lostDevice from "./scenes/lostDevice.svg";
import splashCharacters from "./scenes/splashCharacters.svg";
import tipCard from "./scenes/tipCard.svg";
import upgrade from "./scenes/upgrade.svg";

/**
 * Serves as the plain icon colour and has the same value as DARK in drawing.ts, but is declared
 * apart from it: a change to one leaves the other as it was. The entries for back, close, more,
 * minus and plus each have a twin in WHITE.
 */
const DARK = "#444444";
/** For dark backgrounds. */
const GRAY = "#aaaaaa";
/**
 * Darker than GRAY. The tab icons at rest use it, while their active twins take GREEN and also a
 * filled or bold shape, so the state can be told without seeing the colour. A new tab needs both
 * entries.
 */
const QUIET = "#757575";
/**
 * For icons that lie on dark or coloured ground; on a white one they would vanish. Where an entry
 * has a twin in DARK, both pass the same size, as ic_minus and ic_minus_white do with 16, so one
 * can replace the other without moving what is around it.
 */
const WHITE = "#ffffff";
/**
 * Colours the selected checkbox, the present and the loader, and equals the default shirt of the
 * bear in bear.ts. The pressed form of the selected checkbox has a darker value of its own,
 * written out in its entry, so a new accent has to be changed there as well.
 */
const ACCENT = "#bdd731";
/**
 * Means success in the ticks and the current place in the tab icons, and it colours one of the map
 * markers as well. A change here thus reaches all of these together. The bubbles and the green
 * flag have their own greens and stay as they are.
 */
const GREEN = "#079e5f";
/**
 * Kept for errors: the exclamation mark, the small error icon and the large one of 96 take it. The
 * pennants have a value of their own, so they don't follow a change here.
 */
const RED = "#ff1400";

/**
 * Gives stars1, stars2 and stars3 the same box of 32 by 12, so that going from one to another
 * leaves the layout alone. Only the colour differs between the sets: DARK or WHITE for the
 * star_tabbar_ entries, a yellow for the star_header_ ones.
 */
const badge = (svg: string, color: string): Picture => icon(svg, color, 32, 12);

/** For our own drawings, in their original size. */
const scene = (uri: string, width: number, height = width): Picture => ({ uri, width, height });

/** All pictures of the kit by name. */
export const pictures = {
  ic_back: icon(arrowLeft, DARK),
  ic_back_white: icon(arrowLeft, WHITE),
  ic_close: icon(close, DARK),
  ic_close_white: icon(close, WHITE),
  ic_more: icon(dots, DARK),
  ic_more_white: icon(dots, WHITE),
  ic_minus: icon(minus, DARK, 16),
  ic_minus_white: icon(minus, WHITE, 16),
  ic_plus: icon(plus, DARK, 16),
  ic_plus_white: icon(plus, WHITE, 16),
  ic_help: icon(question, DARK),
  ic_help_gray: icon(question, "#c8c8c8"),

  checkbox_normal: icon(checkbox, "#8a8a8a"),
  checkbox_pressed: icon(checkbox, DARK),
  checkbox_selected: icon(checkboxSelected, ACCENT),
  checkbox_selected_pressed: icon(checkboxSelected, "#9fb91f"),

  check: icon(check, GREEN),
  exclamation: icon(exclamation, RED, 14),
  ic_error_red: icon(xCircle, RED),
  ic_tick_green: icon(check, GREEN),
  ic_tick_greencircle: icon(checkCircle, GREEN),
  ic_goalflag: icon(pennant, "#c30087"),
  ic_goalflag_small: icon(pennant, "#c30087", 16),
  ic_goalflag_onGraph: icon(goalFlag, "#c30087"),
  il_present: icon(present, ACCENT, 32),
  loader_medium: icon(loader, ACCENT, 48),
  pencil: icon(pencil, QUIET, 16),

  ic_small_arrow_left: icon(caretLeft, GRAY, 16),
  ic_arrow_down: icon(caretDown, QUIET),
  ic_arrow_grey: icon(caretRight, QUIET),
  ic_arrow_lightgrey: icon(caretRight, "#c8c8c8"),
  "ic_down_gray-small": icon(caretDown, QUIET, 16),
  "ic_up_gray-small": icon(caretUp, QUIET, 16),
  ic_trendDown: icon(trendDown, DARK),
  ic_trendUp: icon(trendUp, DARK),
  ic_trendDown_white: icon(trendDown, WHITE),
  ic_trendUp_white: icon(trendUp, WHITE),

  ic_dismiss_gray24: icon(close, GRAY),
  ic_edit_gray24: icon(pencil, GRAY),
  ic_share_gray24: icon(shareNetwork, GRAY),
  ic_filter_gray24: icon(funnel, GRAY),
  ic_up_gray24: icon(caretUp, GRAY),
  ic_all_activities_gray24: icon(allSports, GRAY),
  ic_all_activities_dark_gray24: icon(allSports, DARK),
  ic_flash_grey: icon(lightning, GRAY),
  ic_trophy_gray24: icon(trophy, GRAY),
  ic_trophy_dark_gray24: icon(trophy, DARK),
  ic_calendar_all_gray: icon(calendar, GRAY),
  ic_calendar_all_darkgray: icon(calendar, DARK),

  ic_lift_gray16: icon(cableCar, GRAY, 16),
  ic_finish_white12: icon(flagCheckered, WHITE, 12),
  ic_pb_white12: icon(trophy, WHITE, 12),
  map_marker: icon(mapMarker, DARK, 34, 38),
  map_marker_amap: icon(mapMarker, GREEN, 34, 38),
  ic_start_amap: icon(startMarker, colors.splitProgress.start, 10),
  ic_finish_amap: icon(finishMarker, colors.splitProgress.end),
  ic_pb_amap: icon(bestMarker, colors.splitPersonalBest.start),

  graphic_rating_star: icon(star, DARK, 40),
  graphic_rating_star_active: icon(starFilled, DARK, 40),

  tab_ic_home: icon(house, QUIET),
  tab_ic_home_active: icon(houseFilled, GREEN),
  tab_ic_activities: icon(run, QUIET),
  tab_ic_activities_active: icon(runBold, GREEN),
  tab_ic_insights: icon(chart, QUIET),
  tab_ic_insights_active: icon(chartBold, GREEN),
  tab_ic_profile: icon(user, QUIET),
  tab_ic_profile_active: icon(userFilled, GREEN),

  logo_kinetra: icon(logo, "#7aa920", 64),

  bubble_blue_200x200: icon(disc, "#1173bd", 200),
  bubble_green_200x200: icon(disc, "#1a8148", 200),
  bubble_purple_400x400: icon(disc, "#8a2bb5", 400),
  bubble_orange_400x400: icon(disc, "#c25400", 400),
  bubble_blue_24x24: icon(disc, "#1173bd"),
  star_tabbar_1: badge(stars1, DARK),
  star_tabbar_1_white: badge(stars1, WHITE),
  star_tabbar_2: badge(stars2, DARK),
  star_tabbar_2_white: badge(stars2, WHITE),
  star_tabbar_3: badge(stars3, DARK),
  star_tabbar_3_white: badge(stars3, WHITE),
  ic_flag_green: icon(pennant, "#2fd08c"),
  ic_flag_darkgray: icon(pennant, DARK),
  ic_star_pink: icon(starFilled, "#ff7bcb"),
  ic_star_darkgray: icon(starFilled, DARK),
  ic_HRzone_white: icon(heartbeat, WHITE),
  tab_ic_fit: icon(heartbeat, "#7cc4f0", 32),
  star_header_1: badge(stars1, "#ffdc51"),
  star_header_2: badge(stars2, "#ffdc51"),
  star_header_3: badge(stars3, "#ffdc51"),
  bubble_grey: icon(disc, "#c4c4c4", 200),
  star_white_12x12: icon(starFilled, WHITE, 12),

  logo_horizontal_white: icon(logoHorizontal, WHITE, 130, 20),

  Avatar_bear: scene(bear, 80),
  Avatar_lion: scene(lion, 80),
  Avatar_billy: scene(billy, 80),
  ic_profile_SG: icon(profile, deviceColors[0], 80),
  ic_profile_BL: icon(profile, deviceColors[1], 80),
  ic_profile_YW: icon(profile, deviceColors[2], 80),
  ic_profile_PP: icon(profile, deviceColors[3], 80),
  ic_profile_GR: icon(profile, deviceColors[4], 80),

  app_background: scene(background, 390, 844),

  graphic_error_B01b: scene(lostDevice, 320, 240),
  graphic_tipcard: scene(tipCard, 320, 240),
  graphic_upgrade: scene(upgrade, 320, 240),
  ic_profile: icon(user, DARK, 96),
  ic_completed: icon(boldCheck, DARK, 96),
  ic_error: icon(close, RED, 96),
  il_characterFaild: scene(characterFailed, 320, 240),
  il_splashCharacters: scene(splashCharacters, 320, 240),
};

/**
 * Follows the keys of pictures, so a new entry extends the type by itself, and a renamed one makes
 * the type check fail wherever the old name is still used. This works because pictures has no type
 * annotation: declared as a Record<string, Picture>, it would turn the type into plain string and
 * let misspelt names through. The keys of onboardingPictures are a separate set and don't belong
 * to it.
 */
export type PictureName = keyof typeof pictures;
