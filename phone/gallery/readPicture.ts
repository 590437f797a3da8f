/** Some browsers cannot draw on a larger canvas. */
const MOST_PIXELS = 16_000_000;

/**
 * Reads a picture and reduces it, so that its shorter side is at most `side` pixels. Fails if the file is no
 * picture.
 */
export async function readPicture(file: Blob, side: number) {
  const address = URL.createObjectURL(file);
  try {
    const picture = Object.assign(new Image(), { src: address });
    await picture.decode();
    const { naturalWidth, naturalHeight } = picture;
    const pixels = naturalWidth * naturalHeight;
    if (!pixels) throw new Error("The picture has no size.");
    const scale = Math.min(1, side / Math.min(naturalWidth, naturalHeight), Math.sqrt(MOST_PIXELS / pixels));
    const canvas = document.createElement("canvas");
    canvas.width = Math.max(1, Math.round(naturalWidth * scale));
    canvas.height = Math.max(1, Math.round(naturalHeight * scale));
    const pen = canvas.getContext("2d")!;
    pen.imageSmoothingQuality = "high";
    pen.drawImage(picture, 0, 0, canvas.width, canvas.height);
    return canvas;
  } finally {
    URL.revokeObjectURL(address);
  }
}
