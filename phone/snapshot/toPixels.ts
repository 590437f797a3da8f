/** Pixels for each point, as on the sharpest phones. */
export const DENSITY = 3;

/** The whole image, large enough for the place where it is shown. */
export async function toPixels({ src, offsetWidth, offsetHeight }: HTMLImageElement) {
  // Safari gives a drawing on the page the proportions of its place.
  const image = Object.assign(new Image(), { src });
  await image.decode();
  const { naturalWidth, naturalHeight } = image;
  const scale = DENSITY * Math.max(offsetWidth / naturalWidth, offsetHeight / naturalHeight);
  const canvas = document.createElement("canvas");
  canvas.width = Math.ceil(naturalWidth * scale);
  canvas.height = Math.ceil(naturalHeight * scale);
  canvas.getContext("2d")!.drawImage(image, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL();
}
