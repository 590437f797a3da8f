/*
 * Guesses text widths for a single font size, until `measureTexts` replaces the guesses with
 * measured ones, kept for the life of the module.
 */
import { FontModule } from "@framework";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";

export const FONT_SIZE = 11;

const widths = new Map<string, number>();

const estimate = (text: string) =>
  FONT_SIZE * [...text].reduce((width, letter) => width + (/\d/.test(letter) ? 0.62 : 0.5), 0);

/** An estimate until the phone has measured the text. */
export const getTextWidth = (text: string) => widths.get(text) ?? estimate(text);

export async function measureTexts(texts: string[]) {
  const unknown = texts.filter((text) => !widths.has(text));
  if (!unknown.length) return;
  const fontName = KinetraFonts.getDefault().book;
  const measured = await FontModule.measureTextWidth(
    unknown.map((text) => ({ text, fontName, fontSize: FONT_SIZE })),
  );
  // Widths are matched by index, so they must come back in the order asked.
  for (const [index, text] of unknown.entries()) widths.set(text, measured[index]);
}
