import manLifting from "@features/Activities/Common/EmptyLine/Pictures/manLifting.svg";
import manRunning from "@features/Activities/Common/EmptyLine/Pictures/manRunning.svg";
import womanRunning from "@features/Activities/Common/EmptyLine/Pictures/womanRunning.svg";
import womanWalking from "@features/Activities/Common/EmptyLine/Pictures/womanWalking.svg";
import type { Picture } from "@framework";
import { drawing as draw } from "@ui/Pictures/drawing";
import { things } from "@ui/Pictures/things";

const scene = (uri: string): Picture => ({ uri, width: 240, height: 160 });

/** The origin is the upper left corner. */
const drawing = (width: number, height: number, content: string) =>
  draw(`<g fill="#fff" transform="translate(${-width / 2} ${-height / 2})">${content}</g>`, {
    width,
    height,
  });

const flag = `<path d="M30 34V2"/><path d="M30 2l22 8-22 8z" fill="#08b26b"/>`;

const sparks = `<path d="M4 14v12M-2 20h12" stroke="#bdd731" stroke-width="4"/>`;

/** Good news has the picture on the right, and a stronger green. */
function callout(thing: keyof typeof things, isGood: boolean, extra = ""): Picture {
  const left = isGood ? 214 : 12;
  const color = isGood ? "#bdd731" : "#e4e9d3";
  return drawing(
    320,
    160,
    `<ellipse cx="${left + 46}" cy="142" rx="50" ry="5" fill="#f1f1f2" stroke="none"/>
     <g transform="translate(${left} 60) scale(.86)" color="${color}">${extra}${things[thing]}${isGood ? sparks : ""}</g>`,
  );
}

const green = (fill: string) =>
  `<path d="M0 62c60-16 110-18 160-12s110 4 160-8v44H0z" fill="${fill}" stroke="none"/>`;
/** Pale enough to put a figure on it. */
const paleGreen = green("#f2f7d6");
const hole = `<ellipse cx="270" cy="58" rx="16" ry="4" fill="#444" stroke="none"/><path d="M270 57V12"/><path d="M270 12l26 8-26 8z" fill="#08b26b"/>`;
const ball = (x: number, y: number) => `<circle cx="${x}" cy="${y}" r="6" fill="#fff"/>`;

export const insightPictures = {
  bg_insight_fast_run: callout("shoe", true),
  bg_insight_slow_run: callout("shoe", false),
  bg_insight_run_distance_increase: callout("shoe", true, flag),
  bg_insight_run_distance_decrease: callout("shoe", false, flag),
  bg_insight_fast_cycle: callout("bike", true),
  bg_insight_slow_cycle: callout("bike", false),
  bg_insight_distance_increase_cycle: callout("bike", true, flag),
  bg_insight_distance_decrease_cycle: callout("bike", false, flag),
  bg_insight_steps_increase: callout("steps", true),
  bg_insight_steps_decrease: callout("steps", false),
  bg_insight_caloriesburn_increase: callout("flame", true),
  bg_insight_caloriesburn_decrease: callout("flame", false),
  bg_insight_stepdistance_increase: callout("way", true),
  bg_insight_stepdistance_decrease: callout("way", false),
  bg_insight_activetime_increase: callout("watch", true),
  bg_insight_activetime_decrease: callout("watch", false),

  bg_graphic_fitage_positive: drawing(
    140,
    200,
    `<circle cx="70" cy="100" r="62" fill="#f2f7d6" stroke="none"/>
     <g fill="#bdd731"><path d="M70 178c-34 0-58-24-60-56M70 178c34 0 58-24 60-56" fill="none"/>
     <path d="M12 130c-11-4-12-14-8-22 10 4 12 12 8 22zM22 154c-13 0-18-8-17-17 11 1 18 7 17 17zM44 171c-12 5-20 0-22-9 10-3 19 0 22 9z"/>
     <path d="M128 130c11-4 12-14 8-22-10 4-12 12-8 22zM118 154c13 0 18-8 17-17-11 1-18 7-17 17zM96 171c12 5 20 0 22-9-10-3-19 0-22 9z"/></g>`,
  ),
  bg_graphic_fitage_negative: drawing(
    140,
    200,
    `<ellipse cx="70" cy="164" rx="56" ry="6" fill="#f1f1f2" stroke="none"/>
     <path d="M24 102c0-22 14-34 46-34s46 12 46 34v26H24z" fill="#e4e9d3"/>
     <path d="M12 106c0-8 18-8 18 0v18h80v-18c0-8 18-8 18 0v42H12z" fill="#bdd731"/><path d="M24 148v12M116 148v12"/>`,
  ),

  graphic_putts_round: drawing(320, 86, `${paleGreen}${hole}${ball(302, 62)}`),
  graphic_putts_hole: drawing(
    320,
    86,
    `${paleGreen}${hole}${ball(246, 59)}<path d="M196 62h32" stroke-dasharray="1 8"/>`,
  ),
  graphic_ultimate_round: drawing(
    240,
    120,
    `<g transform="translate(-64 26)">${green("#bdd731")}${hole}${ball(120, 58)}${ball(170, 62)}${ball(220, 58)}</g>`,
  ),
  ic_ultimateround: drawing(
    40,
    40,
    `<path d="M14 34V6" /><path d="M14 6l18 6-18 6z" fill="#bdd731"/><ellipse cx="18" cy="34" rx="12" ry="3"/>`,
  ),

  graphic_empty_gym1: scene(manLifting),
  graphic_empty_run1: scene(manRunning),
  graphic_empty_run2: scene(womanRunning),
  graphic_empty_walk1: scene(womanWalking),
};
