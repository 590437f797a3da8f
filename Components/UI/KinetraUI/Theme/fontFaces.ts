/*
 * Loading this module adds a style element to the document's head, with font faces for all names
 * in `KinetraFonts`. The Gotham names are drawn with Figtree, the Montserrat names with
 * Montserrat. Each name gets two rules with different character ranges, so that the browser
 * fetches the extended file only when a text needs it.
 */
import figtreeExtItalic from "@fontsource-variable/figtree/files/figtree-latin-ext-wght-italic.woff2?url";
import figtreeExt from "@fontsource-variable/figtree/files/figtree-latin-ext-wght-normal.woff2?url";
import figtreeItalic from "@fontsource-variable/figtree/files/figtree-latin-wght-italic.woff2?url";
import figtree from "@fontsource-variable/figtree/files/figtree-latin-wght-normal.woff2?url";
import montserratExt from "@fontsource-variable/montserrat/files/montserrat-latin-ext-wght-normal.woff2?url";
import montserrat from "@fontsource-variable/montserrat/files/montserrat-latin-wght-normal.woff2?url";
import { fontWeightOf } from "#phone/font-weight";
import { KinetraFonts } from "./KinetraFonts";

const LATIN =
  "U+0000-00FF, U+0131, U+0152-0153, U+02BB-02BC, U+02C6, U+02DA, U+02DC, U+0304, U+0308, U+0329, U+2000-206F, U+20AC, U+2122, U+2191, U+2193, U+2212, U+2215, U+FEFF, U+FFFD";
const LATIN_EXTENDED =
  "U+0100-02BA, U+02BD-02C5, U+02C7-02CC, U+02CE-02D7, U+02DD-02FF, U+0304, U+0308, U+0329, U+1D00-1DBF, U+1E00-1E9F, U+1EF2-1EFF, U+2020, U+20A0-20AB, U+20AD-20C0, U+2113, U+2C60-2C7F, U+A720-A7FF";

type Files = { latin: string; extended: string };

/** Each name stands for one weight of the variable font. */
function declareFace(name: string, { latin, extended }: Files) {
  // Pins the family name to a single weight, so a style chooses the weight by name alone. With
  // `font-display: block`, text stays invisible for a short while as the file loads, instead of
  // appearing in a fallback font first.
  const face = (file: string, range: string) =>
    `@font-face { font-family: "${name}"; font-weight: ${fontWeightOf(name)}; font-display: block; src: url("${file}") format("woff2"); unicode-range: ${range}; }`;
  // The order matters: both ranges contain a few characters, such as U+0304, and for these the
  // later rule wins, which is the basic Latin one.
  return `${face(extended, LATIN_EXTENDED)}\n${face(latin, LATIN)}`;
}

const upright = { latin: figtree, extended: figtreeExt };
const italic = { latin: figtreeItalic, extended: figtreeExtItalic };

/**
 * Only the Gotham table has italic names, and their ending picks the italic files. A new italic
 * name must therefore end in "Italic" too.
 */
const rules = [
  ...Object.values(KinetraFonts.getGotham()).map((name) =>
    declareFace(name, name.endsWith("Italic") ? italic : upright),
  ),
  ...Object.values(KinetraFonts.getMontserrat()).map((name) =>
    declareFace(name, { latin: montserrat, extended: montserratExt }),
  ),
];

const sheet = document.createElement("style");
sheet.textContent = rules.join("\n");
document.head.append(sheet);
