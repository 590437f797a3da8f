import { copyView } from "./copyView";
import { readStyles } from "./readStyles";
import { toDataUrl } from "./toDataUrl";

const SVG = "http://www.w3.org/2000/svg";

/** Characters that can be typed but are not allowed in XML. */
const UNWRITABLE = /[^\P{Cc}\t\n\r]|[\uFFFE\uFFFF]/gu;

function writePage(content: Element, styles: string, size: { width: string; height: string }) {
  const page = document.createElementNS(SVG, "svg");
  const frame = page.appendChild(document.createElementNS(SVG, "foreignObject"));
  for (const element of [page, frame])
    for (const [name, value] of Object.entries(size)) element.setAttribute(name, value);
  const sheet = Object.assign(document.createElement("style"), { textContent: styles });
  frame.append(sheet, content);
  return new XMLSerializer().serializeToString(page).replace(UNWRITABLE, "");
}

/**
 * Draws a view of the page with the browser's own means: as an SVG that contains HTML. `density` is the
 * number of pixels for each point.
 */
export async function drawView(view: HTMLElement, density: number) {
  const [content, styles] = await Promise.all([copyView(view), readStyles(view)]);
  const { width, height } = content.style;
  const page = writePage(content, styles, { width, height });
  const picture = Object.assign(new Image(), {
    src: await toDataUrl(new Blob([page], { type: "image/svg+xml" })),
  });
  await picture.decode();
  const canvas = document.createElement("canvas");
  canvas.width = Math.round(Number.parseFloat(width) * density);
  canvas.height = Math.round(Number.parseFloat(height) * density);
  canvas.getContext("2d")!.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return canvas;
}
