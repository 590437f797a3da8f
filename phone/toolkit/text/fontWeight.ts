const WEIGHTS: Partial<Record<string, number>> = {
  Thin: 100,
  ExtraLight: 200,
  Light: 300,
  Book: 400,
  Regular: 400,
  Medium: 500,
  SemiBold: 600,
  Bold: 700,
  ExtraBold: 800,
  Black: 900,
};

/** Texts choose a font by name and never by weight. The name ends with the weight, as in "Gotham-BoldItalic". */
export const fontWeightOf = (fontName: string) => WEIGHTS[fontName.replace(/^.*-|Italic$/g, "")];
