import { toDataUrl } from "./toDataUrl";

/** Where the view itself lies on its page is nothing to its picture. */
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
 * The toolkit shows an image as the background of a view, with an unseen one behind. Safari draws a large background only
 * when it is decoded, after the picture has been taken, but waits for an image that asks for it.
 */
async function copyImage(from: HTMLImageElement, to: HTMLImageElement) {
  const shown = from.previousElementSibling && getComputedStyle(from.previousElementSibling);
  if (shown && shown.backgroundImage !== "none") {
    const objectFit = FITS[shown.backgroundSize] ?? "scale-down";
    Object.assign(to.style, { objectFit, filter: shown.filter, opacity: "1" });
    to.previousElementSibling!.remove();
  }
  to.decoding = "sync";
  to.src = await toDataUrl(from.src);
}

function copyCanvas(from: HTMLCanvasElement, to: HTMLCanvasElement) {
  const picture = Object.assign(new Image(), { decoding: "sync", src: from.toDataURL() });
  picture.className = from.className;
  picture.style.cssText = from.style.cssText;
  to.replaceWith(picture);
}

/** A text that was scrolled begins above its field, and is cut there. */
function copyText(from: HTMLTextAreaElement, to: HTMLTextAreaElement) {
  const { value, scrollTop, offsetHeight } = from;
  to.textContent = value;
  to.style.height = `${offsetHeight + scrollTop}px`;
  to.style.marginTop = `${-scrollTop}px`;
  to.style.clipPath = `inset(${scrollTop}px 0 0)`;
}

/** What a page keeps beside its markup. */
function copyState(from: Element, to: Element) {
  if (from instanceof HTMLImageElement) return copyImage(from, to as HTMLImageElement);
  if (from instanceof HTMLCanvasElement) return copyCanvas(from, to as HTMLCanvasElement);
  if (from instanceof HTMLTextAreaElement) return copyText(from, to as HTMLTextAreaElement);
  if (from instanceof HTMLInputElement) to.setAttribute("value", from.value);
}

/** The elements of a view as they are now, with all that they show. */
export async function copyView(view: HTMLElement) {
  const copy = view.cloneNode(true) as HTMLElement;
  const { width, height } = view.getBoundingClientRect();
  Object.assign(copy.style, ALONE, { width: `${width}px`, height: `${height}px` });
  const copies = [...copy.querySelectorAll("*")];
  await Promise.all([...view.querySelectorAll("*")].map((from, index) => copyState(from, copies[index])));
  return copy;
}
