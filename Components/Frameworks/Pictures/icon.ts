/** An image source with its own size, and the text of its SVG. */
export type Picture = { readonly uri: string; readonly svg?: string; width: number; height: number };

/** The address is built on first use: the app makes hundreds of pictures at its start and shows few of them. */
export function svgPicture(svg: string, width: number, height: number): Picture {
  let uri: string | undefined;
  return {
    get uri() {
      uri ??= `data:image/svg+xml,${encodeURIComponent(svg)}`;
      return uri;
    },
    svg,
    width,
    height,
  };
}

/** Turns the text of an SVG file, drawn in `currentColor`, into a picture of one colour. */
export const icon = (svg: string, color: string, size = 24) =>
  svgPicture(svg.replaceAll("currentColor", color), size, size);
