import { toDataUrl } from "./toDataUrl";

const NO_SCROLLBARS = "* { scrollbar-width: none } ::-webkit-scrollbar { display: none }";
const ADDRESS = /url\("?([^")]+)"?\)/;

const fonts = new Map<string, Promise<string>>();

const namesOf = (families: string) => families.split(",").map((name) => name.trim().replace(/["']/g, ""));

/** Pages are not allowed to read style sheets that a browser's extension has added. */
function rulesOf(sheet: CSSStyleSheet) {
  try {
    return [...sheet.cssRules];
  } catch {
    return [];
  }
}

/** The fonts that the view uses. */
function facesIn(view: Element) {
  const lists = [...view.querySelectorAll("*")].map((element) => getComputedStyle(element).fontFamily);
  return new Set([...new Set(lists)].flatMap(namesOf));
}

async function embedFont({ cssText }: CSSFontFaceRule) {
  const [all, address] = ADDRESS.exec(cssText)!;
  const font = fonts.get(address) ?? toDataUrl(address);
  fonts.set(address, font);
  font.catch(() => fonts.delete(address));
  return cssText.replace(all, `url("${await font}")`);
}

/** All style rules of the page, with the fonts that the view uses. */
export async function readStyles(view: Element) {
  const faces = facesIn(view);
  const isNeeded = ({ style }: CSSFontFaceRule) =>
    faces.has(namesOf(style.getPropertyValue("font-family"))[0]);
  const rules = [...document.styleSheets].flatMap(rulesOf);
  const texts = rules.map((rule) => {
    if (!(rule instanceof CSSFontFaceRule)) return rule.cssText;
    return isNeeded(rule) ? embedFont(rule) : "";
  });
  return [...(await Promise.all(texts)), NO_SCROLLBARS].join("\n");
}
