/*
 * Collects the pictures of the golf screens: large scenes, map marks, and small icons tinted with
 * a fixed colour. The pins are made at load time by drawing dots into the SVG text of puttMark, so
 * there is no separate file for each number of putts.
 */
import { icon, metricPictures, type Picture } from "@framework";
import plus from "@phosphor-icons/core/assets/bold/plus-bold.svg?raw";
import arrowUp from "@phosphor-icons/core/assets/regular/arrow-up.svg?raw";
import arrowLeft from "@phosphor-icons/core/assets/regular/arrow-up-left.svg?raw";
import arrowRight from "@phosphor-icons/core/assets/regular/arrow-up-right.svg?raw";
import check from "@phosphor-icons/core/assets/regular/check.svg?raw";
import golfBall from "@phosphor-icons/core/assets/regular/circle.svg?raw";
import flag from "@phosphor-icons/core/assets/regular/flag-pennant.svg?raw";
import ballOnTee from "@phosphor-icons/core/assets/regular/golf.svg?raw";
import golf from "./golf.svg";
import holePin from "./holePin.svg?raw";
import noCourse from "./noCourse.svg";
import puttMark from "./puttMark.svg?raw";
import shotMark from "./shotMark.svg?raw";
import teeMark from "./teeMark.svg?raw";
import ultimateRound from "./ultimateRound.svg";

const DARK = "#444444";

const scene = (uri: string): Picture => ({ uri, width: 320, height: 240 });

/**
 * Marks share a width of 20 and differ in height: pins are 28 high, tee and shot marks 20.
 */
const mark = (svg: string, height: number): Picture => icon(svg, DARK, 20, height);

/**
 * Puts the path just before the closing tag, so the dots lie on top of the mark. Each "v0" is a
 * line of no length, which the round caps turn into a dot 3.4 wide. The SVGs must be imported as
 * raw text for this to work.
 */
const withDots = (dots: string) =>
  mark(
    puttMark.replace(
      "</svg>",
      `<path d="${dots}" stroke="${DARK}" stroke-width="3.4" stroke-linecap="round"/></svg>`,
    ),
    28,
  );

/**
 * Other code relies on the shape of this object: pins is indexed by putts minus one, and fairway
 * by the direction of the shot, where null means that no picture is drawn.
 */
export const golfPictures = {
  golf: scene(golf),
  noCourse: scene(noCourse),
  ultimateRound: scene(ultimateRound),

  holePin: mark(holePin, 28),
  tee: mark(teeMark, 20),
  shot: mark(shotMark, 20),
  /** A hole's pin by number of putts; the last one is for three and more. */
  pins: [
    withDots("M10 18.500v0"),
    withDots("M7.400 18.500v0M12.600 18.500v0"),
    withDots("M10 16v0M7 21v0M13 21v0"),
  ],

  flag: icon(flag, "#757575", 16),
  check: icon(check, "#2f7d13", 20),
  plus: icon(plus, "#ffffff", 16),
  fairway: {
    left: icon(arrowLeft, DARK, 16),
    mid: icon(arrowUp, DARK, 16),
    right: icon(arrowRight, DARK, 16),
    unknown: null,
  },
  shots: {
    tee: icon(ballOnTee, DARK, 16),
    regular: icon(golfBall, DARK, 16),
    gir: icon(check, DARK, 16),
    putt: icon(flag, DARK, 16),
  },
  greens: metricPictures.greensInRegulation.dark,
};
