import { inBrowser } from "../inBrowser";
import { fontWeightOf } from "../toolkit/text/fontWeight";

type Item = { text: string; fontName: string; fontSize: number };
type Size = [width: number, height: number];

const fontOf = ({ fontName, fontSize }: Item) =>
  `${fontWeightOf(fontName) ?? 400} ${fontSize}px "${fontName}"`;

/** For tests without a page: assumes that all letters have an average width. */
const estimate = ({ text, fontSize }: Item): Size => [text.length * fontSize * 0.55, fontSize * 1.2];

let pen: OffscreenCanvasRenderingContext2D | null | undefined;

async function measure(items: Item[]): Promise<Size[]> {
  if (!inBrowser) return items.map(estimate);
  await Promise.all(items.map((item) => document.fonts.load(fontOf(item), item.text)));
  pen ??= new OffscreenCanvas(1, 1).getContext("2d");
  return items.map((item) => {
    if (!pen) return estimate(item);
    pen.font = fontOf(item);
    const { width, fontBoundingBoxAscent, fontBoundingBoxDescent } = pen.measureText(item.text);
    return [width, fontBoundingBoxAscent + fontBoundingBoxDescent];
  });
}

export const FontModule = {
  measureTextWidth: async (items: Item[]) => (await measure(items)).map(([width]) => width),
  measureTextBounds: measure,
};
