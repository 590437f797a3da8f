import { toDataUrl } from "./toDataUrl";
import { toPixels } from "./toPixels";

/** The copy is drawn alone, so its place on the page must not matter. */
const ALONE = {
  position: "relative",
  inset: "auto",
  margin: "0",
  flex: "none",
  transform: "none",
  minWidth: "0",
  maxWidth: "none",
  minHeight: "0",
  maxHeight: "none",
};

const FITS: Record<string, string> = { cover: "cover", contain: "contain", "100% 100%": "fill" };

/**
 * The toolkit shows an image as a background, with a transparent <img> behind it. Safari would draw a large
 * background too late for the picture, but it waits for an <img> with `decoding="sync"`. Firefox would leave out
 * an SVG that it has not drawn within another one before.
 */
async function copyImage(from: HTMLImageElement, to: HTMLImageElement) {
  const shown = from.previousElementSibling && getComputedStyle(from.previousElementSibling);
  if (shown && shown.backgroundImage !== "none") {
    const objectFit = FITS[shown.backgroundSize] ?? "scale-down";
    Object.assign(to.style, { objectFit, filter: shown.filter, opacity: "1" });
    to.previousElementSibling!.remove();
  }
  to.decoding = "sync";
  try {
    const content = await toDataUrl(from.src);
    to.src = content.startsWith("data:image/svg") ? await toPixels(from) : content;
  } catch {
    to.remove(); // the picture is worth having without it
  }
}

function copyCanvas(from: HTMLCanvasElement, to: HTMLCanvasElement) {
  const picture = Object.assign(new Image(), { decoding: "sync", src: from.toDataURL() });
  picture.className = from.className;
  picture.style.cssText = from.style.cssText;
  to.replaceWith(picture);
}

/** The copy cannot be scrolled, so the text is moved up and cut. */
function copyText({ value, scrollTop, offsetHeight }: HTMLTextAreaElement, to: HTMLTextAreaElement) {
  to.textContent = value;
  Object.assign(to.style, {
    height: `${offsetHeight + scrollTop}px`,
    maxHeight: "none",
    marginTop: `${-scrollTop}px`,
    clipPath: `inset(${scrollTop}px 0 0)`,
  });
}

/** Copies what `cloneNode` leaves out. */
function copyState(from: Element, to: Element) {
  if (from instanceof HTMLImageElement) return copyImage(from, to as HTMLImageElement);
  if (from instanceof HTMLCanvasElement) return copyCanvas(from, to as HTMLCanvasElement);
  if (from instanceof HTMLTextAreaElement) return copyText(from, to as HTMLTextAreaElement);
  if (from instanceof HTMLInputElement) to.setAttribute("value", from.value);
}

/** A copy of the view's elements that looks the same without the page's scripts. */
export async function copyView(view: HTMLElement) {
  const copy = view.cloneNode(true) as HTMLElement;
  const { width, height } = view.getBoundingClientRect();
  Object.assign(copy.style, ALONE, { width: `${width}px`, height: `${height}px` });
  const copies = [...copy.querySelectorAll("*")];
  await Promise.all([...view.querySelectorAll("*")].map((from, index) => copyState(from, copies[index])));
  return copy;
}
