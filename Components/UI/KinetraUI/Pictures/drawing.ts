import { type Picture, svgPicture } from "@framework";

export const DARK = "#444444";
export const LIGHT = "#f1f1f2";

type Size = { width: number; height: number; outline?: string; scale?: number };

/** A picture made of pieces, which are placed around its middle. */
export function drawing(pieces: string, { width, height, outline = DARK, scale = 1 }: Size): Picture {
  const box = [-width / 2, -height / 2, width, height].join(" ");
  const look = `fill="none" stroke="${outline}" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round"`;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${box}" ${look}>${pieces}</svg>`;
  return svgPicture(svg, width * scale, height * scale);
}

/** For pages and cards that show one large picture. */
export const scene = (pieces: string) => drawing(pieces, { width: 320, height: 240 });
