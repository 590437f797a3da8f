/*
 * Assembles the pictures for tips and for pages about connection trouble by joining strings of SVG
 * pieces. Small helpers return such strings, and tipPicture or scene turns the result into a
 * picture at the end. Pictures that look the same for all devices are constants, while those that
 * show a particular device are functions of its drawing. Within a string, later pieces are painted
 * over earlier ones, which is why the ground comes first.
 */
import type { Picture } from "@framework";
import airplane from "@phosphor-icons/core/regular/airplane-tilt.svg?raw";
import appWindow from "@phosphor-icons/core/regular/app-window.svg?raw";
import arrows from "@phosphor-icons/core/regular/arrows-clockwise.svg?raw";
import bluetooth from "@phosphor-icons/core/regular/bluetooth.svg?raw";
import chart from "@phosphor-icons/core/regular/chart-line-up.svg?raw";
import downloadArrow from "@phosphor-icons/core/regular/download-simple.svg?raw";
import gear from "@phosphor-icons/core/regular/gear-six.svg?raw";
import golf from "@phosphor-icons/core/regular/golf.svg?raw";
import info from "@phosphor-icons/core/regular/info.svg?raw";
import linkBreak from "@phosphor-icons/core/regular/link-break.svg?raw";
import plusCircle from "@phosphor-icons/core/regular/plus-circle.svg?raw";
import power from "@phosphor-icons/core/regular/power.svg?raw";
import trash from "@phosphor-icons/core/regular/trash.svg?raw";
import usb from "@phosphor-icons/core/regular/usb.svg?raw";
import warning from "@phosphor-icons/core/regular/warning.svg?raw";
import wifiSlash from "@phosphor-icons/core/regular/wifi-slash.svg?raw";
import { DARK, drawing, LIGHT, scene } from "@ui/Pictures/drawing";
import { at, computer, glyph, ground, phone, signal, watch } from "@ui/Pictures/pieces";
import type { DrawDevice } from "./familyPictures";

const RED = "#d93025";
/**
 * Colours the straps in the scenes and in the tip about distance.
 */
const STRAP = "#5d5d5d";

/** For the numbered tips on a dark page. */
export const tipPicture = (pieces: string): Picture =>
  drawing(pieces, { width: 190, height: 156, outline: LIGHT, scale: 0.41 });

/**
 * Returns pieces and not a picture, so that a tip can add a stroke over it and a scene can put it
 * on the ground.
 */
const onPhone = (svg: string) => phone(glyph(svg, 50, DARK));
const phoneTip = (svg: string) => tipPicture(onPhone(svg));

/**
 * Runs from the lower left (-24, 24) to the upper right (24, -24), across an icon of size 50 drawn
 * around the same middle. It must be added after the phone, or the phone would cover it.
 */
const struckOut = `<path d="M-24 24L24-24" stroke="${RED}" stroke-width="5"/>`;

/** Tips that work on any phone when a device cannot be reached. */
export const phoneTips = {
  flightModeOff: tipPicture(onPhone(airplane) + struckOut),
  bluetooth: phoneTip(bluetooth),
  closeApp: phoneTip(appWindow),
  restart: phoneTip(power),
  forgetInApp: phoneTip(trash),
  addInApp: phoneTip(plusCircle),
};

/**
 * Phone, signal and device from left to right. Kept as a string because the tip and the scene
 * below finish it differently: one with a light outline for a dark page, the other on the ground.
 */
const near = (draw: DrawDevice) => at(-42, 0, phone()) + at(8, 0, signal, 0.8) + at(54, 0, draw(STRAP), 0.8);

export const nearTip = (draw: DrawDevice) => tipPicture(near(draw));
export const nearScene = (draw: DrawDevice) => scene(ground + near(draw));

/** A phone and a watch, with a sign between them. */
const between = (svg: string, color: string) =>
  scene(ground + at(-92, 20, phone()) + glyph(svg, 48, color) + at(92, 20, watch(STRAP)));

const listRow = (y: number, color: string) => `<path d="M-20 ${y}h40" stroke="${color}" stroke-width="6"/>`;

/** The phone's own list of Bluetooth devices. One of them is being removed. */
const forgetOnPhone = (detail: string) =>
  scene(
    ground +
      at(
        -50,
        16,
        phone(
          at(0, -38, glyph(bluetooth, 26, DARK)) + [-12, 8, 28].map((y) => listRow(y, "#d3d3d3")).join(""),
        ),
      ) +
      at(18, 24, `<path d="M-30 0h13"/>${glyph(detail, 30, DARK)}`) +
      at(72, 24, `<circle r="30" fill="#ffffff"/>${glyph(trash, 34, RED)}`),
  );

/**
 * Gives the ground, a computer with an icon on its screen, and a cable. The cable starts at (40,
 * 84) and ends 62 to the right and 20 up, at (102, 64). Both scenes that use it place their watch
 * at x = 104 to meet that end, so move the cable and the watches together.
 */
const withComputer = (screen: string) =>
  `${ground}${at(-30, 34, computer(glyph(screen, 46, DARK)))}<path d="M40 84c30 16 54 0 62-20"/>`;

/** For pages about failed pairings, and for cards about the connection. */
export const scenes = {
  linkLost: between(linkBreak, RED),
  setupFailed: between(warning, RED),
  tryAgain: between(arrows, "#7aa920"),
  forgetOnAndroid: forgetOnPhone(gear),
  forgetOnIos: forgetOnPhone(info),
  updateByComputer: scene(withComputer(usb) + at(104, -10, watch(STRAP, glyph(downloadArrow, 36)))),
  useComputer: scene(withComputer(chart) + at(104, -10, watch(STRAP))),
  golfApp: scene(
    ground + at(-64, 18, phone(glyph(downloadArrow, 50, DARK))) + at(66, 18, watch(STRAP, glyph(golf, 36))),
  ),
  phoneOffline: scene(ground + at(0, 16, onPhone(wifiSlash))),
};
