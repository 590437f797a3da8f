/** An image source with its own size, and the text of its SVG. */
export type Picture = { readonly uri: string; readonly svg?: string; width: number; height: number };

/** It is drawn on first use: the app has hundreds of pictures and shows few of them. */
export function svgPicture(draw: () => string, width: number, height: number): Picture {
  let drawn: string | undefined;
  const read = () => {
    drawn ??= draw();
    return drawn;
  };
  return {
    get uri() {
      return `data:image/svg+xml,${encodeURIComponent(read())}`;
    },
    get svg() {
      return read();
    },
    width,
    height,
  };
}

/** Turns the text of an SVG file, drawn in `currentColor`, into a picture of one colour. */
export const icon = (svg: string, color: string, width = 24, height = width) =>
  svgPicture(() => svg.replaceAll("currentColor", color), width, height);
