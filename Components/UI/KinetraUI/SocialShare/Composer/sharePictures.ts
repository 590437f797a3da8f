/*
 * Turns icons from the Phosphor set and a few hand-drawn shapes into pictures in fixed colours.
 * Each drawing for a toolbar button is a function from a colour to SVG markup, so `onOff` can draw
 * it twice, and `template` puts each result on the same 64 by 64 sheet. `templates` therefore
 * holds a pair of pictures for each button, while `sharePictures` holds one picture for each name.
 */
import { icon, type Picture, svgPicture } from "@framework";
import camera from "@phosphor-icons/core/assets/regular/camera.svg?raw";
import switchCamera from "@phosphor-icons/core/assets/regular/camera-rotate.svg?raw";
import fire from "@phosphor-icons/core/assets/regular/fire.svg?raw";
import golf from "@phosphor-icons/core/assets/regular/golf.svg?raw";
import heartbeat from "@phosphor-icons/core/assets/regular/heartbeat.svg?raw";
import images from "@phosphor-icons/core/assets/regular/images.svg?raw";
import flash from "@phosphor-icons/core/assets/regular/lightning.svg?raw";
import noFlash from "@phosphor-icons/core/assets/regular/lightning-slash.svg?raw";
import listNumbers from "@phosphor-icons/core/assets/regular/list-numbers.svg?raw";
import path from "@phosphor-icons/core/assets/regular/path.svg?raw";
import plusMinus from "@phosphor-icons/core/assets/regular/plus-minus.svg?raw";
import target from "@phosphor-icons/core/assets/regular/target.svg?raw";
import letters from "@phosphor-icons/core/assets/regular/text-aa.svg?raw";
import centre from "@phosphor-icons/core/assets/regular/text-align-center.svg?raw";
import even from "@phosphor-icons/core/assets/regular/text-align-justify.svg?raw";
import left from "@phosphor-icons/core/assets/regular/text-align-left.svg?raw";
import right from "@phosphor-icons/core/assets/regular/text-align-right.svg?raw";
import timer from "@phosphor-icons/core/assets/regular/timer.svg?raw";
import { Theme } from "@ui/Theme/Theme";

const WHITE = "#ffffff";
const DARK = "#444444";
const OFF = "#aaaaaa";

/** A button's picture for the toolbar: a small sheet with `content`, framed if it is on. */
const template = (content: string, isOn: boolean): Picture =>
  svgPicture(
    () =>
      `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><rect x="2" y="2" width="60" height="60" rx="6" fill="#f1f1f2" stroke="${isOn ? Theme.colors.highlight : "#d3d3d3"}" stroke-width="4"/>${content}</svg>`,
    64,
    64,
  );

/**
 * The two states differ twice: "on" draws in `DARK` within a frame of the highlight colour, "off"
 * draws in `OFF` within a grey frame.
 */
const onOff = (draw: (color: string) => string) => ({
  on: template(draw(DARK), true),
  off: template(draw(OFF), false),
});

/**
 * Nests a whole icon in the sheet. Its opening tag gets a position and a size, and 16 + 32 + 16 =
 * 64 centres it. `replace` with a string changes the first match alone, which is the outer tag,
 * whereas `replaceAll` has to reach each `currentColor` to recolour the icon.
 */
const drawn = (svg: string) => (color: string) =>
  svg.replace("<svg", '<svg x="16" y="16" width="32" height="32"').replaceAll("currentColor", color);
/**
 * `shape` is path data in the sheet's units. `M8 8h17v48H8z`, for example, fills x from 8 to 25
 * and y from 8 to 56, a bar along the left side within the frame.
 */
const band = (shape: string) => (color: string) => `<path d="${shape}" fill="${color}"/>`;

/** For the toolbar's buttons. */
export const templates = {
  camera: onOff(drawn(camera)),
  text: onOff(drawn(letters)),
  left: onOff(band("M8 8h17v48H8z")),
  right: onOff(band("M39 8h17v48H39z")),
  top: onOff(band("M8 8h48v16H8z")),
  bottom: onOff(band("M8 40h48v16H8z")),
  none: onOff((color) => `<path d="M18 18l28 28M46 18L18 46" stroke="${color}" stroke-width="4"/>`),
};

/**
 * The shutter button is drawn by hand: its ring reaches 30 + 1.5 = 31.5 units from the centre,
 * just inside the 32 that the sheet has, so the stroke is not cut off.
 */
export const sharePictures = {
  ic_share_metric_distance: icon(path, WHITE),
  ic_share_metric_duration: icon(timer, WHITE),
  ic_share_metric_heartrate: icon(heartbeat, WHITE),
  ic_share_metric_calories: icon(fire, WHITE),
  ic_score_white: icon(listNumbers, WHITE),
  ic_par_white: icon(plusMinus, WHITE),
  ic_Tee_white: icon(golf, WHITE),
  ic_GIR_white: icon(target, WHITE),
  ic_align_left: icon(left, DARK),
  ic_align_centre: icon(centre, DARK),
  ic_align_right: icon(right, DARK),
  ic_align_even: icon(even, DARK),
  ic_camera_darkgray: icon(camera, DARK),
  ic_images: icon(images, DARK),
  ic_flash: icon(flash, DARK),
  "ic_flash-off": icon(noFlash, DARK),
  ic_camera_switch: icon(switchCamera, DARK),
  bt_camera_normal: svgPicture(
    () =>
      `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><circle cx="32" cy="32" r="30" fill="#ffffff" stroke="${DARK}" stroke-width="3"/><circle cx="32" cy="32" r="23" fill="${Theme.colors.highlight}"/></svg>`,
    64,
    64,
  ),
};
