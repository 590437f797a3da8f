/*
 * Builds the pictures of the tracking feature once, when the module loads: a tinted chart icon and
 * a scene with a band and a clock.
 */
import { icon } from "@framework";
import chart from "@phosphor-icons/core/assets/regular/chart-bar.svg?raw";
import { scene } from "@ui/Pictures/drawing";
import { at, band, ground, sensor } from "@ui/Pictures/pieces";

const clock = `<circle r="34" fill="#ffffff"/><path d="M0-22V0l14 10" stroke-width="4"/>`;

export const trackingPictures = {
  ic_tracking_dark_gray24: icon(chart, "#444444"),
  graphic_body_reminder: scene(ground + at(-40, 10, band("#bdd731", sensor)) + at(54, 30, clock)),
};
