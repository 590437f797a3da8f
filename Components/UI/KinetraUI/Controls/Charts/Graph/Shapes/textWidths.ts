import { FontModule } from "@framework";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";

export const FONT_SIZE = 11;

const widths = new Map<string, number>();

/** An estimate until the phone has measured the text: half the font size for each letter. */
export const getTextWidth = (text: string) => widths.get(text) ?? text.length * FONT_SIZE * 0.5;

export async function measureTexts(texts: string[]) {
  const unknown = texts.filter((text) => !widths.has(text));
  if (!unknown.length) return;
  const fontName = KinetraFonts.getDefault().book;
  const measured = await FontModule.measureTextWidth(
    unknown.map((text) => ({ text, fontName, fontSize: FONT_SIZE })),
  );
  for (const [index, text] of unknown.entries()) widths.set(text, measured[index]);
}
