/** An image source with its own size. */
export type Picture = { readonly uri: string; width: number; height: number };

/** It is drawn on first use: the app has hundreds of pictures and shows few of them. */
export function svgPicture(draw: () => string, width: number, height: number): Picture {
  let uri: string | undefined;
  return {
    get uri() {
      uri ??= `data:image/svg+xml,${encodeURIComponent(draw())}`;
      return uri;
    },
    width,
    height,
  };
}

/** Turns the text of an SVG file, drawn in `currentColor`, into a picture of one colour. */
export const icon = (svg: string, color: string, width = 24, height = width) =>
  svgPicture(() => svg.replaceAll("currentColor", color), width, height);
