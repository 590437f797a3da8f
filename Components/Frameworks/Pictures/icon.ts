/** An image source with its own size. */
export type Picture = { uri: string; width: number; height: number };

/** Turns the text of an SVG file, drawn in `currentColor`, into a picture of one colour. */
export const icon = (svg: string, color: string, size = 24): Picture => ({
  uri: `data:image/svg+xml,${encodeURIComponent(svg.replaceAll("currentColor", color))}`,
  width: size,
  height: size,
});
