import { type Picture, svgPicture } from "@framework";

export const DARK = "#444444";
export const LIGHT = "#f1f1f2";

type Size = { width: number; height: number; outline?: string; scale?: number };

/** Makes a picture of `pieces`. Their coordinates start in its middle. */
export function drawing(pieces: string, { width, height, outline = DARK, scale = 1 }: Size): Picture {
  const box = [-width / 2, -height / 2, width, height].join(" ");
  const look = `fill="none" stroke="${outline}" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round"`;
  const draw = () => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${box}" ${look}>${pieces}</svg>`;
  return svgPicture(draw, width * scale, height * scale);
}

/** Low enough that a card shows its text and its picture on a small phone. */
export const cardScene = (pieces: string) =>
  drawing(`<ellipse cy="72" rx="100" ry="6" fill="#f1f1f2" stroke="none"/>${pieces}`, {
    width: 240,
    height: 160,
  });

/** For pages and cards with one large picture. */
export const scene = (pieces: string) => drawing(pieces, { width: 320, height: 240 });
