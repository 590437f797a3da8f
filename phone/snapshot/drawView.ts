import { copyView } from "./copyView";
import { readStyles } from "./readStyles";
import { toDataUrl } from "./toDataUrl";

const SVG = "http://www.w3.org/2000/svg";

/** Characters that can be typed but are not allowed in XML. */
const UNWRITABLE = /[^\P{Cc}\t\n\r]|[\uFFFE\uFFFF]/gu;

function writePage(content: Element, styles: string, { width, height }: HTMLCanvasElement) {
  const page = document.createElementNS(SVG, "svg");
  const frame = page.appendChild(document.createElementNS(SVG, "foreignObject"));
  for (const element of [page, frame]) {
    element.setAttribute("width", `${width}`);
    element.setAttribute("height", `${height}`);
  }
  const sheet = Object.assign(document.createElement("style"), { textContent: styles });
  frame.append(sheet, content);
  return new XMLSerializer().serializeToString(page).replace(UNWRITABLE, "");
}

/**
 * Draws a view of the page with the browser's own means: as an SVG that contains HTML. `density` is the
 * number of pixels for each point. The content is enlarged by its styles, because Safari does not enlarge the
 * shadows of what a canvas enlarges.
 */
export async function drawView(view: HTMLElement, density: number) {
  const [content, styles] = await Promise.all([copyView(view), readStyles(view)]);
  const canvas = document.createElement("canvas");
  canvas.width = Math.round(Number.parseFloat(content.style.width) * density);
  canvas.height = Math.round(Number.parseFloat(content.style.height) * density);
  content.style.zoom = `${density}`;
  const page = writePage(content, styles, canvas);
  const picture = Object.assign(new Image(), {
    src: await toDataUrl(new Blob([page], { type: "image/svg+xml" })),
  });
  await picture.decode();
  canvas.getContext("2d")!.drawImage(picture, 0, 0);
  return canvas;
}
