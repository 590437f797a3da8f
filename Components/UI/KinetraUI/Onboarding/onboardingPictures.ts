/*
 * Composes the onboarding pictures from SVG fragments. Two are squares for the share-level
 * choices; the third is a landscape of 375 by 120 with a white disc in its middle. Later fragments
 * cover earlier ones, so their order sets what lies in front.
 */
import lock from "@phosphor-icons/core/assets/fill/lock-simple-fill.svg?raw";
import users from "@phosphor-icons/core/assets/fill/user-fill.svg?raw";
import { arms, bear } from "@ui/Pictures/bear";
import { drawing } from "@ui/Pictures/drawing";
import { at, glyph } from "@ui/Pictures/pieces";

const square = (pieces: string) => drawing(pieces, { width: 160, height: 160 });

/**
 * At x = -56 the disc of radius 19 reaches -75, still inside the square, which runs from -80 to
 * 80.
 */
const person = (x: number, y: number, color: string) =>
  at(x, y, `<circle r="19" fill="${color}"/>${glyph(users, 23, "#ffffff")}`);

const companion = (pose: string) =>
  `<ellipse cy="70" rx="66" ry="6" fill="#f1f1f2" stroke="none"/>${at(0, 14, bear(pose), 0.78)}`;

/**
 * Turns off the outline that drawing sets on the whole svg.
 */
const hill = (shape: string, color: string) => `<path d="${shape}" fill="${color}" stroke="none"/>`;

export const onboardingPictures = {
  graphic_connectfriends_yes: square(
    `${person(-56, -42, "#7cc4f0")}${person(56, -42, "#08b26b")}${companion(arms.waving)}`,
  ),
  graphic_connectfriends_no: square(
    `${companion(arms.down)}${at(50, -44, `<circle r="19" fill="#bdd731"/>${glyph(lock, 22, "#444444")}`)}`,
  ),
  graphic_uploadprofile: drawing(
    `<path d="M-188-60h376V60h-376z" fill="#d9eef8" stroke="none"/>
    ${hill("M-188 12c60-34 120-34 180-6s130 12 196-22v76h-376z", "#8fd0a8")}
    ${hill("M-188 34c90-28 180-16 240-4s90 8 136-6v36h-376z", "#08b26b")}
    <circle r="38" fill="#ffffff"/>`,
    { width: 375, height: 120 },
  ),
};
