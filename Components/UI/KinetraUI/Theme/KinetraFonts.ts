/**
 * Maps short names of weights to the font family names that styles use, for two typefaces.
 * `fontFaces` declares a face for each value of both tables, so a weight added here is declared
 * without further work.
 */
const gotham = {
  black: "GothamSSm-Black",
  blackItalic: "GothamSSm-BlackItalic",
  bold: "GothamSSm-Bold",
  boldItalic: "GothamSSm-BoldItalic",
  book: "GothamSSm-Book",
  bookItalic: "GothamSSm-BookItalic",
  xlight: "GothamSSm-ExtraLight",
  xlightItalic: "GothamSSm-ExtraLightItalic",
  light: "GothamSSm-Light",
  lightItalic: "GothamSSm-LightItalic",
  medium: "GothamSSm-Medium",
  mediumItalic: "GothamSSm-MediumItalic",
};

const montserrat = {
  black: "Montserrat-Black",
  sbold: "Montserrat-SemiBold",
  xbold: "Montserrat-ExtraBold",
  bold: "Montserrat-Bold",
  xlight: "Montserrat-ExtraLight",
  light: "Montserrat-Light",
  medium: "Montserrat-Medium",
  regular: "Montserrat-Regular",
  thin: "Montserrat-Thin",
};

/** Names of the fonts that `fontFaces` declares. */
export const KinetraFonts = {
  // The text styles read `book`, `medium` and `bold` from this table. `montserrat` has no `book`,
  // so it cannot simply take its place.
  getDefault: () => gotham,
  getGotham: () => gotham,
  getMontserrat: () => montserrat,
};
